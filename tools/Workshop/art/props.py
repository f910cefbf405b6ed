"""things the characters hold"""
from kit import *
OUT = SKELETONS+'/common/props'
os.makedirs(OUT, exist_ok=True)
def rr(x, y, w, h, r):
    k = r*.4477
    return f'M{x+r} {y}L{x+w-r} {y}C{x+w-k} {y} {x+w} {y+k} {x+w} {y+r}L{x+w} {y+h-r}C{x+w} {y+h-k} {x+w-k} {y+h} {x+w-r} {y+h}L{x+r} {y+h}C{x+k} {y+h} {x} {y+h-k} {x} {y+h-r}L{x} {y+r}C{x} {y+k} {x+k} {y} {x+r} {y}Z'
def board(w, h):
    o = rr(-w/2, -h/2, w, h, 15); i = rr(-w/2+9, -h/2+9, w-18, h-18, 8)
    return shaded(o, '#ffb347', '#dd7f1c', 0, -5)+path(i, '#ecdcc0')+path(rr(-w/2+9, -h/2+12, w-18, h-21, 8), '#fffdf8')
PROPS = {'board': board(172, 116)}
for name, body in PROPS.items():
    open(f'{OUT}/{name}.svg', 'w').write(svg(body)[0])
