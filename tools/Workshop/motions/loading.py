"""four ways of hopping on the spot while something is being made ready; two hops a pass, never quite the same"""
from film import *
import math

# ---------------------------------------------------------------- on the bouncing ball: to one side, to the other, hurray
H = .8; HANDLE = reach(36, -34, 1)
c = Clip('ball-hop', 4*H, loop=True, late=.6)
c.key('thing-mid', 0, 'hopper'); c.key('mouth', 0, 'mouth-laugh'); c.key('eyes', 0, 'eyes-happy'); c.key('brows', 0, 'brows-up')
for i in range(4):
    u, k, high = i*H, (-1, 1, -1, 0)[i], (64, 70, 64, 104)[i]
    for t, y, how in ((0, 0, 'quad-in'), (.16*H, 0, ''), (.58*H, -high, 'quad-out')): c.over(u+t, how, more={'thing-mid.y': y, 'root.y': y})
    for t, s in ((0, 0), (.08*H, .24), (.18*H, 0), (.3*H, -.09), (.56*H, 0)): c.over(u+t, 'quad-out', more={'thing-mid.sx': .94+s*.5, 'thing-mid.sy': .94-s})
    for t, y in ((0, -38), (.08*H, -18), (.18*H, -38), (.3*H, -44), (.56*H, -38)): c.over(u+t, 'quad-out', hips=(None, y))
    c.over(u+.1*H, root=(None, None, 0), torso=0, more={'thing-mid.r': 0}); c.over(u+.55*H, root=(None, None, k*7), torso=k*5, more={'thing-mid.r': k*9})
    for t, x, y, r in ((0, 46, -2, 6), (.12*H, 50, 0, 0), (.4*H, 50, -14, 26), (.7*H, 52, -20, 28)): c.over(u+t, feet=(x, y, r))
    for t, d in ((0, 0), (.1*H, -9), (.5*H, 5)): c.over(u+t, **{'both' if i < 3 or t < .2*H else 'R': (HANDLE[0]+d, HANDLE[1]+d, 0)})
    for t, n, h in ((0, 0, 0), (.14*H, .7, 5), (.5*H, -.5, -5)): c.over(u+t, nod=n, head=(k*8 if t else 0, 0, h), look=k*.5 if t else 0)
    c.event(round(u+.04*H, 3), 'Play_Audio')
u = 3*H     # one hand flies up
c.over(u+.3*H, L=(50, -40, 0)); c.over(u+.52*H, 'quad-out', L=(116, 14, 0)); c.over(u+.66*H, L=(108, 26, 0)); c.over(u+.84*H, L=(52, -40, 0))
c.key('hand-l', u+.3*H, 'hand-open'); c.key('hand-l', u+.85*H, 'usual'); c.key('eyes', H, 'usual'); c.key('eyes', 2*H, 'eyes-happy')

# ---------------------------------------------------------------- knee, knee, head; the ball flies past the face, not through it
c = Clip('football', 1.8, loop=True, late=.6)
c.key('thing-1', 0, 'football'); c.key('mouth', 0, 'mouth-open'); c.key('brows', 0, 'brows-up'); c.key('eyes', 0, 'eyes-down')
def fly(t0, t1, y0, y1, top):
    """up and down in a high arc"""
    up = math.sqrt(max(.01, y0-top)); down = math.sqrt(max(.01, y1-top)); tm = t0+(t1-t0)*up/(up+down)
    c.key('thing-1.y', t0, y0, 'quad-in', hold=False); c.key('thing-1.y', tm, top, 'quad-out', hold=False)
fly(0, .4, -106, -106, -132); fly(.4, 1.06, -106, -412, -478); fly(1.06, 1.8, -412, -106, -470)
for t, x in ((0, -36), (.4, 36), (.49, 116), (.78, 134), (1.06, 0), (1.34, -146), (1.64, -148)): c.key('thing-1.x', t, x, '', hold=False)
for t in (0, .4, 1.06): c.event(t, 'Play_Audio')
for i in range(10): c.over(min(i*.2, 1.795), 'linear', more={'thing-1.r': i*90})
for f, t, k in (('fl', 0, -1), ('fr', .4, 1)):
    c.over((t-.18) % 1.8, **{f: (0, 0, 0)}); c.over(t, **{f: (k*10, -48, k*8)}); c.over(t+.2, 'quad-in', **{f: (0, 0, 0)})
    c.over(t, hips=(-k*10, 2, -k*5), torso=k*6, head=(k*5, 0, 2), both=(58, -12, 0)); c.over(t+.2, hips=(0, 10, 0), torso=0, head=(0, 0, 0), both=(40, -30, 0))
c.over(.9, hips=(0, 20), nod=-.8, squash=.05, both=(30, -40, 0)); c.over(1.06, 'quad-in', hips=(0, -6), nod=-.2, squash=-.05, both=(80, 0, 0), head=(0, 0, -5)); c.over(1.26, hips=(0, 8), squash=0, nod=-.6, head=(0, 0, 0), both=(44, -24, 0))
c.over(.06, nod=.6, look=-.2); c.over(.46, nod=.4, look=.4); c.over(.7, nod=-.5, look=.8); c.over(1.45, nod=0, look=-.8); c.key('eyes', .56, 'eyes-up'); c.key('eyes', 1.12, 'eyes-happy'); c.key('eyes', 1.4, 'eyes-down'); c.key('mouth', 1.08, 'mouth-laugh'); c.key('mouth', 1.5, 'mouth-open')

# ---------------------------------------------------------------- into the mud: a small jump to begin with, then the splash
c = Clip('mud-jump', 1.6, loop=True, late=.6)
c.key('thing-1', 0, 'usual'); c.key('extra', 0, 'mud-face'); c.key('mouth', 0, 'mouth-laugh'); c.key('brows', 0, 'brows-up'); c.key('eyes', 0, 'eyes-happy')
for i, (t, high) in enumerate(((.12, 36), (.7, 108))):
    air = .32 if i == 0 else .54
    c.over(t, root=(None, 0)); c.over(t+air/2, 'quad-out', root=(None, -high)); c.over(t+air, 'quad-in', root=(None, 0))
    c.over(t-.06, 'quad-out', hips=(0, 22+i*4), squash=.08, both=(14, -30, 0), nod=.6, feet=(0, 0, 0)); c.over(t+.05, hips=(0, -3), squash=-.08, feet=(2, 2, 22), nod=-.3)
    if i: c.over(t+air*.5, both=(116, 12, 0), squash=0, feet=(24, -24, 36), head=(-7, 0, -3)); c.over(t+air*.85, both=(104, 16, 0), feet=(10, -8, 10))
    else: c.over(t+air*.5, both=(62, 20, 0), squash=0, feet=(6, -12, 26), head=(6, 0, 0))
    c.over(t+air, 'quad-in', feet=(6, 0, 0)); c.over(t+air+.08, 'quad-out', hips=(0, 24), squash=.09, both=(52, -6, 0), nod=.6)
c.key('eyes', .74, 'eyes-wide'); c.key('eyes', 1.2, 'eyes-tight'); c.key('eyes', 1.46, 'eyes-happy')
c.event(1.24, 'Play_Audio'); c.key('thing-1', 1.24, 'splash'); c.key('thing-1', 1.5, 'usual')
c.over(1.24, more={'thing-1.y': 6, 'thing-1.sx': .7, 'thing-1.sy': .3}); c.over(1.36, 'quad-out', more={'thing-1.sx': 1.2, 'thing-1.sy': 1.25}); c.over(1.5, 'quad-in', more={'thing-1.sx': 1.4, 'thing-1.sy': .5})

# ---------------------------------------------------------------- on the pogo stick, wobbling a little
H = .7
c = Clip('pogo', 4*H, loop=True, late=.5)
c.key('thing-back', 0, 'pogo-spring'); c.key('prop', 0, 'pogo-top'); c.key('mouth', 0, 'mouth-laugh'); c.key('brows', 0, 'brows-up'); c.key('hand-l', 0, 'hand-hold'); c.key('hand-r', 0, 'hand-hold'); c.key('eyes', 0, 'eyes-happy')
c.over(0, more={'prop.y': 118, 'prop.x': 0}); c.over(0, both=(*reach(30, -46, 1), -20))
for i in range(4):
    u, k, high = i*H, (-1, 1, -1, 0)[i], (94, 104, 94, 134)[i]
    for t, y, how in ((0, -24, 'quad-in'), (.1*H, -10, 'quad-out'), (.2*H, -24, 'quad-in'), (.6*H, -high, 'quad-out')): c.over(u+t, how, root=(None, y))
    for t, y, s, how in ((0, 0, 1, 'quad-in'), (.1*H, 0, .5, 'quad-out'), (.2*H, 0, 1, 'quad-in'), (.6*H, 24-high, 1, 'quad-out')): c.over(u+t, how, more={'thing-back.y': y, 'thing-back.sy': s})
    for t, y in ((0, 2), (.1*H, 14), (.22*H, -2), (.6*H, 1)): c.over(u+t, hips=(None, y))
    for t, y in ((0, -6), (.1*H, -4), (.6*H, -8)): c.over(u+t, feet=(-2, y, 14))
    for t, n, h in ((0, 0, 0), (.14*H, .8, 5), (.5*H, -.5, -5)): c.over(u+t, nod=n, head=(k*9 if t else 0, 0, h), look=k*.6 if t else 0)
    c.event(round(u+.03, 3), 'Play_Audio')
c.key('eyes', H, 'usual'); c.key('eyes', 2*H, 'eyes-happy'); c.key('eyes', 3.2*H, 'eyes-wide'); c.key('eyes', 3.9*H, 'eyes-happy')
