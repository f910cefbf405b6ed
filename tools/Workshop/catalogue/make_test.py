"""python3 tools/Workshop/catalogue/make_test.py"""
import json, os, pathlib, sys, tempfile, unittest
sys.dont_write_bytecode = True
import drawings, make, pictures, tables

PATH = '<path d="M0 0H9V9Z"/>'
SVG = '<svg xmlns="http://www.w3.org/2000/svg"'


class MakeTest(unittest.TestCase):
    def setUp(self):
        folder = tempfile.TemporaryDirectory(); self.addCleanup(folder.cleanup); self.folder = folder.name
        for owner, name, value in ((drawings, 'FOLDER', self.folder), (pictures, 'PACKS', self.folder+'/Packs'), (pictures, 'RESOURCES', self.folder), (pictures, 'MADE', {})):
            self.addCleanup(setattr, owner, name, getattr(owner, name)); setattr(owner, name, value)

    def put(self, name, text):
        file = pathlib.Path(self.folder, name); file.parent.mkdir(parents=True, exist_ok=True); file.write_text(text)
        return str(file)

    def test_drawings_of_any_program_come_whole(self):
        for text, inside in (
                (f'{SVG} viewBox="0 0 128 128">{PATH}</svg>', PATH),
                (f'{SVG} viewBox="0 0 1024 1024">{PATH}</svg>', f'<g transform="scale(0.1) translate(0 0)">{PATH}</g>'),
                (f'{SVG} width="24" height="24" fill="none" stroke="#123456">{PATH}</svg>', f'<g transform="scale(10) translate(0 0)"><g fill="none" stroke="#123456">{PATH}</g></g>'),
                (f'<?xml version="1.0"?>{SVG} xmlns:n="urn:n" n:version="1" viewBox="0 0 99 99"><n:view n:zoom="2"><n:grid/></n:view><path n:nodes="cc" d="M0 0H9V9Z"/></svg>', PATH)):
            self.put('owl.svg', text)
            self.assertEqual(drawings.read('owl').replace(' />', '/>'), inside)

    def test_what_is_no_picture_is_refused_by_name(self):
        for text in ('', '<svg', 'GIF89a'):
            self.put('owl.svg', text)
            with self.assertRaisesRegex(SystemExit, 'pictures/owl.svg: '): drawings.read('owl')
        with self.assertRaisesRegex(SystemExit, 'pictures/lark.svg: '): drawings.read('lark')
        with self.assertRaisesRegex(SystemExit, '^catalogue/pictures/owl.svg: nothing can be seen'): pictures.boxes(['owl', 'ant'], ['<g/>', PATH])

    def test_a_row_that_would_not_be_seen_is_refused(self):
        row = dict(id='Owl', also='', category='Birds', colour='', modes='2 9', outline='', length='', picture='owl')
        self.assertIsNone(pictures.fault(row))
        for changes, why in ((dict(picture=None), 'columns'), ({None: ['owl']}, 'columns'), (dict(modes='2, 9'), '"2, 9"'), (dict(modes='99'), '"99"'), (dict(colour='Bleu'), '"Bleu"'), (dict(category='Brids'), '"Brids"'),
                             (dict(modes='2 15'), 'colour'), (dict(id='Owl '), '"Owl "'), (dict(picture=''), 'picture')):
            self.assertIn(why, pictures.fault(row | changes) or '')

    def test_only_what_was_made_here_is_deleted(self):
        owl, mine = self.put('Packs/imagebundle1/Owl.svg', 'owl'), f'{self.folder}/Packs/imagebundle1/mine.svg'
        versions = {pack: {'version': 1, 'content': make.content({owl: b'owl'} if pack == 'imagebundle1' else {})} for pack in ('imagebundle1', *tables.PACKS)}
        known = self.put('DataFiles/PackVersions.json', json.dumps(versions))
        ant, bee = (f'{self.folder}/Packs/imagebundle1/{name}.svg' for name in ('Ant', 'Bee')); pictures.MADE.update({ant: 'ant', bee: 'bee'})

        self.put('Packs/imagebundle1/Bee.svg', 'my bee'); self.put('Packs/imagebundle1/mine.svg', 'mine')
        with self.assertRaisesRegex(SystemExit, '(?s)Bee.svg.*mine.svg'): make.write()
        self.assertEqual([os.path.exists(file) for file in (owl, mine, ant)], [True, True, False])

        os.remove(mine); os.remove(bee); make.write()
        self.assertEqual([os.path.exists(file) for file in (owl, ant)], [False, True])
        self.assertEqual([pack['version'] for pack in json.loads(pathlib.Path(known).read_text()).values()], [2, 1, 1, 1, 1])


if __name__ == '__main__':
    unittest.main()
