"""Finds or draws the body of a picture and sets it on its canvas."""
import csv, json, os, re, subprocess, tempfile
import kit, home, toys, wear, roads, yard, shapes
HERE = os.path.dirname(os.path.abspath(__file__))
PROJECT = os.path.abspath(HERE+'/../../..')
PACKS, RESOURCES = PROJECT+'/content/Packs', PROJECT+'/content/Resources'
DRAWN = {}
for m in (home, toys, wear, roads, yard): DRAWN.update(m.D)
DRAWN.update(shapes.D)
W, H, MARGIN = 260, 220, 8

ROWS = list(csv.DictReader(open(HERE+'/catalogue.csv', encoding='utf-8')))
for r in ROWS: r['modes'] = [int(m) for m in r['modes'].split()]

def refuse_doubles(column, values):
    """the later one would take the place of the other wherever that is shown"""
    known = {}
    for line, value in values:
        if value.lower() in known: raise SystemExit(f'catalogue.csv, line {line}: the {column} "{value}" is taken by line {known[value.lower()]}')
        known[value.lower()] = line
PLAIN = r'[\w/-]+'
LINES = list(enumerate(ROWS, 2))
refuse_doubles('id', [(i, r['id']) for i, r in LINES])
refuse_doubles('picture', [(i, r['picture']) for i, r in LINES if re.fullmatch(PLAIN, r['picture'])])

# Pictures of the set that the catalogue shows as they are lie in their pack and nowhere else: name in the set -> id
SHOWN = {r['picture']: r['id'] for r in ROWS if re.fullmatch(PLAIN, r['picture'])}

def source(name):
    """where a picture of the set lies: those that are new, or only parts of others, in pictures/"""
    new = f'{HERE}/pictures/{name}.svg'
    return f'{PACKS}/imagebundle1/{SHOWN[name]}.svg' if name in SHOWN and not os.path.exists(new) else new

_set = {}
def set_picture(name):
    """the inside of a picture of the set, in its own units"""
    if name not in _set:
        b = re.sub(r'^.*?<svg[^>]*>|</svg>\s*$', '', open(source(name), encoding='utf-8').read(), flags=re.S)
        b = re.sub(r'^<g transform="translate\([^)]*\) scale\([^)]*\)">(.*)</g>$', r'\1', b, flags=re.S)       # as write() sets it on its canvas
        for i in set(re.findall(r'\bid="([^"]+)"', b)): b = re.sub(rf'(id="|url\(#|href="#){re.escape(i)}(?=["\)])', rf'\g<1>{name}.{i}', b)
        _set[name] = b
    return _set[name]

def plaster(x, y, r):
    """shows which part of the leg or arm is meant"""
    K = kit
    return K.at(x, y, 1, K.S(K.rr(-21, -9, 42, 18, 9), ('#ffffff', '#d9c3b5'), dy=-3), K.F(K.rr(-8, -8, 16, 13, 3), 'berry'), r=r)
DRAWN['Knee'] = set_picture('leg')+plaster(41, 35, -44)
DRAWN['Elbow'] = set_picture('flexed-biceps')+plaster(27, 101, 48)

def body(spec):
    """'cow' a picture of the set, '=Table' one drawn here; behind it '> red 340 14' moves hues from 340 to 14 to red, '~ sky leaf' changes one colour of a drawn thing"""
    spec, *ops = re.split(r'\s+(?=[>~|])', spec.strip())
    b = DRAWN[spec[1:]] if spec.startswith('=') else set_picture(spec)
    for op in ops:
        w = op[1:].split()
        if op[0] == '>': b = kit.toward(w[0], *[float(x) for x in w[1:]])(b)
        else:
            for one, other in zip(kit.C[w[0]], kit.C[w[1]]): b = b.replace(f'"{one}"', f'"{other}"')
    return b

def measure(files, *what):
    """for each file the box of what is seen, or the best place for a piece to cut out; drawn as the game draws"""
    with tempfile.TemporaryDirectory() as t:
        open(t+'/list', 'w').write('\n'.join(files))
        subprocess.run(['dotnet', 'run', '-c', 'Release', '--project', HERE+'/..', '--', 'measure', t+'/list', t+'/out', *what], check=True)
        return json.load(open(t+'/out'))

def boxes(bodies):
    """box of each body, in its own units"""
    with tempfile.TemporaryDirectory() as t:
        files = []
        for i, b in enumerate(bodies):
            f = f'{t}/{i}.svg'; files.append(f)
            open(f, 'w').write(f'<svg xmlns="http://www.w3.org/2000/svg" width="600" height="600" viewBox="-150 -150 600 600">{b}</svg>')
        m = measure(files)
        return [[v-150 for v in m[f]] for f in files]

def place(box, w=W, h=H, margin=MARGIN, grow=9, body=''):
    """moves and scales a box into the middle of a canvas"""
    if body.startswith(kit.FRAME): return None
    x0, y0, x1, y1 = box
    s = min((w-2*margin)/(x1-x0), (h-2*margin)/(y1-y0), grow)
    return s, w/2-(x0+x1)/2*s, h/2-(y0+y1)/2*s

def tidy(b):
    """short ids, two decimals"""
    ids = {}
    for i in re.findall(r'\bid="([^"]+)"', b): ids.setdefault(i, f'{"abcdefghijklmnopqrstuvwxyz"[len(ids)%26]}{len(ids)//26 or ""}')
    b = re.sub(r'\bid="([^"]+)"', lambda m: f'id="{ids[m[1]]}"', b)
    b = re.sub(r'url\(#([^)]+)\)', lambda m: f'url(#{ids.get(m[1], m[1])})', b)
    b = re.sub(r'href="#([^"]+)"', lambda m: f'href="#{ids.get(m[1], m[1])}"', b)
    return kit.nums(b)

WRITTEN = set()
def save(file, text):
    WRITTEN.add(file); os.makedirs(os.path.dirname(file), exist_ok=True)
    open(file, 'w', encoding='utf-8', newline='\n').write(text)

def write(file, b, at=None, w=W, h=H):
    if at: b = f'<g transform="translate({kit.n(at[1])} {kit.n(at[2])}) scale({at[0]:.4f})">{b}</g>'
    link = ' xmlns:xlink="http://www.w3.org/1999/xlink"' if 'xlink:' in b else ''
    save(file, f'<svg xmlns="http://www.w3.org/2000/svg"{link} width="{w}" height="{h}" viewBox="0 0 {w} {h}">{tidy(b)}</svg>\n')
