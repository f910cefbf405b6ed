"""Finds or draws the body of a picture and sets it on its canvas."""
import csv, json, os, pathlib, re, subprocess, tempfile
import drawings, kit, home, toys, wear, roads, yard, shapes
HERE = os.path.dirname(os.path.abspath(__file__))
PROJECT = pathlib.Path(HERE).parents[2].as_posix()
PACKS, RESOURCES = PROJECT+'/content/Packs', PROJECT+'/content/Resources'
DRAWN = {}
for m in (home, toys, wear, roads, yard): DRAWN.update(m.D)
DRAWN.update(shapes.D)
W, H, MARGIN = 260, 220, 8

# which categories are so far from each other that one picture stands out at once
FAMILY = {'animals': ['Farm animals', 'Zoo animals', 'Forest animals', 'Sea animals', 'Birds', 'Insects'], 'food': ['Fruits', 'Vegitable', 'Food', 'Plants'], 'ride': ['Vehicles'], 'play': ['Toy', 'Sport', 'Music', 'School'],
          'wear': ['Clothes'], 'home': ['Furniture', 'Kitchen', 'Bathroom', 'Tools', 'Buildings'], 'people': ['Body', 'People'], 'sky': ['Sky']}
CATEGORIES = [*sum(FAMILY.values(), []), 'Colours', 'Long Objects', 'Opposites', 'Patterns', 'Puzzle', 'Shape']     # the last ones have boards of their own
COLOURS = ['', *'Red Blue Yellow Green Orange Purple Pink Brown Black Grey'.split()]
def fault(row):
    """why a row of the catalogue would never be seen, or not where it should"""
    if None in row or None in row.values(): return 'it has too many or too few columns'
    modes = row['modes'].split()
    if not modes or not all(m.isdigit() and 1 <= int(m) <= 33 for m in modes): return f'"{row["modes"]}" under modes: write numbers of activities with spaces between them, none above 33'
    if row['colour'] not in COLOURS: return f'the colour "{row["colour"]}" is none of {" ".join(COLOURS[1:])}'
    if not row['colour'] and {'15', '16'} & {*modes}: return 'activities 15 and 16 need its colour'
    if re.sub(r' ?\d$', '', row['category']) not in CATEGORIES: return f'the category "{row["category"]}" is none of {", ".join(CATEGORIES)}; add a new one to FAMILY in pictures.py'
    for column, value in row.items():
        if value != value.strip() or ',' in value: return f'"{value}" under {column}: no comma, and no space at its ends'
    if not row['id'] or not row['picture']: return 'id and picture must be filled in'

ROWS = list(csv.DictReader(open(HERE+'/catalogue.csv', encoding='utf-8-sig')))
for i, r in enumerate(ROWS, 2):
    if why := fault(r): raise SystemExit(f'catalogue.csv, line {i}: {why}')
    r['modes'] = [int(m) for m in r['modes'].split()]

def refuse_doubles(column, values):
    """the later one would take the place of the other, or look like it"""
    known = {}
    for line, value in values:
        if value.lower() in known: raise SystemExit(f'catalogue.csv, line {line}: the {column} "{value}" is taken by line {known[value.lower()]}')
        known[value.lower()] = line
PLAIN = r'[\w/-]+'
LINES = list(enumerate(ROWS, 2))
refuse_doubles('id', [(i, r['id']) for i, r in LINES])
refuse_doubles('picture', [(i, r['picture']) for i, r in LINES if re.fullmatch(PLAIN, r['picture'])])

_set = {}
def set_picture(name):
    """the inside of a drawing in pictures/, with ids that no other one has"""
    if name not in _set:
        b = drawings.read(name)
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
    if spec[0] == '=' and spec[1:] not in DRAWN: raise SystemExit(f'catalogue.csv asks for "{spec}", which none of the scripts draws')
    b = DRAWN[spec[1:]] if spec[0] == '=' else set_picture(spec)
    for op in ops:
        w = op[1:].split()
        if op[0] == '>': b = kit.toward(w[0], *[float(x) for x in w[1:]])(b)
        else:
            for one, other in zip(kit.C[w[0]], kit.C[w[1]]): b = b.replace(f'"{one}"', f'"{other}"')
    return b

def measure(pictures, *what):
    """for each picture, a name and its file as text, the box of what is seen, or the best place for a piece to cut out; drawn as the game draws"""
    with tempfile.TemporaryDirectory() as t:
        files = [f'{t}/{i}/{name}' for i, (name, _) in enumerate(pictures)]
        for file, (_, text) in zip(files, pictures):
            os.makedirs(os.path.dirname(file)); pathlib.Path(file).write_text(text, 'utf-8')
        pathlib.Path(t, 'list').write_text('\n'.join(files))
        run = subprocess.run(['dotnet', 'run', '-c', 'Release', '--project', HERE+'/..', '--', 'measure', t+'/list', t+'/out', *what], stdout=subprocess.PIPE, text=True)
        if run.returncode: raise SystemExit(re.sub(re.escape(t)+r'/\d+/', 'catalogue/', run.stdout.strip()))
        found = json.loads(pathlib.Path(t, 'out').read_text())
        return [found[file] for file in files]

def boxes(specs, bodies):
    """box of each body, in its own units"""
    names = [f'pictures/{s.split()[0]}.svg' if s[0] not in '=~' else s[1:].split()[0]+'.svg' for s in specs]
    return [[v-150 for v in box] for box in measure([(name, svg(b, 600, 600, '-150 -150 600 600')) for name, b in zip(names, bodies)])]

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

def svg(b, w, h, view):
    link = ' xmlns:xlink="http://www.w3.org/1999/xlink"' if 'xlink:' in b else ''
    return f'<svg xmlns="http://www.w3.org/2000/svg"{link} width="{w}" height="{h}" viewBox="{view}">{b}</svg>\n'

MADE = {}       # file -> text; all of it is written at the end, or nothing
def save(file, text): MADE[file] = text

def write(file, b, at=None, w=W, h=H):
    if at: b = f'<g transform="translate({kit.n(at[1])} {kit.n(at[2])}) scale({at[0]:.4f})">{b}</g>'
    save(file, svg(tidy(b), w, h, f'0 0 {w} {h}'))
