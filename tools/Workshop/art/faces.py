"""one flat picture of every head, for profiles and lists"""
from kit import *
from buttons import save
from characters import NAMES
CH = SKELETONS
def face(who, name, **show):
    rig = json.load(open(f'{CH}/{who}/rig.json')); bones = {b['name']: b for b in rig['bones']}; o = ''; i = 0; box = [1e9, 1e9, -1e9, -1e9]
    def pos(b):
        x = y = 0
        while b != 'head': x += bones[b]['x']; y += bones[b]['y']; b = bones[b]['parent']
        return x, y
    for s in rig['slots']:
        if s['bone'] not in ('head', 'face', 'ear-l', 'ear-r', 'hair') : continue
        p = show.get(s['slot'], s['picture'])
        if not p: continue
        t = open(f"{CH}/{who}/{rig['pictures'][p]['file']}").read(); vb = [float(v) for v in re.search(r'viewBox="([^"]+)"', t)[1].split()]
        body = re.search(r'<svg[^>]*>(.*)</svg>', t, re.S)[1]; i += 1
        body = re.sub(r'\bid="(\w+)"', rf'id="\g<1>{i}"', body); body = re.sub(r'url\(#(\w+)\)', rf'url(#\g<1>{i})', body)
        x, y = pos(s['bone']); x += s['x']; y += s['y']; f = s.get('flip')
        o += f'<g transform="translate({n(x)} {n(y)}){" scale(-1 1)" if f else ""}">{body}</g>'
        x0, x1 = (x-vb[0]-vb[2], x-vb[0]) if f else (x+vb[0], x+vb[0]+vb[2])
        box = [min(box[0], x0), min(box[1], y+vb[1]), max(box[2], x1), max(box[3], y+vb[1]+vb[3])]
    save(name, o, box)
def make():
    for who in NAMES: face(who, 'face-'+who, mouth='mouth-open' if who != 'baby' else 'mouth-smile')
