"""Short words to draw a picture: shapes, shaded fills, lines. One canvas unit is one unit of a 260 x 220 picture."""
import colorsys, math, os, re, sys

sys.path.append(os.path.dirname(os.path.abspath(__file__))+'/../art')
from numbers_in_svg import n, nums

# base, light, dark
C = dict(
 sun=('#ffc83d', '#ffe08a', '#f0981f'), tangerine=('#ff9a3d', '#ffc489', '#e2761c'), berry=('#ff5f57', '#ffa196', '#d43b45'), candy=('#ff77a4', '#ffb3cd', '#de4f80'),
 grape=('#9a6fe6', '#c6aaf7', '#7449c0'), sky=('#2fa8dc', '#8bd4f4', '#1d86b8'), lagoon=('#20bfae', '#84e3d7', '#128f83'), leaf=('#5fbf4a', '#a6e28f', '#41983a'),
 # true colours for sorting by colour
 red=('#ee3b36', '#ff8a80', '#bf2430'), orange=('#ff8a1c', '#ffbd7a', '#d9660c'), yellow=('#ffd21f', '#ffeb8c', '#efa810'), green=('#43b244', '#96dd88', '#2d8636'),
 blue=('#17a2e6', '#83d6fb', '#0d7cbc'), purple=('#8a4fd3', '#bd95f0', '#6634a8'), pink=('#ff85b5', '#ffc2da', '#e55a93'), brown=('#8d5a3b', '#b98663', '#6b3f28'),
 black=('#3c3f47', '#6d717b', '#26282e'), grey=('#9aa4ae', '#c9d0d6', '#77828d'),
 # materials
 wood=('#c98a4b', '#e3b27a', '#a2672f'), plank=('#e0a866', '#f2c891', '#bf8244'), steel=('#b9c7d1', '#e3ebf0', '#8b9dab'), milk=('#fffdf8', '#ffffff', '#e2dccf'), snow=('#f3f7fb', '#ffffff', '#cfdbe6'),
 cream=('#fff0cf', '#fffaf0', '#ecd3a0'), skin=('#ffca28', '#ffe082', '#f5a81f'), cocoa=('#5b3a2b', '#87604c', '#3f2820'), sand=('#ecd9b4', '#fbf0d6', '#cfb585'), slate=('#546e7a', '#90a4ae', '#37474f'),
 rose=('#ffa7a0', '#ffd2cd', '#ee7d78'), glass=('#bfe6f7', '#ecf9ff', '#8cc7e2'), bread=('#e8a552', '#f7cb8c', '#c27b2c'), dark=('#2f2f2f', '#555555', '#1d1d1d'))

def col(c, k=0):
    """'sky' base, 'sky+' light, 'sky-' dark; anything else is taken as it is"""
    if c[-1] in '+-' and c[:-1] in C: return C[c[:-1]][1 if c[-1] == '+' else 2]
    return C[c][k] if c in C else c

class Ids:
    n = 0
def _id():
    Ids.n += 1
    return f'k{Ids.n}'

# ---- shapes: each gives path data -----------------------------------------------------------------------------------
def rr(x, y, w, h, r=0):
    a, b, c, d = r if isinstance(r, (tuple, list)) else (r,)*4   # corners: left top, right top, right bottom, left bottom
    q = .4477
    return (f'M{x+a} {y}H{x+w-b}' + (f'C{x+w-b*q} {y} {x+w} {y+b*q} {x+w} {y+b}' if b else '') + f'V{y+h-c}' + (f'C{x+w} {y+h-c*q} {x+w-c*q} {y+h} {x+w-c} {y+h}' if c else '')
            + f'H{x+d}' + (f'C{x+d*q} {y+h} {x} {y+h-d*q} {x} {y+h-d}' if d else '') + f'V{y+a}' + (f'C{x} {y+a*q} {x+a*q} {y} {x+a} {y}' if a else '') + 'Z')
def el(x, y, rx, ry=None):
    ry = rx if ry is None else ry; k = .5523
    return (f'M{x-rx} {y}C{x-rx} {y-ry*k} {x-rx*k} {y-ry} {x} {y-ry}C{x+rx*k} {y-ry} {x+rx} {y-ry*k} {x+rx} {y}'
            f'C{x+rx} {y+ry*k} {x+rx*k} {y+ry} {x} {y+ry}C{x-rx*k} {y+ry} {x-rx} {y+ry*k} {x-rx} {y}Z')
def po(points, r=6):
    """polygon with round corners; points as '10 20 30 40 ...' or list; r one number or one a corner"""
    if isinstance(points, str): v = [float(t) for t in points.replace(',', ' ').split()]; points = list(zip(v[::2], v[1::2]))
    m = len(points); rs = r if isinstance(r, (list, tuple)) else [r]*m; out = ''
    for i, p in enumerate(points):
        a, b = points[i-1], points[(i+1) % m]
        da, db = math.dist(p, a) or 1, math.dist(p, b) or 1
        k = min(rs[i], da/2, db/2)
        s = (p[0]+(a[0]-p[0])*k/da, p[1]+(a[1]-p[1])*k/da); e = (p[0]+(b[0]-p[0])*k/db, p[1]+(b[1]-p[1])*k/db)
        out += f'{"L" if i else "M"}{s[0]} {s[1]}Q{p[0]} {p[1]} {e[0]} {e[1]}'
    return out+'Z'
def star(x, y, R, r, k=5, turn=0, soft=4):
    return po([(x+math.sin(math.pi*i/k+turn)*(r if i % 2 else R), y-math.cos(math.pi*i/k+turn)*(r if i % 2 else R)) for i in range(2*k)], soft)
def ngon(x, y, r, k, turn=0, soft=6): return po([(x+math.sin(2*math.pi*i/k+turn)*r, y-math.cos(2*math.pi*i/k+turn)*r) for i in range(k)], soft)
def heart(x, y, s):
    """about 2 s wide; x, y is the middle"""
    y -= s*.1
    return (f'M{x} {y+s*.98}C{x-s*.3} {y+s*.75} {x-s} {y+s*.3} {x-s} {y-s*.28}C{x-s} {y-s*.66} {x-s*.74} {y-s*.86} {x-s*.5} {y-s*.86}C{x-s*.26} {y-s*.86} {x-s*.08} {y-s*.7} {x} {y-s*.5}'
            f'C{x+s*.08} {y-s*.7} {x+s*.26} {y-s*.86} {x+s*.5} {y-s*.86}C{x+s*.74} {y-s*.86} {x+s} {y-s*.66} {x+s} {y-s*.28}C{x+s} {y+s*.3} {x+s*.3} {y+s*.75} {x} {y+s*.98}Z')

# ---- marks: each gives SVG -------------------------------------------------------------------------------------------
def F(d, c, **k): return f'<path fill="{col(c)}"{attrs(k)} d="{nums(d)}"/>'
def L(d, c, w=5, **k): return f'<path fill="none" stroke="{col(c)}" stroke-width="{n(w)}" stroke-linecap="round" stroke-linejoin="round"{attrs(k)} d="{nums(d)}"/>'
def attrs(k): return ''.join(f' {a.replace("_","-")}="{v}"' for a, v in k.items())
def E(x, y, rx, ry, c, rot=0, **k):
    t = f' transform="rotate({n(rot)} {n(x)} {n(y)})"' if rot else ''
    return f'<ellipse cx="{n(x)}" cy="{n(y)}" rx="{n(rx)}" ry="{n(ry)}" fill="{col(c)}"{t}{attrs(k)}/>'
def O(x, y, r, c, **k): return f'<circle cx="{n(x)}" cy="{n(y)}" r="{n(r)}" fill="{col(c)}"{attrs(k)}/>'
def G(t, *body): return f'<g transform="{nums(t)}">{"".join(body)}</g>'
def at(x, y, s, *body, r=0): return G(f'translate({x} {y}) rotate({r}) scale({s})' if r else f'translate({x} {y}) scale({s})', *body)
def In(d, *body):
    """body shown only inside the shape"""
    i = _id()
    return f'<clipPath id="{i}"><path d="{nums(d)}"/></clipPath><g clip-path="url(#{i})">{"".join(body)}</g>'
def S(d, c, *extra, dx=0, dy=-7):
    """a shape in its colour with the darker tone along the lower edge; extra is drawn inside it"""
    if isinstance(c, tuple): base, dark = c[0], c[-1]
    else: base, dark = (C[c][0], C[c][2]) if c in C else (c, shade(c, .82))
    return In(d, F(d, dark), F(d, base, transform=f'translate({dx} {dy})'), *extra)
def hi(d, w=7, c='#ffffff', o=.45): return L(d, c, w, opacity=o)
def smile(x, y, w=10, c='dark', t=4): return L(f'M{x-w} {y}Q{x} {y+w*.9} {x+w} {y}', c, t)
def eyes(x, y, gap=24, r=6): return E(x-gap, y, r, r*1.08, 'dark')+E(x+gap, y, r, r*1.08, 'dark')
def wheel(x, y, r, hub='steel', tyre='#3b3f46'): return O(x, y, r, tyre)+O(x, y, r*.56, hub)+O(x, y, r*.2, col(hub, 2) if hub in C else '#888888')

# ---- colours ----------------------------------------------------------------------------------------------------------
def rgb(h): h = h.lstrip('#'); h = ''.join(x*2 for x in h) if len(h) == 3 else h; return tuple(int(h[i:i+2], 16)/255 for i in (0, 2, 4))
def hexa(r, g, b): return '#%02x%02x%02x' % tuple(round(max(0, min(1, v))*255) for v in (r, g, b))
def shade(c, k): return hexa(*(v*k for v in rgb(col(c))))
def recolour(body, change):
    """change gets hue 0..360, lightness and saturation 0..1 of every colour in a picture and gives a new colour or None"""
    def one(m):
        r, g, b = rgb(m.group(1)); h, l, s = colorsys.rgb_to_hls(r, g, b); new = change(h*360, l, s)
        return m.group(0) if new is None else '"'+new+'"'
    return re.sub(r'"(#[0-9a-fA-F]{6}|#[0-9a-fA-F]{3})"', one, body)
def hls(h, l, s): return hexa(*colorsys.hls_to_rgb((h % 360)/360, max(0, min(1, l)), max(0, min(1, s))))
def toward(name, low=0, high=360, smin=.15, keep=None):
    """moves colours whose hue lies between low and high (it may run through 0) to the tones of a named colour, keeping light and dark"""
    base, light, dark = (colorsys.rgb_to_hls(*rgb(C[name][i])) for i in range(3))
    def change(h, l, s):
        if s < smin or not (low <= h <= high if low <= high else h >= low or h <= high): return None
        if keep and keep(h, l, s): return None
        t = l-.52
        return hls(base[0]*360, base[1]+t*(.75 if t > 0 else .6), min(1, base[2]*(1.05 if s > .5 else .9)))
    return lambda body: recolour(body, change)
FRAME = '<path fill="none" d="M0 0"/>'      # stands first in a picture that must not be grown to fill its canvas
