"""the home screen: a hello of their own for each of the friends, and Qavo on the roof"""
from film import *
from daily import soles
HIP = reach(66, -22, 1)
CHEST = (*reach(4, -62, 1), 0)

# ---------------------------------------------------------------- hello! Pemko and Zuli have the Play button between them
c = Clip('hi-pemko', 2.8)
c(.18, 'quad-out', hips=(6, 9, 1), torso=5, head=7, R=(10, 36, 8), L=(8, -14), nod=.2, mouth='open')
c(.46, 'settle', hips=(-8, -2, -2), torso=-6, head=-9, R=(108, 32, 10), L=(22, -26, -8), nod=-.2, hr='open', brows='up')
c(.66, R=(116, -20, -16), head=-3, hips=(-5, 2, -1), torso=-3, eyes='happy'); c(.86, R=(106, 32, 10), head=-9, hips=(-8, -1, -2), torso=-5)
c(1.1, 'quad-in', R=(44, -26, 0), hips=(-8, 9, -1), torso=-4, head=-5, eyes='usual')                                     # let's play!
c(1.42, 'settle', R=(84, 8, 16), hips=(9, 0, 2), torso=7, head=(5,), look=.9, L=HIP, eyes='right')
c(1.85, R=(78, 16, 12), hips=(8, 2, 2), look=-.1, head=(10,), eyes='happy', mouth='laugh'); c(2.2, R=(82, 10, 14), hips=(8, 0, 2), head=(7,))
c.rest()

c = Clip('hi-zuli', 2.9, late=.8)
c(.18, 'quad-out', hips=(0, 18), squash=.05, both=(4, -34), nod=.5, head=(0, 0, 3), eyes='closed', mouth='open')
c.over(.24, root=(None, 0)); c.over(.42, 'quad-out', root=(None, -34)); c.over(.6, 'quad-in', root=(None, 0))
c(.34, 'quad-in', hips=(0, -2), squash=-.05, both=(84, 30, 0), nod=-.3, feet=(2, 0, 26), hl='open', hr='open', eyes='happy', mouth='laugh', brows='up')
c(.6, 'quad-in', squash=-.02, feet=(0, 0, 0), both=(100, 36, 12)); c(.7, 'quad-out', hips=(0, 12), squash=.05, both=(94, 44, 14), nod=.2); c(.86, hips=(0, 0), squash=0, nod=-.1)
for i in range(2): k = 1 if i % 2 else -1; c(.97+i*.22, both=(102, 14, -20), head=(k*6, 0, -1), hips=(k*4, -2, k)); c(1.08+i*.22, both=(98, 42, 18), hips=(k*4, 3, k))
c(1.44, 'quad-in', hips=(5, 8, 1), torso=4, L=(34, -36, 0), R=(30, -40, 0), head=(4, 0, 0))
c(1.74, 'settle', hips=(-7, 0, -2), torso=-6, L=(84, 10, 16), R=HIP, head=(-5, 0, 0), look=-.9, eyes='left', mouth='open', hr='usual')     # come and play!
c(2.1, L=(78, 18, 12), look=.1, head=(-11, 0, 0), eyes='happy', mouth='laugh', hips=(-6, 3, -1)); c(2.35, L=(82, 12, 14), head=(-8, 0, 0))
c.rest()

# slow and heavy, with the whole arm; then he pats his belly
PAT = (*reach(12, -34, 1), -12)
c = Clip('hi-korvo', 3.0, late=1.4)
c(.3, 'quad-out', hips=(-7, 11, -2), torso=-4, head=(-5,), L=(4, -30, 0), R=(8, -8), mouth='open')
c(.72, hips=(9, 0, 3), torso=6, head=(8,), L=(124, 14, 8), R=(18, -18), hl='open', brows='up', eyes='happy', fl=(0, 0, 0))
c(1.04, hips=(4, 4, 1), torso=2, head=(3,), L=(92, 22, -12)); c(1.36, hips=(9, 0, 3), torso=6, head=(9,), L=(122, 12, 8))
c(1.7, 'quad-in', hips=(0, 6, 0), torso=0, head=(2,), L=(50, 10, 0), R=(36, 0), hl='usual', mouth='laugh')
for i in range(3): c(1.92+i*.2, 'quad-in', L=PAT, R=PAT, hips=(0, 7), squash=.022, head=(-3+i*2, 0, 2)); c(2.02+i*.2, 'quad-out', L=(PAT[0]+12, PAT[1]-6, -4), R=(PAT[0]+12, PAT[1]-6, -4), hips=(0, 3), squash=0, head=(-3+i*2, 0, 0))
c.rest()

# ---------------------------------------------------------------- on the ridge of the roof, legs towards us; 0,0 is where she sits
SEAT = dict(hips=(0, 72, 0), torso=0, head=(0, 0, 0), look=0, nod=0, both=(26, -16, 0), more={'tail-1.x': 22})      # the tail beside her arm, not behind it
def legs(c, t, l=0, r=0, how=''):
    """swings them: 1 forwards and up, -1 back to the wall"""
    c.over(t, how, fl=(-42-l*5, 46-l*9, 8+l*9), fr=(42+r*5, 46-r*9, -8-r*9))
def on_roof(name, length, **k):
    c = Clip(name, length, after='roof', before='roof', **k); soles(c, 0); c.begin('roof', 0)
    return c

c = Clip('roof', 4.8, again=True, late=1.2, why='sits'); soles(c, 0)
c(0, **SEAT, tail=(0, 0, 0))
for t, l, r in ((0, 0, 0), (.55, 1, -.4), (1.1, -.4, 1), (1.65, 1, -.4), (2.2, -.3, .8), (2.8, .2, -.2), (3.5, 0, 0), (4.8, 0, 0)): legs(c, t, l, r)
for t, a, b, d in ((.7, -8, -16, -22), (1.5, 6, 16, 28), (2.3, -6, -10, -20), (3.1, 2, 4, 10), (3.5, 4, 18, 44), (3.9, 2, 0, -16), (4.8, 0, 0, 0)): c.over(t, tail=(a, b, d))
c(1.0, hips=(-2, 72, -1), torso=1, head=(-5, 0, 0), look=-.25, both=(28, -14, 0)); c(2.3, hips=(2, 72, 1), torso=-1, head=(4, 0, 0), look=.25)
c.key('eyes', 2.9, 'eyes-half'); c.key('eyes', 2.98, 'eyes-closed'); c.key('eyes', 3.5, 'eyes-half'); c.key('eyes', 3.58, 'usual')      # cats smile with their eyes
c(3.2, nod=.2, look=0, head=(1, 0, 1)); c(4.8, **SEAT)

# what flies there? Her eyes go with it, only the end of her tail gives her away
c = on_roof('roof-look', 3.4)
c(.22, 'quad-out', nod=.2, head=(2, 0, 2), ears=-6); c(.56, 'cubic-out', look=-1, nod=-.8, head=(-9, 0, -2), torso=-3, ears=7, eyes='up', mouth='talk-1', brows='up')
for i in range(6): c.over(.7+i*.18, tail=(0, 0, 26 if i % 2 else -18))
c(.95, head=(-7, 0, -2)); c(1.5, look=.1, nod=-1.1, head=(0, 0, -4), torso=0); c(2.05, look=1, nod=-.5, head=(9, 0, -1), torso=3, eyes='right', mouth='open'); c(2.3, head=(8, 0, 0))
c(2.62, look=0, nod=.2, head=(3, 0, 1), torso=0, eyes='happy', mouth='laugh', ears=0); c.over(2.5, tail=(0, 10, 20)); legs(c, 2.3); legs(c, 2.6, .8, .8); legs(c, 2.95, -.2, -.2)
c.end('roof', 0)

# hello from above: the paw beckons, then it lies on her heart
c = on_roof('roof-hi', 2.7)
c(.2, 'quad-out', hips=(-3, 74, -1), torso=-4, head=(-5, 0, 2), R=(16, 20, 0), nod=.2, mouth='open'); legs(c, .1); legs(c, .46, 1, 1)
c(.5, 'settle', hips=(3, 71, 1), torso=3, head=(8, 0, -2), R=(86, 46, 0), nod=-.2, hr='open', brows='up')
for i in range(2): c(.64+i*.28, R=(88, 40, 28), head=(10, 0, -1), eyes='happy'); c(.78+i*.28, R=(84, 52, -24), head=(6, 0, 0))
legs(c, .9, -.3, .8); legs(c, 1.4, .8, -.3); legs(c, 1.9, 0, .4)
c(1.22, 'quad-in', R=(50, 70, 0), head=(2, 0, 2), hr='usual'); c(1.5, 'settle', R=CHEST, torso=-2, head=(-8, 0, 0), look=-.2, nod=.1, mouth='laugh'); c(2.15, head=(-6, 0, 0), hips=(0, 72, 0))
c.end('roof', 0)

# licks her paw and washes behind the ear
LICK, EAR = (*reach(16, -112, -1), -6), (*reach(74, -166, -1), 8)
c = on_roof('roof-wash', 3.8)
c(.24, 'quad-out', R=(30, 40, 0), head=(-3, 0, 1), nod=.2); c.key('hand-r', .34, 'hand-cover'); c.key('arm-lower-r', .34, 'arm-lower-edge'); c.key('order', .34, 'hands-to-face')
c(.6, R=LICK, head=(7, 0, 3), nod=.5, eyes='closed', mouth='yum')
for i in range(3): c(.72+i*.26, head=(8, 0, 1), nod=.2, R=(LICK[0], LICK[1]-3, -2)); c(.85+i*.26, head=(7, 0, 4), nod=.5, R=LICK)
c(1.56, mouth='usual', head=(4, 0, 2))
for i in range(3): c(1.8+i*.4, R=EAR, head=(14, 0, 3), nod=.4, ears=-4); c(2.0+i*.4, R=(*reach(58, -124, -1), 0), head=(9, 0, 4), nod=.6, ears=3)
c(2.95, R=(40, 60, 0), head=(0, 0, 0), nod=0, ears=0, eyes='usual'); c.key('hand-r', 2.9, 'usual'); c.key('arm-lower-r', 2.9, 'usual'); c.key('order', 2.9, 'usual')
c(3.2, 'settle', head=(-4, 0, -1), eyes='happy', mouth='open'); c.end('roof', 0)

# ---------------------------------------------------------------- somebody else says hello: they look over and are glad
def hear(name, sits=False):
    c = on_roof(name, 2.6) if sits else Clip(name, 2.6)
    y = 72 if sits else 0
    c(.3, 'quad-out', hips=(2, y+2, 0), head=(2, 0, 1), nod=.15); c.key('eyes', .3, 'eyes-closed'); c.key('eyes', .4, 'eyes-left'); c(.62, hips=(-4, y, -1), torso=-2, head=(-8, 0, 0), look=-.9, nod=0, brows='up')
    c(1.3, head=(-6, 0, 0), hips=(-3, y+1, -1)); c(1.5, 'quad-out', head=(-7, 0, 3), nod=.5, eyes='happy'); c(1.7, head=(-8, 0, -1), nod=-.1); c(1.95, head=(-6, 0, 0), nod=.1)
    return c.end('roof', 0) if sits else c.rest()
hear('hear-left'); variant('hear-right', clip='hear-left', mirror=True)
hear('roof-hear-left', True)

# ---------------------------------------------------------------- while they wait
# Korvo smells the flowers in the window beside him
c = Clip('sniff', 4.0, late=1.3)
c(.35, hips=(4, 5, 1), torso=2, head=(4,), eyes='left', brows='up'); c(.9, hips=(-11, 4, -3), torso=-9, head=(-12, -3, 2), look=-.9, both=(12, -22), eyes='left', mouth='open')
for i in range(3): c(1.1+i*.22, 'quad-out', head=(-14, -5, 0), nod=-.3, squash=-.012, eyes='closed', mouth='usual'); c(1.22+i*.22, head=(-12, -4, 2), nod=0, squash=0)
c(2.1, hips=(-7, -2, -2), torso=-5, head=(-8, 0, -4), nod=-.7, squash=-.03, both=(18, -26), brows='up'); c(2.35, head=(-7, 0, -4))                # mmmh!
c(2.8, hips=(0, 6, 0), torso=0, head=(3, 0, 2), look=0, nod=.2, squash=.015, both=(8, -10), eyes='happy', mouth='open'); c(3.3, hips=(0, 2), head=(0, 0, 0), nod=0, squash=0)
c.rest()

# Zuli holds her dress, sways, and ends with a curtsy
HEM = (24, -16, 12)
c = Clip('sway-dress', 3.6)
c(.25, 'quad-out', hips=(0, 7), nod=.3, both=HEM, mouth='open')
for i in range(4): k = 1 if i % 2 else -1; c(.62+i*.4, hips=(k*10, -1, k*4), torso=-k*3, head=(k*7, 0, 0), look=k*.3, nod=0, L=(24+k*9, -16, 12), R=(24-k*9, -16, 12), **({'eyes': 'happy'} if i == 1 else {}))
c(2.15, hips=(0, -3, 0), torso=0, head=(0, 0, -2), look=0, both=(34, -10, 14)); c(2.5, hips=(0, 15), head=(7, 0, 5), nod=.8, both=(38, -8, 18), fr=(-6, 0, 0), eyes='closed'); c(2.72, hips=(0, 16), head=(8, 0, 5))
c(3.08, 'quad-out', hips=(0, -2), head=(-2, 0, -1), nod=-.2, both=(20, -14, 6), fr=(0, 0, 0), eyes='happy')
c.rest()
