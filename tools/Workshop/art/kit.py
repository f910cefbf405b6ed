"""Small helpers to write SVG parts whose joint is the point 0,0."""
import math, re, os, json

CONTENT = os.path.abspath(os.path.dirname(__file__)+'/../../../content/Resources')
TEXTURES, SKELETONS = CONTENT+'/Texture', CONTENT+'/Skeletons'

from numbers_in_svg import n, nums

def hull(body):
    """bounding box of everything drawn (control points), with strokes"""
    body = re.sub(r'<(clipPath|linearGradient|radialGradient).*?</\1>', '', body, flags=re.S)
    box = [1e9, 1e9, -1e9, -1e9]
    def add(x, y, m=0):
        box[0] = min(box[0], x-m); box[1] = min(box[1], y-m); box[2] = max(box[2], x+m); box[3] = max(box[3], y+m)
    for tag in re.findall(r'<(?:path|ellipse|circle|rect)[^>]*>', body):
        g = lambda k, d=0.0: float((re.search(rf'\b{k}="(-?[\d.]+)"', tag) or [0, d])[1])
        sw = g('stroke-width')/2 if 'stroke=' in tag else 0
        tr = re.search(r'translate\((-?[\d.]+)[ ,]+(-?[\d.]+)\)', tag); tx, ty = (float(tr[1]), float(tr[2])) if tr else (0, 0)
        if tag.startswith('<path'):
            d = re.search(r' d="([^"]+)"', tag)[1]
            for x, y in pathpoints(d): add(x+tx, y+ty, sw)
        elif tag.startswith('<rect'):
            x, y, w, h = g('x'), g('y'), g('width'), g('height')
            if 'rotate' in tag: q = max(math.hypot(a, b) for a in (x, x+w) for b in (y, y+h)); add(-q, -q); add(q, q); continue
            add(x+tx, y+ty, sw); add(x+w+tx, y+h+ty, sw)
        else:
            cx, cy = g('cx')+tx, g('cy')+ty; rx = g('rx', g('r')); ry = g('ry', g('r'))
            if 'rotate' in tag: rx = ry = max(rx, ry)
            add(cx-rx, cy-ry, sw); add(cx+rx, cy+ry, sw)
    return box

def pathpoints(d):
    tok = re.findall(r'[A-Za-z]|-?\d*\.?\d+', d); out = []; i = 0; c = None; x = y = sx = sy = 0.0
    size = dict(M=2, L=2, C=6, Q=4, S=4, T=2, H=1, V=1)
    while i < len(tok):
        if re.match('[A-Za-z]', tok[i]): c = tok[i]; i += 1
        if c in 'Zz': x, y = sx, sy; continue
        k = size[c.upper()]; v = [float(t) for t in tok[i:i+k]]; i += k; rel = c.islower()
        if c in 'Hh': x = v[0]+(x if rel else 0); out.append((x, y)); continue
        if c in 'Vv': y = v[0]+(y if rel else 0); out.append((x, y)); continue
        pts = [(v[j]+(x if rel else 0), v[j+1]+(y if rel else 0)) for j in range(0, k, 2)]
        out += pts; x, y = pts[-1]
        if c in 'Mm': sx, sy = x, y; c = 'l' if rel else 'L'
    return out

def svg(body, box=None, margin=1.5):
    b = box or hull(body); m = 0 if box else margin
    x0, y0, x1, y1 = math.floor(b[0]-m), math.floor(b[1]-m), math.ceil(b[2]+m), math.ceil(b[3]+m)
    w, h = x1-x0, y1-y0
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="{w}" height="{h}" viewBox="{x0} {y0} {w} {h}">{nums(body)}</svg>\n', (-x0, -y0, w, h)

def path(d, fill, **k): return f'<path fill="{fill}"{attrs(k)} d="{nums(d)}"/>'
def line(d, stroke, w, **k): return f'<path fill="none" stroke="{stroke}" stroke-width="{n(w)}" stroke-linecap="round" stroke-linejoin="round"{attrs(k)} d="{nums(d)}"/>'
def ell(cx, cy, rx, ry, fill, rot=0, **k):
    t = f' transform="rotate({n(rot)} {n(cx)} {n(cy)})"' if rot else ''
    return f'<ellipse cx="{n(cx)}" cy="{n(cy)}" rx="{n(rx)}" ry="{n(ry)}" fill="{fill}"{t}{attrs(k)}/>'
def attrs(k): return ''.join(f' {a.replace("_","-")}="{v}"' for a, v in k.items())

def inside(d, body, id='c', **k):
    return f'<clipPath id="{id}"><path d="{nums(d)}"/></clipPath><g clip-path="url(#{id})"{attrs(k)}>{body}</g>'
def shaded(d, base, dark, dx=-3, dy=-7, id='c', extra='', light=None):
    """shape in the dark tone, the same shape in the base tone pushed towards the light: leaves a soft dark edge away from it"""
    return inside(d, path(d, dark) + path(d, base, transform=f'translate({dx} {dy})') + extra, id)

def capsule(r0, r1, length, y0=0):
    """limb: round cap r0 at 0,y0 and round cap r1 at 0,length"""
    k = .5523
    return (f'M{-r0} {y0}C{-r0} {y0-r0*k} {-r0*k} {y0-r0} 0 {y0-r0}C{r0*k} {y0-r0} {r0} {y0-r0*k} {r0} {y0}'
            f'C{r0} {y0+(length-y0)*.4} {r1} {length-(length-y0)*.4} {r1} {length}C{r1} {length+r1*k} {r1*k} {length+r1} 0 {length+r1}'
            f'C{-r1*k} {length+r1} {-r1} {length+r1*k} {-r1} {length}C{-r1} {length-(length-y0)*.4} {-r0} {y0+(length-y0)*.4} {-r0} {y0}Z')

def tufts(cx, cy, specs, sy=1.0):
    """closed ring of soft tufts. specs: list of (start angle, valley radius, tip radius, sweep 0..1, sharpness 0..1); angle 0 = up, clockwise"""
    P = lambda a, r: (cx+math.sin(math.radians(a))*r, cy-math.cos(math.radians(a))*r*sy)
    s = sorted(specs); out = ''
    for i, (a0, rv, rt, sw, sharp) in enumerate(s):
        a1, rv1 = (s[i+1][0], s[i+1][1]) if i+1 < len(s) else (s[0][0]+360, s[0][1])
        at = a0+(a1-a0)*sw; w = (a1-a0)
        x0, y0 = P(a0, rv); xt, yt = P(at, rt); x1, y1 = P(a1, rv1)
        tx, ty = math.cos(math.radians(at)), math.sin(math.radians(at))*sy  # tangent, clockwise
        q = rt*math.radians(w)
        k0, k1 = q*.42*sw*(1-sharp)+.5, q*.42*(1-sw)*(1-sharp)+.5
        c0 = P(a0-w*.02, rv+(rt-rv)*.62); c1 = P(a1+w*.02, rv1+(rt-rv1)*.62)
        if i == 0: out = f'M{x0} {y0}'
        out += f'C{c0[0]} {c0[1]} {xt-tx*k0} {yt-ty*k0} {xt} {yt}C{xt+tx*k1} {yt+ty*k1} {c1[0]} {c1[1]} {x1} {y1}'
    return out+'Z'

class Rig:
    def __init__(s, name, out, **info):
        s.name, s.dir, s.info = name, f'{out}/{name}', info; s.pictures = {}; s.faces = {}; s.bones = []; s.slots = []; s.turn = {}
        os.makedirs(s.dir, exist_ok=True)
    def draw(s, name, body, box=None):
        text, (px, py, w, h) = svg(body, box)
        open(f'{s.dir}/{name}.svg', 'w').write(text); return dict(file=name+'.svg', pivot=[px, py], size=[w, h])
    def pic(s, name, body, box=None): s.pictures[name] = s.draw(name, body, box)
    def face(s, name, body): s.faces[name] = s.draw(name, body)
    def bone(s, name, parent, x, y, rotation=0, length=0): s.bones.append(dict(name=name, parent=parent, x=x, y=y, rotation=rotation, length=length))
    def slot(s, slot, bone, picture='', x=0, y=0, flip=False):
        d = dict(slot=slot, bone=bone, picture=picture, x=x, y=y)
        if flip: d['flip'] = True
        s.slots.append(d)
    def save(s):
        J = lambda v: json.dumps(v, ensure_ascii=False)
        L = lambda items: '[\n  '+',\n  '.join(J(i) for i in items)+'\n ]'
        D = lambda d: '{\n  '+',\n  '.join(f'{J(k)}: {J(v)}' for k, v in d.items())+'\n }'
        t = '{\n '+',\n '.join([f'"name": {J(s.name)}']+[f'{J(k)}: {J(v)}' for k, v in s.info.items()]+[
            f'"bones": {L(s.bones)}', f'"slots": {L(s.slots)}', f'"turn": {D(s.turn)}', f'"pictures": {D(s.pictures)}'])+'\n}\n'
        open(f'{s.dir}/rig.json', 'w').write(t)
        open(f'{s.dir}/faces.json', 'w').write('{"pictures": {\n '+',\n '.join(f'{J(k)}: {J(v)}' for k, v in s.faces.items())+'\n}}\n')
