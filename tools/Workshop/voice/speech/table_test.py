"""python3 tools/Workshop/voice/speech/table_test.py"""
import pathlib, subprocess, sys, tempfile, unittest

RUN = 'import pathlib, folders; folders.OUT = pathlib.Path({!r}); import table'


class TableTest(unittest.TestCase):
    def test_own_recordings_stay(self):
        for columns, fails in (('language,from,clip,file', True), ('language,from,clip,file,seconds', False)):
            with tempfile.TemporaryDirectory() as folder:
                table, clip = pathlib.Path(folder, 'recordings.csv'), pathlib.Path(folder, 'mine.opus')
                table.write_text(columns + '\n')
                clip.write_text('mine')
                run = subprocess.run([sys.executable, '-B', '-c', RUN.format(folder)], cwd=pathlib.Path(__file__).parent, capture_output=True)
                self.assertEqual(run.returncode != 0, fails, run.stderr)
                self.assertEqual((table.read_text(), clip.read_text()), (columns + '\n', 'mine'))


if __name__ == '__main__':
    unittest.main()
