"""Writes the tables in the very form the game reads."""
import json, re
import lengths, pictures as P
from pictures import FAMILY
PACKS = {'imagebundle2': 22, 'imagebundle3': 26, 'imagebundle4': 28, 'imagebundle5': 25}
HEAD = ['ImageId', 'CategoryName', 'ColorName']+[f'Mode{m}' for m in range(1, 34)]+['shape', 'longObjVariation', 'imageCutLayout']

# colours: catalogue name, shown name, colour of buckets, colour of the patch beside the word
COLOURS = [('Red', '#ee3b36'), ('Aqua', '#17a2e6'), ('Yellow', '#ffd21f'), ('Green', '#43b244'), ('Orange', '#ff8a1c'), ('Purple', '#8a4fd3'), ('Pink', '#ff85b5'), ('Brown', '#8d5a3b'), ('Black', '#3c3f47'), ('Grey', '#9aa4ae')]

# categories of different families that come close to each other all the same
NEAR = {frozenset(p) for p in [('Food', 'Kitchen'), ('Fruits', 'Kitchen'), ('Vegitable', 'Kitchen'), ('Clothes', 'Sport'), ('Clothes', 'People'), ('Clothes', 'Body'), ('Sky', 'Plants'), ('Tools', 'School'), ('Tools', 'Plants'), ('Tools', 'Sport'), ('Plants', 'Insects'), ('Sea animals', 'Food'),
        ('Vehicles', 'Sport'), ('Vehicles', 'Toy'), ('Body', 'Bathroom'), ('Buildings', 'Plants'), ('Buildings', 'Sky'), ('Toy', 'Kitchen'), ('Toy', 'Furniture'), ('School', 'Furniture'), ('Birds', 'Sky'), ('Birds', 'Plants'), ('Forest animals', 'Plants')]+[('Toy', a) for a in FAMILY['animals']]}
def family(category): return re.sub(r' \d$', '', category)
def far(category):
    """categories of many pictures are split into 'Clothes', 'Clothes 2' and so on; all parts count"""
    category = family(category)
    home = next((f for f, c in FAMILY.items() if category in c), None)
    return [c for f, cs in FAMILY.items() for c in cs if f != home and frozenset((category, c)) not in NEAR]

def line(r, modes):
    values = [r['id'], r['category'], r['colour'] or 'none']+['1' if m in modes else '0' for m in range(1, 34)]+[r['outline'] or 'none', r['length'] or 'none', 'none']
    assert len(values) == 39 and not any(',' in v or v != v.strip() for v in values), r['id']
    return ','.join(values)

def file(name, pack='imagebundle1'): return f'{P.PACKS}/{pack}/{name}.svg'

def write(files):
    rows = P.ROWS
    own = set(PACKS.values())
    table = {'imagebundle1': [line(r, set(r['modes'])-own) for r in rows if set(r['modes'])-own]}
    for pack, m in PACKS.items(): table[pack] = [line(r, set(r['modes'])) for r in rows if m in r['modes']]
    for pack, lines in table.items(): P.save(f'{P.PACKS}/{pack}/{pack}.csv', '\n'.join([','.join(HEAD), *lines])+'\n')

    # where a piece is cut out of a picture: 100 x 100 of its 260 x 220
    cut = [r['id'] for r in rows if 14 in r['modes']]
    for name, place in zip(cut, P.measure([(n+'.svg', P.MADE[files[n]]) for n in cut], 'pieces')):
        x, y = map(int, place)
        layout = {'documentSize': {'x': 260, 'y': 220}, 'layers': [{'name': 'C_1', 'rect': [x, y, x+100, y+100], 'parentIndex': -1, 'color': 'none'}]}
        P.save(f'{P.PACKS}/imagebundle1/Json/{name.lower()}_layout.json', json.dumps(layout)+'\n')
    for name, v in lengths.PULLED.items(): P.save(f'{P.PACKS}/imagebundle1/Csv/{name}.csv', ','.join(map(str, (v[2], v[3], *v[4])))+'\n')

    used = sorted({r['category'] for r in rows if 18 in r['modes']})
    P.save(f'{P.RESOURCES}/DataFiles/CategoryDetails.csv', '\n'.join(','.join([c, *(o for o in used if family(o) in far(c))]) for c in used)+'\n')
    P.save(f'{P.RESOURCES}/DataFiles/OtherNames.json', '{\n'+',\n'.join(f' {json.dumps(r["id"])}: "{r["also"]}"' for r in rows if r['also'])+'\n}\n')
    P.save(f'{P.RESOURCES}/DataFiles/Colours.json', json.dumps([{'colorName': n, 'colorCode': c, 'colorcode_mode15': c} for n, c in COLOURS], indent=1)+'\n')
