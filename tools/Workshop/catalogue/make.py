"""Makes the picture packs from catalogue.csv:  python3 tools/Workshop/catalogue/make.py  (needs Python 3 and dotnet)
Pictures and tables land in content/Packs/imagebundle1 to 5, what is built in, in content/Resources. It ends by playing boards of every activity."""
import hashlib, json, os, subprocess
import kit, pictures as P, shapes, opposites, lengths, scenes, patterns, odd, babies, partners, tables
PACK = {m: p for p, m in tables.PACKS.items()}

def make_pictures():
    """every picture of the catalogue and its second forms; gives name -> file"""
    files, todo = {}, []          # todo: name, body, pack, margin
    sized = {**lengths.D, **{k: (v[0], v[1], v[5]) for k, v in lengths.PULLED.items()}, **scenes.make()}
    white = {k: patterns.swap(P.DRAWN[k], c) for k, c in {**patterns.WEARS, **{k: c for k, c in patterns.SHAPED.items() if c}}.items()}
    white |= {k: patterns.own(f)[1] for k, f in patterns.OWN.items()}
    for name, f in patterns.OWN.items(): P.DRAWN[name] = patterns.own(f)[0]
    P.DRAWN.update(opposites.D)
    for r in P.ROWS:
        name, spec, modes = r['id'], r['picture'], r['modes']
        pack = next((PACK[m] for m in modes if m in PACK and len(modes) == 1), 'imagebundle1')
        if spec[1:] in sized:
            names = [name[:-1]+k for k in '1234'] if r['length'] == '1_2_3_4' else [name]
            for k in names:
                w, h, b = sized[k]; files[k] = tables.file(k, pack); P.write(files[k], b, None, w, h)
            continue
        todo.append((name, P.body(spec), pack, P.MARGIN))
        if 11 in modes: todo.append((name+'_1', P.body(spec+'_1'), pack, P.MARGIN))
        if 22 in modes:
            young = babies.BABY[name]
            todo.append((name+'_baby', babies.D[young[1:]] if young[0] == '~' else P.body(young), 'imagebundle2', 30))
    modes_of = {r['id']: r['modes'] for r in P.ROWS}
    for (name, b, pack, margin), box in zip(todo, P.boxes([b for _, b, _, _ in todo])):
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
    for (name, _), b, box in zip(specs, bodies, P.boxes(bodies)): P.write(f'{T}/partners/{name}.svg', b, P.place(box, 206, 174, 6), 206, 174)

def tidy_up():
    """what nothing asks for any more goes; a new picture of the set now lies in its pack"""
    for pack in ('imagebundle1', *tables.PACKS):
        for folder, _, names in os.walk(f'{P.PACKS}/{pack}'):
            for name in names:
                if f'{folder}/{name}' not in P.WRITTEN: os.remove(f'{folder}/{name}')
    for name in P.SHOWN:
        if os.path.exists(f'{P.HERE}/pictures/{name}.svg'): os.remove(f'{P.HERE}/pictures/{name}.svg')

def count_versions():
    """devices that have a pack fetch it again when something in it is new"""
    name = P.RESOURCES+'/DataFiles/PackVersions.json'
    known = json.load(open(name)) if os.path.exists(name) else {}
    for pack in ('imagebundle1', *tables.PACKS):
        content = hashlib.sha256()
        for file in sorted(f for f in P.WRITTEN if f.startswith(f'{P.PACKS}/{pack}/')): content.update(os.path.basename(file).encode()+open(file, 'rb').read())
        was = known.get(pack, {'version': -1, 'content': ''}); now = content.hexdigest()[:16]
        known[pack] = {'version': was['version']+(was['content'] != now), 'content': now}
    P.save(name, '{\n'+',\n'.join(f' {json.dumps(pack)}: {json.dumps(v)}' for pack, v in known.items())+'\n}\n')

if __name__ == '__main__':
    files = make_pictures()
    make_resources()
    tables.write(files)
    count_versions()
    tidy_up()
    print(f'{len(P.ROWS)} catalogue pictures, {len(files)} files')
    raise SystemExit(subprocess.run(['dotnet', 'run', '-c', 'Release', '--project', P.HERE+'/..', '--', 'boards']).returncode)
