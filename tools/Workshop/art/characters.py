"""the seven characters: every function draws the parts of one and writes its rig.json"""
from kit import *
from palette import CAVE, TONGUE
import looks, props
OUT = SKELETONS
NAMES = ['pemko', 'zuli', 'qavo', 'korvo', 'father', 'mother', 'baby']

# ---------------------------------------------------------------- faces
def eye_set(rig, ex, ey, rx, ry, ink, fur, lid, lash=False, rim=None):
    """all pictures hold both eyes; 0,0 is the middle between them"""
    def both(f): return f(-ex, -1)+f(ex, 1)
    def shine(x, y, k=1): return ell(x-rx*.28, y-ry*.36, rx*.34*k, rx*.38*k, '#fff')+ell(x+rx*.32, y+ry*.42, rx*.16*k, rx*.16*k, '#fff', opacity=.55)
    def lashes(x, side, y=0):
        if not lash: return ''
        s = side
        return line(f'M{x+s*rx*.78} {y-ry*.55}Q{x+s*rx*1.25} {y-ry*.75} {x+s*rx*1.5} {y-ry*1.15}M{x+s*rx*.98} {y-ry*.12}Q{x+s*rx*1.45} {y-ry*.18} {x+s*rx*1.78} {y-ry*.5}', ink, 2.6)
    rig.pic('eyes-open', both(lambda x, s: ell(x, 0, rx, ry, ink)+shine(x, 0)+lashes(x, s)))
    rig.pic('eyes-wide', both(lambda x, s: (ell(x, -1, rx*1.42+2.2, ry*1.36+2.2, rim) if rim else '')+ell(x, -1, rx*1.42, ry*1.36, '#fff')+ell(x, -1, rx*.98, ry*.98, ink)+shine(x, -1, 1.1)+lashes(x, s, -3)))
    def half(x, s): return ell(x, ry*.4, rx*1.06, ry*.52, ink)+ell(x-rx*.3, ry*.2, rx*.28, rx*.2, '#fff')+lashes(x, s, ry*.5)     # on the way to a blink: rounder than lids, which look cross
    rig.pic('eyes-half', both(half))
    def arc(x, up, w=4.6):
        k = -1 if up else 1
        return line(f'M{x-rx*1.15} {ry*.12*-k}Q{x} {k*ry*1.15} {x+rx*1.15} {ry*.12*-k}', ink, w)
    rig.pic('eyes-closed', both(lambda x, s: arc(x, False)+(line(f'M{x+s*rx*.98} {ry*.12}l{s*4.6} {3}M{x+s*rx*.55} {ry*.42}l{s*3} {4.6}', ink, 2.6) if lash else '')))
    rig.pic('eyes-happy', both(lambda x, s: arc(x, True, 5)+(line(f'M{x+s*rx*.95} {-ry*.1}l{s*5} {-3.4}M{x+s*rx*.6} {-ry*.38}l{s*3.6} {-4.6}', ink, 2.6) if lash else '')))
    def look(d):
        def one(x, s):
            w = f'M{x-rx*1.2} 0C{x-rx*1.2} {-ry*1.45} {x+rx*1.2} {-ry*1.45} {x+rx*1.2} 0C{x+rx*1.2} {ry*1.45} {x-rx*1.2} {ry*1.45} {x-rx*1.2} 0Z'
            return (path(w, rim, stroke=rim, stroke_width=4.4) if rim else '')+inside(w, path(w, '#fff')+ell(x+d*rx*.5, 0, rx*.95, ry*1.05, ink)+ell(x+d*rx*.5-rx*.22, -ry*.36, rx*.32, rx*.36, '#fff'), 'ab'[s > 0])+lashes(x, s)
        return both(one)
    rig.pic('eyes-left', look(-1)); rig.pic('eyes-right', look(1))
    looks.eyes(rig, ex, ey, rx, ry, ink, fur, lid, lash, rim)

def mouth_set(rig, ink, k=1.0, lip=True):
    """0,0 is the point right under the nose"""
    def cave(d, tongue, extra=''): return inside(d, path(d, CAVE)+tongue+extra, 'm')
    stem = line(f'M0 -3V{3*k}', ink, 3.6) if lip else ''
    w, h = 15*k, 8*k
    smile = line(f'M{-w} {2.5*k}C{-w*.85} {h*1.25} {-w*.2} {h*1.35} 0 {3*k}C{w*.2} {h*1.35} {w*.85} {h*1.25} {w} {2.5*k}', ink, 3.8)
    rig.pic('mouth-smile', stem+smile)
    def grin(w, h, t=.55):
        d = f'M{-w} 3C{-w*.5} 7 {w*.5} 7 {w} 3C{w*1.12} 3 {w*1.1} 7 {w*1.02} 10C{w*.8} {h*1.16} {-w*.8} {h*1.16} {-w*1.02} 10C{-w*1.1} 7 {-w*1.12} 3 {-w} 3Z'
        return cave(d, ell(0, h*1.06, w*.66, h*t, TONGUE))
    rig.pic('mouth-open', stem+grin(18*k, 22*k))
    rig.pic('mouth-laugh', stem+grin(22*k, 32*k, .5))
    o = f'M0 2C{8*k} 2 {10*k} 8 {10*k} {13*k}C{10*k} {20*k} {6*k} {24*k} 0 {24*k}C{-6*k} {24*k} {-10*k} {20*k} {-10*k} {13*k}C{-10*k} 8 {-8*k} 2 0 2Z'
    rig.pic('mouth-o', cave(o, ell(0, 24*k, 7*k, 6*k, TONGUE)))
    rig.pic('mouth-talk-1', stem+grin(11*k, 11*k, .3))
    rig.pic('mouth-talk-2', stem+grin(14*k, 18*k))
    t3 = f'M0 2C{7*k} 2 {8.5*k} 6 {8.5*k} {9*k}C{8.5*k} {14*k} {5*k} {17*k} 0 {17*k}C{-5*k} {17*k} {-8.5*k} {14*k} {-8.5*k} {9*k}C{-8.5*k} 6 {-7*k} 2 0 2Z'
    rig.pic('mouth-talk-3', cave(t3, ell(0, 18*k, 6*k, 5*k, TONGUE)))
    rig.pic('mouth-sad', stem+line(f'M{-11*k} {13*k}Q0 {1*k} {11*k} {13*k}', ink, 3.8))
    looks.mouths(rig, ink, k, lip)

def brow_set(rig, ex, col, w=5.5):
    b = lambda d1, d2: line(d1+d2, col, w)
    q = lambda x0, y0, cx, cy, x1, y1: f'M{-x0} {y0}Q{-cx} {cy} {-x1} {y1}M{x0} {y0}Q{cx} {cy} {x1} {y1}'
    rig.pic('brows-calm', line(q(ex-9, -1, ex+1, -7, ex+10, 0), col, w))
    rig.pic('brows-up', line(q(ex-10, -7, ex+1, -15, ex+11, -6), col, w))
    rig.pic('brows-sad', line(q(ex-10, -8, ex, -6, ex+10, 1), col, w))
    rig.pic('brows-keen', line(q(ex-9, 2, ex+1, -3, ex+10, -6), col, w))

# ---------------------------------------------------------------- bodies
def limbs(r, fur, dark, light, pad, sleeve=None, hem=None, arm=14.5, leg=19, up=48, low=42, thigh=36, shin=32):
    """arm and leg pictures; they hang down from their joint. Drawn for the limb on the left of the picture, the other side is flipped."""
    b = path(capsule(arm, arm-.5, up), fur)
    if sleeve:
        w = arm+5; e = 21
        s = f'M{-w} 0C{-w} {-w*1.33} {w} {-w*1.33} {w} 0C{w} 8 {w+1} 14 {w+2} {e}C{w-5} {e+6} {5-w} {e+6} {-w-2} {e}C{-w-1} 14 {-w} 8 {-w} 0Z'
        h = f'M{-w-1.5} {e-7}C{5-w} {e-1} {w-5} {e-1} {w+1.5} {e-7}L{w+2} {e}C{w-5} {e+6} {5-w} {e+6} {-w-2} {e}Z'
        b += inside(capsule(arm, arm-.5, up), path(f'M{-w} {e+4}C{5-w} {e+10} {w-5} {e+10} {w} {e+4}L{w} {e-4}L{-w} {e-4}Z', dark), 'u')+path(s, sleeve)+path(h, hem)
    r.pic('arm-upper', b)
    fore = capsule(arm-.5, arm-2, low)
    r.pic('arm-lower', path(fore, fur)); r.pic('arm-lower-edge', path(fore, dark, stroke=dark, stroke_width=5)+path(fore, fur))
    # hands: 0,0 is the wrist, fingers point down, thumb towards the body
    q = arm-2.6; cap = f'M{-q} 0C{-q} {-q*1.3} {q} {-q*1.3} {q} 0'  # the wrist is a little narrower than the end of the arm, so that no corner shows
    palm = cap+f'C{q} 5 17.5 9 17.5 19C17 29 9 34 0 34C-8 34 -17 30 -17.5 19C-17.5 9 {-q} 5 {-q} 0Z'
    thumb = 'M7 3C12 -3 21 1 23 8C25 16 19 21 14 19C9 17 7 11 7 3Z'
    r.pic('hand', shaded(palm, fur, dark, 0, -4.5, extra=line('M-6 35L-5.5 25M6 35L5.5 25', dark, 3))+path(thumb, dark)+path(thumb, fur, transform='translate(-1.5 -2)'))
    open_ = ''.join(ell(x, y, 8.6, 11, dark, a) + ell(x-.3, y-2.2, 8.2, 9.6, fur, a) for x, y, a in ((-14.5, 27, 26), (0, 32, 0), (14.5, 27, -26), (21, 7, -70)))
    r.pic('hand-open', open_+path(cap+f'C{q} 4 18 7 18 15C18 23 10 27 0 27C-10 27 -18 23 -18 15C-18 7 {-q} 4 {-q} 0Z', fur)+ell(0, 14, 10, 8.5, pad)+ell(-13, 27.5, 4, 4.8, pad, 26)+ell(0, 32, 4, 4.8, pad)+ell(13, 27.5, 4, 4.8, pad, -26))
    fist = cap+f'C{q} 4 17.5 7 17.5 15C17 25 9 28 0 28C-8 28 -17 25 -17.5 15C-17.5 7 {-q} 4 {-q} 0Z'
    finger = 'M-10 14L-10 40C-10 51 6 51 6 40L6 14Z'
    r.pic('hand-point', path(finger, dark)+path(finger, fur, transform='translate(0 -2.5)')+shaded(fist, fur, dark, 0, -3.5, extra=line('M9 29C8 23 8.5 20 9 18', dark, 3))+path('M13 4C17 10 10 18 1 18C-6 18 -8 11 -3 9C4 7 5 2 13 4Z', dark)+path('M13 4C17 10 10 18 1 18C-6 18 -8 11 -3 9C4 7 5 2 13 4Z', fur, transform='translate(0 -2)'))
    up_ = 'M-2 2C-10 3 -18 2 -26 2C-37 2 -38 17 -28 18C-20 19 -14 21 -6 22Z'
    r.pic('hand-thumb', path(up_, dark)+path(up_, fur, transform='translate(1.5 -1.5)')+shaded(fist, fur, dark, 0, -3.5, extra=line('M-6 30L-5 20M2 30L2.5 20M10 28L9.5 19', dark, 2.8)))
    hold = ''.join(path(capsule(7, 7, 17), dark, transform=f'translate(-3 {y+2}) rotate(-90)')+path(capsule(7, 7, 17), fur, transform=f'translate(-3 {y}) rotate(-90)') for y in (29, 18, 7))
    r.pic('hand-hold', path('M-2 -2C-14 -4 -20 4 -20 18C-20 32 -14 38 -2 37Z', dark)+path('M-2 -2C-14 -4 -20 4 -20 16C-20 30 -14 35 -2 35Z', fur)+hold, (-23, -6, 25, 42))
    # the back of the paw, with an edge all round: for hands that lie on the own face
    r.pic('hand-cover', path(palm, dark, stroke=dark, stroke_width=5, stroke_linejoin='round')+path(thumb, dark, stroke=dark, stroke_width=5, stroke_linejoin='round')+path(palm, fur)+line('M-6 33L-5.5 21M6 33L5.5 21', dark, 3)+path(thumb, fur)+ell(0, 0, q+.6, q+.6, fur))
    # legs
    up2 = capsule(leg, leg-1.5, thigh)
    r.pic('leg-upper', path(up2, fur)+inside(up2, path(f'M-40 20C-10 27 10 27 40 20L40 -30L-40 -30Z', dark)))
    r.pic('leg-lower', path(capsule(leg-1.5, 13, shin), fur))
    foot = 'M-18 1C-19 -16 -5 -20 9 -17C24 -14 38 -8 38 4C38 14 30 14 21 14L-8 14C-16 14 -18 9 -18 1Z'
    r.pic('foot', shaded(foot, fur, dark, 0, -5, extra=line('M24 16C21 9 22 6 23 3M33 13C30 9 30 6 31 4', dark, 3)))
    sole = 'M0 -24C15 -24 24 -13 23 0C22 14 13 21 0 21C-13 21 -22 14 -23 0C-24 -13 -15 -24 0 -24Z'
    r.pic('foot-sole', shaded(sole, fur, dark, 0, -4)+ell(0, 6, 12, 9, pad)+ell(-12, -8, 4.4, 5, pad, -24)+ell(0, -12.5, 4.6, 5.2, pad)+ell(12, -8, 4.4, 5, pad, 24))

def skeleton(r, up=48, low=42, thigh=36, shin=32, shoulder=(39, -87), hip=(22, 2), neck=-100, hips=-84, ear=(69, -127), hair=(0, -132), tail=(26, -96, -44, -30)):
    b = r.bone
    b('root', None, 0, 0); b('hips', 'root', 0, hips); b('torso', 'hips', 0, 0, 0, -neck)
    b('tail', 'hips', 0, -6); b('tail-1', 'tail', tail[0], 0, tail[1], 36); b('tail-2', 'tail-1', 0, 36, tail[2], 34); b('tail-3', 'tail-2', 0, 34, tail[3], 40)
    for s, k in (('l', -1), ('r', 1)):
        b('leg-upper-'+s, 'hips', k*hip[0], hip[1], 0, thigh); b('leg-lower-'+s, 'leg-upper-'+s, 0, thigh, 0, shin); b('foot-'+s, 'leg-lower-'+s, 0, shin, 0, 14)
    b('prop', 'torso', 0, -34)
    for s, k in (('l', -1), ('r', 1)):
        b('arm-upper-'+s, 'torso', k*shoulder[0], shoulder[1], -k*16, up); b('arm-lower-'+s, 'arm-upper-'+s, 0, up, k*8, low); b('hand-'+s, 'arm-lower-'+s, 0, low, 0, 30)
    b('head', 'torso', 0, neck, 0, 140); b('face', 'head', 0, -62); b('ear-l', 'head', -ear[0], ear[1], 0, 30); b('ear-r', 'head', ear[0], ear[1], 0, 30); b('hair', 'head', *hair)

def slots(r, **k):
    s = r.slot
    for t in ('tail-1', 'tail-2', 'tail-3'): s(t, t, t if t in r.pictures else '')
    for d in 'rl':
        f = d == 'l'
        s('leg-lower-'+d, 'leg-lower-'+d, 'leg-lower', flip=f); s('foot-'+d, 'foot-'+d, 'foot', flip=f); s('leg-upper-'+d, 'leg-upper-'+d, 'leg-upper', flip=f)
    s('torso', 'torso', 'torso'); s('emblem', 'torso', 'emblem' if 'emblem' in r.pictures else '', 0, -44); s('prop', 'prop')
    for d in 'rl':
        f = d == 'r'
        s('arm-upper-'+d, 'arm-upper-'+d, 'arm-upper', flip=f); s('arm-lower-'+d, 'arm-lower-'+d, 'arm-lower', flip=f); s('hand-'+d, 'hand-'+d, 'hand', flip=f)
    s('mane', 'head', 'mane' if 'mane' in r.pictures else ''); s('ear-l', 'ear-l', 'ear'); s('ear-r', 'ear-r', 'ear', flip=True)
    s('head', 'head', 'head'); s('blush', 'face', 'blush', 0, 16); s('muzzle', 'face', 'muzzle', 0, 16)
    s('eyes', 'face', 'eyes-open', 0, -10); s('mouth', 'face', 'mouth-smile', 0, 16); s('brows', 'face', 'brows-calm', 0, -34); s('extra', 'face', 'extra' if 'extra' in r.pictures else '', 0, -10); s('hair', 'hair', 'hair' if 'hair' in r.pictures else '')
    r.turn.update({'face': [13, 0], 'ear-l': [4, 0], 'ear-r': [-9, 0], 'hair': [5, 0], 'arm-upper-l': [12, 0], 'arm-upper-r': [-12, 0], 'leg-upper-l': [4, 0], 'leg-upper-r': [-4, 0], 'tail': [-10, 0]})

def shirt_torso(r, shirt, shade, hem, hem_shade, wide=0, flare=0, k=1, ky=1):
    import re
    def z(d):
        i = iter(range(999)); return re.sub(r'-?\d+\.?\d*', lambda m: n(float(m.group())*(k if next(i) % 2 == 0 else ky)), d)
    w, f = wide, flare
    torso = f'M-28 -104C{-42-w*.5} -103 {-49-w*.7} -90 {-50-w} -72C{-51-w*1.2} -46 {-59-w-f*.6} -24 {-60-w-f} 2C{-60-w-f} 15 -34 20 0 20C34 20 {60+w+f} 15 {60+w+f} 2C{59+w+f*.6} -24 {51+w*1.2} -46 {50+w} -72C{49+w*.7} -90 {42+w*.5} -103 28 -104Z'
    x = 64+w+f
    r.pic('torso', shaded(z(torso), shirt, shade, -4, 0, extra=path(z(f'M{-x} -2C-40 9 40 9 {x} -2L{x} 24L{-x} 24Z'), hem)+path(z(f'M{-x} 6C-40 17 40 17 {x} 6L{x} 24L{-x} 24Z'), hem_shade)))

def g2(body, x, y): return f'<g transform="translate({x} {y})">{body}</g>'
def soft(d, c, w=4, **k): return path(d, c, stroke=c, stroke_width=w, stroke_linejoin='round', **k)
def grad(a, b, mid=.6, id='g'): return f'<linearGradient id="{id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{a}"/><stop offset="{mid}" stop-color="{b}"/></linearGradient>'

# ---------------------------------------------------------------- Pemko
def lion_head(r, gold, top, dark):
    head = 'M0 -148C46 -148 80 -124 87 -84C92 -40 58 -6 0 -6C-58 -6 -92 -40 -87 -84C-80 -124 -46 -148 0 -148Z'
    r.pic('head', grad(top, gold)+shaded(head, 'url(#g)', dark, 0, -6))
    r.pic('ear', ell(0, -8, 25, 25, dark)+ell(-1, -10, 24, 23.5, gold)+ell(2, -5, 15, 15, '#e8744c')+ell(1, -3, 14, 13.5, '#ffa27a'))
    muzzle = 'M0 -20C10 -26 40 -20 41 1C42 21 22 29 0 29C-22 29 -42 21 -41 1C-40 -20 -10 -26 0 -20Z'
    nose = 'M-13 -16C-13 -22 13 -22 13 -16C13 -10 5 -3 0 -3C-5 -3 -13 -10 -13 -16Z'
    r.pic('muzzle', shaded(muzzle, '#fff3d9', '#f7d79d', 0, -5)+path(nose, '#6d3526')+ell(-4, -16.5, 4.5, 2.2, '#a8624b', -8))
    r.pic('blush', ell(-57, 0, 12.5, 9, '#ff8a5c', opacity=.42)+ell(57, 0, 12.5, 9, '#ff8a5c', opacity=.42))
def lion_tail(r, gold, m0, m1):
    r.pic('tail-1', path(capsule(8.5, 7.5, 36), gold)); r.pic('tail-2', path(capsule(7.5, 6.5, 34), gold))
    tuft = 'M-6 -4C-18 6 -22 22 -12 34C-8 40 -2 44 4 50C4 44 8 42 12 36C22 24 18 6 6 -4Z'
    r.pic('tail-3', shaded(tuft, m1, m0, -2, -4))

def pemko():
    r = Rig('pemko', OUT, scale=1)
    gold, light, dark = '#ffc83d', '#ffdc78', '#f5a12a'
    m0, m1, m2 = '#a5491f', '#cc662b', '#e58a48'
    ink = '#40261f'
    # mane: dark ring behind, brighter ring in front; fuller at the cheeks, short under the chin
    def ring(count, valley, tip, turn, sharp):
        out = []
        for i in range(count):
            a = (i+turn)*360/count; mid = math.radians(a+180/count)
            side = abs(math.sin(mid)); low = max(0, -math.cos(mid))
            out.append((a, valley, tip+5*side-4*low, .58 if mid < math.pi else .42, sharp))
        return out
    r.pic('mane', path(tufts(0, -80, ring(12, 88, 108, 0, .3), .96), m0)+path(tufts(0, -80, ring(12, 82, 99.5, .5, .3), .96), m1))
    lion_head(r, gold, '#ffd65c', dark)
    fringe = 'M-39 13C-49 -8 -40 -30 -14 -37C10 -43 36 -33 42 -13C46 1 43 9 37 15C37 5 33 -3 26 -7C26 4 20 14 9 19C11 10 6 0 -4 -5C-6 6 -13 14 -23 17C-20 8 -22 1 -27 -4C-33 1 -37 7 -39 13Z'
    curl = 'M-14 -30C-20 -46 -8 -64 16 -66C8 -60 9 -53 15 -49C22 -55 33 -56 41 -51C33 -48 30 -42 30 -30Z'
    r.pic('hair', soft(curl, m0)+soft(curl, m1, transform='translate(-3.5 1)')+soft(fringe, m0)+soft(fringe, m1, transform='translate(-1 -4)')+line('M-27 -17C-20 -27 -6 -32 9 -30', m2, 5))
    eye_set(r, 39, 0, 11, 14, ink, gold, dark)
    mouth_set(r, '#6d3526')
    brow_set(r, 39, m0)
    shirt, hem, shade = '#2fa8dc', '#fff4dc', '#1d86b8'
    limbs(r, gold, dark, light, '#f08a5c', shirt, hem)
    shirt_torso(r, shirt, shade, hem, '#ecd9b4')
    star = ''.join(('M' if i == 0 else 'L')+f'{math.sin(i*math.pi/5)*(17 if i%2==0 else 8.6):.2f} {-math.cos(i*math.pi/5)*(17 if i%2==0 else 8.6):.2f}' for i in range(10))+'Z'
    r.pic('emblem', soft(star, '#f2a31f', 6)+soft(star, '#ffd24a', 6, transform='translate(0 -2.5)'))
    lion_tail(r, gold, m0, m1)
    skeleton(r); slots(r)
    return r

# ---------------------------------------------------------------- Zuli
def zuli():
    r = Rig('zuli', OUT, scale=0.97)
    fur, light, dark = '#ddd3f0', '#ebe4f8', '#b7a7d8'
    ink = '#40261f'
    ear = 'M-15 12C-24 -14 -30 -58 -18 -84C-11 -99 11 -99 18 -84C29 -58 23 -14 15 12Z'
    inner = 'M-7 4C-13 -20 -16 -52 -9 -70C-4 -80 5 -80 9 -70C16 -52 13 -20 7 4Z'
    r.pic('ear', shaded(ear, light, dark, -4, 1)+shaded(inner, '#ff9db5', '#f07f9d', 2, 3, 'i'))
    stub = 'M-15 12C-24 -10 -28 -36 -20 -54C-8 -66 14 -64 21 -50C26 -34 23 -10 15 12Z'
    flap = 'M-20 -50C-16 -66 0 -72 12 -64C26 -54 34 -34 34 -14C34 -4 24 -2 18 -10C8 -24 -6 -34 -20 -50Z'
    r.pic('ear-bent', shaded(stub, light, dark, -4, 1)+path('M-7 4C-12 -16 -14 -34 -10 -46C0 -46 8 -40 13 -32C13 -18 10 -6 7 4Z', '#ff9db5')+path(flap, dark, transform='translate(0 4)')+path(flap, light))
    head = 'M0 -142C44 -142 76 -120 82 -84C85 -72 89 -62 88 -50C85 -20 48 -5 0 -5C-48 -5 -85 -20 -88 -50C-89 -62 -85 -72 -82 -84C-76 -120 -44 -142 0 -142Z'
    blaze = 'M0 -124C8 -124 9 -104 14 -90C20 -76 48 -66 49 -42C50 -22 28 -14 0 -14C-28 -14 -50 -22 -49 -42C-48 -66 -20 -76 -14 -90C-9 -104 -8 -124 0 -124Z'
    r.pic('head', grad(light, fur)+shaded(head, 'url(#g)', dark, 0, -6)+shaded(blaze, '#fff', '#cdbfe6', 0, -4, 'b'))
    nose = 'M-10 -15C-10 -21 10 -21 10 -15C10 -9 4 -4 0 -4C-4 -4 -10 -9 -10 -15Z'
    r.pic('muzzle', path(nose, '#ff7f9c')+ell(-3, -15.8, 3.4, 1.8, '#ffc3d0', -8))
    r.pic('blush', ell(-57, 0, 12.5, 9, '#ff7fa0', opacity=.42)+ell(57, 0, 12.5, 9, '#ff7fa0', opacity=.42))
    bow = lambda k: f'M0 0C{k*8} -16 {k*26} -22 {k*30} -12C{k*33} -2 {k*32} 10 {k*27} 14C{k*20} 18 {k*8} 10 0 0Z'
    r.pic('hair', ''.join(soft(bow(k), '#d83f72', 3)+soft(bow(k), '#ff6f9c', 3, transform='translate(0 -2.5)') for k in (-1, 1))+ell(0, 0, 8.5, 9, '#d83f72')+ell(0, -1.5, 8, 8, '#ff8fb3'))
    eye_set(r, 39, 0, 11, 14, ink, fur, dark, lash=True, rim='#c3b4de')
    mouth_set(r, '#7a3b4c')
    brow_set(r, 39, '#9a86c4', 4.6)
    shirt, hem, shade = '#ff77a4', '#fff4f0', '#de4f80'
    limbs(r, fur, dark, light, '#ff9db5', shirt, hem)
    shirt_torso(r, shirt, shade, hem, '#f0d5d8', flare=9)
    petals = ''.join(ell(math.sin(a)*10, -math.cos(a)*10, 7, 7, '#fff') for a in [i*math.pi*2/5 for i in range(5)])
    r.pic('emblem', petals+ell(0, 0, 6, 6, '#ffc83d'))
    puff = tufts(0, 14, [(i*45, 18, 23, .5, 0) for i in range(8)])
    r.pic('tail-1', shaded(puff, '#fff', '#e4daf2', -2, -4))
    skeleton(r, neck=-86, ear=(33, -130), hair=(50, -126), tail=(54, -70, 0, 0)); slots(r)
    next(x for x in r.slots if x['slot'] == 'ear-l').update(picture='ear-bent', flip=True)
    return r

# ---------------------------------------------------------------- Qavo
def qavo():
    r = Rig('qavo', OUT, scale=0.97)
    fur, light, dark = '#8ea3c4', '#a9bbd6', '#6b80a6'
    ink = '#2f2a3a'
    ear = 'M-20 20C-31 0 -33 -32 -27 -48C-25 -54 -18 -55 -13 -51C2 -39 22 -18 30 8Z'
    r.pic('ear', soft(ear, dark, 5)+soft(ear, fur, 5, transform='translate(-1 -3)')+soft('M-16 10C-21 -6 -21 -22 -18 -33C-7 -25 6 -12 12 2Z', '#ffb3bd', 4))
    head = 'M0 -140C44 -140 76 -120 83 -86C86 -76 91 -68 96 -59C98 -55 96 -52 92 -51C86 -22 50 -5 0 -5C-50 -5 -86 -22 -92 -51C-96 -52 -98 -55 -96 -59C-91 -68 -86 -76 -83 -86C-76 -120 -44 -140 0 -140Z'
    stripes = ''.join(soft(d, dark, 3) for d in ('M-5 -142L-4 -112C-3 -106 3 -106 4 -112L5 -142Z', 'M-28 -140L-22 -116C-20 -111 -15 -112 -15 -117L-17 -142Z', 'M28 -140L22 -116C20 -111 15 -112 15 -117L17 -142Z',
        'M-92 -84L-70 -78C-65 -76 -65 -71 -70 -71L-92 -72Z', 'M92 -84L70 -78C65 -76 65 -71 70 -71L92 -72Z'))
    r.pic('head', grad(light, fur)+shaded(head, 'url(#g)', dark, 0, -6, extra=stripes))
    muzzle = 'M0 -18C12 -26 42 -22 43 1C44 21 24 29 0 29C-24 29 -44 21 -43 1C-42 -22 -12 -26 0 -18Z'
    nose = 'M-10 -15C-10 -20 10 -20 10 -15C10 -9 4 -4 0 -4C-4 -4 -10 -9 -10 -15Z'
    wh = ''.join(line(f'M{k*72} {y0}Q{k*90} {y1} {k*106} {y2}', '#54658a', 3.2) for k in (-1, 1) for y0, y1, y2 in ((-2, -6, -5), (9, 9, 13)))
    r.pic('muzzle', shaded(muzzle, '#ffffff', '#dfe5f0', 0, -5)+path(nose, '#f2708a')+ell(-3, -15.5, 3.4, 1.7, '#ffb9c6', -8)+wh)
    r.pic('blush', ell(-58, 0, 12, 8, '#ff8a9c', opacity=.4)+ell(58, 0, 12, 8, '#ff8a9c', opacity=.4))
    eye_set(r, 39, 0, 11, 14, ink, fur, dark)
    mouth_set(r, '#4a3346')
    brow_set(r, 39, '#566a90', 5)
    shirt, hem, shade = '#ff9a3d', '#fff4dc', '#e2761c'
    limbs(r, fur, dark, light, '#ffb3bd', shirt, hem)
    shirt_torso(r, shirt, shade, hem, '#ecd9b4')
    r.pic('emblem', soft('M-19 0C-12 -13 6 -13 13 0C6 13 -12 13 -19 0Z', '#fff4dc', 2)+soft('M11 0L22 -9L22 9Z', '#fff4dc', 4)+ell(-10, -2.5, 2.4, 2.4, ink)+line('M-2 -6Q2 0 -2 6', '#f0b77a', 2.6))
    r.pic('tail-1', path(capsule(10, 10, 36), fur)); r.pic('tail-2', path(capsule(10, 10, 34), fur)+inside(capsule(10, 10, 34), path('M-14 8L14 8L14 17L-14 17Z', dark)))
    r.pic('tail-3', path(capsule(10, 10.5, 36), fur)+inside(capsule(10, 10.5, 36), path('M-14 0L14 0L14 9L-14 9Z', dark)+path('M-14 20C-6 16 6 16 14 20L14 50L-14 50Z', '#fff')))
    skeleton(r, neck=-86, ear=(53, -116), tail=(26, -96, -52, 26)); slots(r)
    return r

# ---------------------------------------------------------------- Korvo
def korvo():
    r = Rig('korvo', OUT, scale=1.05)
    fur, light, dark = '#a36b4a', '#b67d5a', '#824f33'
    ink = '#33201b'
    r.pic('ear', ell(0, -8, 26, 26, dark)+ell(-1, -10.5, 25, 24.5, fur)+ell(2, -6, 15, 15, '#c98e63')+ell(1, -4, 14, 13.5, '#e0ab80'))
    head = 'M0 -144C48 -144 82 -122 89 -82C95 -38 60 -5 0 -5C-60 -5 -95 -38 -89 -82C-82 -122 -48 -144 0 -144Z'
    r.pic('head', grad(light, fur)+shaded(head, 'url(#g)', dark, 0, -6))
    muzzle = 'M0 -25C18 -28 46 -20 46 2C46 22 24 31 0 31C-24 31 -46 22 -46 2C-46 -20 -18 -28 0 -25Z'
    nose = 'M-15 -16C-15 -24 15 -24 15 -16C15 -9 6 -3 0 -3C-6 -3 -15 -9 -15 -16Z'
    r.pic('muzzle', shaded(muzzle, '#f6d2a4', '#e2b17c', 0, -5)+path(nose, '#3d2620')+ell(-5, -17.5, 5, 2.3, '#8a685a', -8))
    r.pic('blush', ell(-60, 0, 12.5, 9, '#ff7a5c', opacity=.4)+ell(60, 0, 12.5, 9, '#ff7a5c', opacity=.4))
    tuft = 'M-22 4C-22 -12 -14 -26 2 -30C0 -23 3 -18 8 -19C13 -25 22 -26 29 -23C23 -18 23 -6 22 4C8 0 -8 0 -22 4Z'
    r.pic('hair', soft(tuft, dark, 4)+soft(tuft, light, 4, transform='translate(-3 1)'))
    eye_set(r, 39, 0, 10.5, 13, ink, fur, dark)
    mouth_set(r, '#5b3326')
    brow_set(r, 39, '#6d4029')
    shirt, hem, shade = '#5fbf4a', '#fff4dc', '#41983a'
    limbs(r, fur, dark, light, '#e0ab80', shirt, hem, arm=16, leg=21)
    shirt_torso(r, shirt, shade, hem, '#ecd9b4', wide=5, flare=5)
    hexa = 'M'+'L'.join(f'{math.cos(math.radians(60*i+30))*15:.2f} {math.sin(math.radians(60*i+30))*15:.2f}' for i in range(6))+'Z'
    r.pic('emblem', soft(hexa, '#f2a31f', 8)+soft(hexa, '#ffc83d', 8, transform='translate(0 -2.5)')+line('M-8 -7L0 -11.5L8 -7', '#ffe9a8', 4))
    r.pic('tail-1', ell(0, 12, 15, 15, dark)+ell(-1, 10, 14, 14, fur))
    skeleton(r, neck=-88, ear=(66, -122), hair=(0, -138), shoulder=(43, -87), hip=(24, 2), tail=(46, -100, 0, 0)); slots(r)
    return r

# ---------------------------------------------------------------- the lion family
def father():
    r = Rig('father', OUT, scale=1.24)
    gold, light, dark = '#fbbb3c', '#ffd173', '#e6902a'; m0, m1, m2 = '#7d3517', '#a54c21', '#c9743d'; ink = '#40261f'
    def ring(count, valley, tip, turn):
        out = []
        for i in range(count):
            mid = math.radians((i+turn+.5)*360/count); low = max(0, -math.cos(mid)); out.append(((i+turn)*360/count, valley, tip+6*abs(math.sin(mid))+10*low, .58 if mid < math.pi else .42, .42))
        return out
    r.pic('mane', path(tufts(0, -80, ring(14, 92, 118, 0), .97), m0)+path(tufts(0, -80, ring(14, 86, 108, .5), .97), m1))
    lion_head(r, gold, '#ffcb5c', dark)
    quiff = 'M-42 8C-54 -16 -40 -44 -8 -48C4 -58 34 -58 46 -40C52 -30 50 -22 44 -16C50 -8 48 4 42 10C30 -4 14 -8 -2 -6C-18 -5 -32 0 -42 8Z'
    r.pic('hair', soft(quiff, m0)+soft(quiff, m1, transform='translate(-1 -4)')+line('M-30 -20C-22 -33 -6 -38 10 -37', m2, 5.5)+line('M-6 -16C8 -22 24 -22 34 -16', m0, 4))
    eye_set(r, 39, 0, 10, 12.5, ink, gold, dark); mouth_set(r, '#6d3526'); brow_set(r, 39, m0, 7)
    r.pic('extra', ''.join(f'<circle cx="{k*39}" cy="0" r="22" fill="none" stroke="#35507a" stroke-width="4.6"/>' for k in (-1, 1))+line('M-52 -9C-50 -13 -47 -15 -44 -16M26 -9C28 -13 31 -15 34 -16', '#ffffff', 3, opacity=.85)+line('M-17 -3Q0 -11 17 -3M-61 -3L-80 -10M61 -3L80 -10', '#35507a', 4.6))
    shirt, hem, shade = '#20bfae', '#fff4dc', '#128f83'
    limbs(r, gold, dark, light, '#f08a5c', shirt, hem, arm=16, leg=20); shirt_torso(r, shirt, shade, hem, '#ecd9b4', wide=4)
    tie = 'M-9 -34L9 -34L6 -22L13 22L0 36L-13 22L-6 -22Z'
    r.pic('emblem', soft(tie, '#d43b45', 3)+soft(tie, '#ff6a5f', 3, transform='translate(-2 -1)')+line('M-8 4L7 12M-9 16L3 23', '#ffb0a4', 3.6))
    lion_tail(r, gold, m0, m1); skeleton(r, shoulder=(43, -87)); slots(r)
    return r

def mother():
    r = Rig('mother', OUT, scale=1.17)
    gold, light, dark = '#ffcf63', '#ffe29a', '#f0a53c'; m0, m1, m2 = '#a5491f', '#cf6d31', '#ec9757'; ink = '#40261f'
    bob = 'M0 -172C62 -172 102 -134 104 -84C105 -56 110 -40 118 -26C104 -14 84 -10 64 -14L-64 -14C-84 -10 -104 -14 -118 -26C-110 -40 -105 -56 -104 -84C-102 -134 -62 -172 0 -172Z'
    r.pic('mane', soft(bob, m0, 4)+soft(bob, m1, 4, transform='translate(0 -5)')+line('M-101 -64C-101 -48 -104 -38 -108 -31M101 -64C101 -48 104 -38 108 -31', m0, 4))
    lion_head(r, gold, '#ffdc85', dark)
    fringe = 'M-58 26C-74 -2 -58 -36 -18 -42C16 -47 48 -38 58 -8C64 8 62 20 58 28C52 8 40 -8 22 -14C10 6 -26 16 -58 26Z'
    petals = ''.join(ell(-48+math.sin(a)*11, -26-math.cos(a)*11, 8, 8, '#fff') for a in [i*math.pi*2/5 for i in range(5)])
    r.pic('hair', soft(fringe, m0)+soft(fringe, m1, transform='translate(-1 -4)')+line('M-6 -31C10 -33 26 -28 36 -19', m2, 5)+petals+ell(-48, -26, 7, 7, '#ff77a4'))
    eye_set(r, 39, 0, 11, 14, ink, gold, dark, lash=True); mouth_set(r, '#8a3a3a'); brow_set(r, 39, m0, 4.4)
    shirt, hem, shade = '#9a6fe6', '#fff4dc', '#7449c0'
    limbs(r, gold, dark, light, '#f08a5c', shirt, hem, arm=13.5, leg=18); shirt_torso(r, shirt, shade, hem, '#ecd9b4', flare=10)
    heart = 'M0 16C-12 6 -19 -1 -19 -9C-19 -20 -4 -21 0 -10C4 -21 19 -20 19 -9C19 -1 12 6 0 16Z'
    r.pic('emblem', soft(heart, '#ffc0da', 3)); lion_tail(r, gold, m0, m1); skeleton(r, neck=-92); slots(r)
    return r

def baby():
    r = Rig('baby', OUT, scale=.72)
    gold, light, dark = '#ffd566', '#ffe6a3', '#f5ad40'; m0, m1, m2 = '#b85a26', '#dd7f3f', '#f2a768'; ink = '#40261f'
    lion_head(r, gold, '#ffe08a', dark)
    tuft = 'M-22 2C-26 -14 -16 -26 -4 -28C-10 -38 0 -50 14 -48C10 -42 14 -36 20 -38C24 -30 22 -24 18 -20C26 -16 26 -6 22 2C8 -4 -8 -4 -22 2Z'
    r.pic('hair', soft(tuft, m0)+soft(tuft, m1, transform='translate(-2 -2)')+line('M-12 -12C-8 -18 -2 -20 4 -20', m2, 4))
    eye_set(r, 39, 0, 12.5, 15.5, ink, gold, dark); mouth_set(r, '#6d3526', .85); brow_set(r, 38, m0, 4.4)
    r.pic('mouth-dummy', ell(0, 9, 17, 13, '#1d86b8')+ell(0, 7.5, 17, 12.5, '#5cc4ee')+'<circle cx="0" cy="15" r="8" fill="none" stroke="#ffd24a" stroke-width="4.4"/>'+ell(0, 6, 7.5, 6.5, '#fffdf8'))
    shirt, hem, shade = '#8fd9f2', '#fffdf8', '#5cb6d6'
    limbs(r, gold, dark, light, '#f08a5c', shirt, hem, arm=13.5, leg=17, up=34, low=30, thigh=22, shin=22)
    shirt_torso(r, shirt, shade, hem, '#d9ecf2', k=.9, ky=.74)
    bib = 'M-30 -30C-34 0 -22 20 0 20C22 20 34 0 30 -30Z'
    duck = soft('M-10 6C-14 -2 -6 -6 0 -4C-2 -14 12 -14 11 -5C11 4 6 9 -1 9C-5 9 -8 8 -10 6Z', '#ffc83d', 2)+soft('M11 -7L16 -5L11 -3Z', '#f0782a', 2)+ell(5, -8, 1.5, 1.7, ink)
    r.pic('emblem', path(bib, '#e2d8c4', transform='translate(0 3)')+path(bib, '#fffdf8')+g2(duck, 0, 2))
    lion_tail(r, gold, m0, m1)
    skeleton(r, up=34, low=30, thigh=22, shin=22, shoulder=(35, -62), hip=(20, 2), neck=-68, hips=-60); slots(r)
    next(x for x in r.slots if x['slot'] == 'emblem').update(y=-36)
    return r

def make():
    for name in NAMES: globals()[name]().save()
