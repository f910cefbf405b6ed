"""Makes the picture packs from catalogue.csv:  python3 tools/Workshop/catalogue/make.py  (needs Python 3 and dotnet)
Pictures and tables land in content/Packs/imagebundle1 to 5, what is built in, in content/Resources. It ends by playing boards of every activity."""
import hashlib, json, os, pathlib, subprocess
import kit, pictures as P, shapes, opposites, lengths, scenes, patterns, odd, babies, partners, tables
PACK = {m: p for p, m in tables.PACKS.items()}

def make_pictures():
    """every picture of the catalogue and its second forms; gives name -> file"""
    files, todo = {}, []          # todo: name, where it comes from, body, pack, margin
    sized = {**lengths.D, **{k: (v[0], v[1], v[5]) for k, v in lengths.PULLED.items()}, **scenes.make()}
    white = {k: patterns.swap(P.DRAWN[k], c) for k, c in {**patterns.WEARS, **{k: c for k, c in patterns.SHAPED.items() if c}}.items()}
    white |= {k: patterns.own(f)[1] for k, f in patterns.OWN.items()}
    for name, f in patterns.OWN.items(): P.DRAWN[name] = patterns.own(f)[0]
    P.DRAWN.update(opposites.D)
    for r in P.ROWS:
        name, spec, modes = r['id'], r['picture'], r['modes']
        for mode, drawn, script in ((20, white, 'patterns'), (21, odd.ODD, 'odd'), (22, babies.BABY, 'babies')):
            if mode in modes and name not in drawn: raise SystemExit(f'catalogue.csv: "{name}" can\'t be in activity {mode} before {script}.py has its second form')
        pack = next((PACK[m] for m in modes if m in PACK and len(modes) == 1), 'imagebundle1')
        if spec[1:] in sized:
            names = [name[:-1]+k for k in '1234'] if r['length'] == '1_2_3_4' else [name]
            for k in names:
                w, h, b = sized[k]; files[k] = tables.file(k, pack); P.write(files[k], b, None, w, h)
            continue
        todo.append((name, spec, P.body(spec), pack, P.MARGIN))
        if 11 in modes: todo.append((name+'_1', spec+'_1', P.body(spec+'_1'), pack, P.MARGIN))
        if 22 in modes:
            young = babies.BABY[name]
            todo.append((name+'_baby', young, babies.D[young[1:]] if young[0] == '~' else P.body(young), 'imagebundle2', 30))
    modes_of = {r['id']: r['modes'] for r in P.ROWS}
    for (name, _, b, pack, margin), box in zip(todo, P.boxes([spec for _, spec, *_ in todo], [b for _, _, b, *_ in todo])):
        where = P.place(box, margin=margin, body=b); files[name] = tables.file(name, pack); P.write(files[name], b, where)
        modes = modes_of.get(name, [])
        if 21 in modes: files[name+'_odd'] = tables.file(name+'_odd'); P.write(files[name+'_odd'], odd.change(name, odd.ODD[name], b, where))
        if 20 in modes: files[name+'_white'] = tables.file(name+'_white'); P.write(files[name+'_white'], white[name], where)
    return files

def make_resources():
    """what is built into the game: patterns, plain shapes, pieces, partners"""
    T = P.RESOURCES+'/Texture'
    for i, p in enumerate(patterns.P): P.write(f'{T}/Pattern/pattern-{i+1}.svg', p, None, patterns.N, patterns.N)
    for name in shapes.FORMS: P.write(f'{T}/shapes/{name}.svg', shapes.plain(name))
    for i, (name, d) in enumerate(shapes.PIECES):
        P.write(f'{T}/pieces/{i+1}-{name}.svg', kit.F(d, '#ffffff'), None, 100, 100)
        P.write(f'{T}/pieces/{i+1}-{name}-outline.svg', kit.L(d, '#f0981f', 5), None, 100, 100)
    specs = [(k+s, p) for k, v in partners.PAIRS.items() for s, p in zip(('', '_1'), v)]
    bodies = [P.body(s) for _, s in specs]
    for (name, _), b, box in zip(specs, bodies, P.boxes([s for _, s in specs], bodies)): P.write(f'{T}/partners/{name}.svg', b, P.place(box, 206, 174, 6), 206, 174)

def content(files):
    """a pack is known by a sum over the names and bytes of its files"""
    total = hashlib.sha256()
    for file in sorted(files): total.update(os.path.basename(file).encode()+files[file])
    return total.hexdigest()[:16]

def write():
    """What nothing asks for any more goes. But when a pack isn't as it was left here, somebody's work may lie in it: then nothing is written.
    Versions count up, so that devices which have a pack fetch it again when something in it is new."""
    versions = pathlib.Path(P.RESOURCES, 'DataFiles/PackVersions.json')
    known, left, strangers = json.loads(versions.read_text()), [], []
    made = {file: text.encode() for file, text in P.MADE.items()}
    for pack in ('imagebundle1', *tables.PACKS):
        there = {file.as_posix(): file.read_bytes() for file in pathlib.Path(P.PACKS, pack).rglob('*') if file.is_file()}
        if content(there) == known[pack]['content']: left += there.keys()-made.keys()
        else: strangers += sorted(file for file in there if there[file] != made.get(file))
        now = content({file: text for file, text in made.items() if file.startswith(f'{P.PACKS}/{pack}/')})
        known[pack] = {'version': known[pack]['version']+(known[pack]['content'] != now), 'content': now}
    if strangers: raise SystemExit('\n'.join(os.path.relpath(file, P.PROJECT) for file in strangers)+'\n'
        'Nothing was written: these files were changed or added by hand, and packs are made anew each time. Bring drawings into catalogue/pictures, then delete the files named here')
    made[versions] = ('{\n'+',\n'.join(f' {json.dumps(pack)}: {json.dumps(v)}' for pack, v in known.items())+'\n}\n').encode()
    for file in left: os.remove(file)
    for file, text in made.items():
        os.makedirs(os.path.dirname(file), exist_ok=True); pathlib.Path(file).write_bytes(text)

if __name__ == '__main__':
    files = make_pictures()
    make_resources()
    tables.write(files)
    write()
    print(f'{len(P.ROWS)} catalogue pictures, {len(files)} files')
    raise SystemExit(subprocess.run(['dotnet', 'run', '-c', 'Release', '--project', P.HERE+'/..', '--', 'boards']).returncode)
