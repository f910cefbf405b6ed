"""what he plays with the child between the activities: jumping, peekaboo, a balloon, bubbles, hiding.
He stands close to us there, so much that we see him from the waist up; face and hands carry the show"""
from film import *
from gestures import *
PAWS = (*reach(22, -70, 1), 50)          # a kangaroo's
FISTS = (*reach(34, -58, 1), -6)

# ---------------------------------------------------------------- "how about we both jump together?"
def jump_up(c, t, until):
    """a small jump to show what he means"""
    c(t-.1, 'quad-in', hips=(0, 20, 0), both=(14, -50, 0), torso=(0, 0, 0), head=(0, 0, 4), nod=.5, squash=.05, hl='usual', hr='usual', look=0)
    c.over(t-.04, root=(None, 0)); c.over(t+.13, 'quad-out', root=(None, -44)); c.over(t+.3, 'quad-in', root=(None, 0))
    c(t+.08, 'quad-out', hips=(0, -4), both=(108, 20, 0), head=(0, 0, -4), nod=-.4, squash=-.06, feet=(4, 0, 22), eyes='happy', mouth='laugh', brows='up')
    c(t+.3, 'quad-in', feet=(0, 0, 0), both=(80, 34, 0), squash=0); c(t+.4, 'quad-out', hips=(0, 17), squash=.05, nod=.3, both=(50, 50, 0)); c(t+.56, hips=(0, 2), squash=0, nod=0)
def offer(c, t, until):
    """hands open beside the face, where we see them"""
    c(max(c.last+.04, t-.18), 'quad-out', hips=(0, 8, 0), both=(20, 70, 0), nod=.3, head=(0, 0, 2)); c(t+.22, 'settle', both=(58, 72, 14), hl='open', hr='open', hips=(4, -4, 2), torso=(2, 0, -3), head=(12, 0, -1), nod=-.2, eyes='usual', mouth='open', brows='up', squash=0, at=t-.06)
    c(min(until, t+.75), both=(50, 80, 10), hips=(0, 3, 0), head=(5, 0, 1), nod=0)
speech('invite-jump', 2.5, (.25, offer), (1.0, jump_up), (1.75, offer), accents=(.65,), talk=[(.05, 1.8)])

c = Clip('lets-jump', 1.5, late=.8, before='kangaroo-in')
c(.24, 'quad-out', hips=(0, 17), torso=(0, 0, 2), both=FISTS, nod=.5, head=(0, 0, 4), mouth='open', brows='up', squash=.04)
c(.44, 'cubic-out', hips=(0, -6), torso=(-3, 0, -4), R=(122, 8, 0), L=HIP, nod=-.6, head=(-10, -3, -5), eyes='happy', mouth='laugh', squash=-.06)      # jump!
c.over(.36, root=(None, 0)); c.over(.5, 'quad-out', root=(None, -26)); c.over(.64, 'quad-in', root=(None, 0))
c(.7, 'quad-out', hips=(0, 10), R=(104, 28, 0), squash=.04, nod=-.1); c(.92, hips=(-3, -1, -1), R=(114, 14, 0), squash=0, head=(-9, -2, -3)); c(1.12, R=(108, 20, 0), head=(-6, -1, 0), hips=(0, 3, 0))
c.rest().talk(.05, .9)

# ---------------------------------------------------------------- kangaroo: three springs a pass; the game carries him from side to side
H = 1.767/3
c = Clip('kangaroo-loop', 1.767, loop=True, after='kangaroo-in', before='kangaroo-out', late=.6)
c.key('mouth', 0, 'mouth-laugh'); c.key('brows', 0, 'brows-up')
for i in range(3):
    t, k = i*H, (1, -1, 1)[i]
    c.over(t+.02, root=(None, 0)); c.over(t+.22, 'quad-out', root=(None, -96)); c.over(t+.42, 'quad-in', root=(None, 0))
    c.over(t, hips=(0, 22, 0), squash=.07, both=PAWS, nod=.4, feet=(2, 0, 0), head=(0, 0, 4), ears=-10); c.over(t+.1, 'quad-out', hips=(0, -4), squash=-.09, feet=(0, 4, 30), nod=-.5, head=(0, 0, -4))
    c.over(t+.24, squash=0, feet=(10, -22, 34), both=(PAWS[0]+9, PAWS[1]-6, 20), head=(k*9, 0, -2), torso=k*4, look=k*.5, ears=12); c.over(t+.42, feet=(2, 0, 0), hips=(0, 0), squash=-.05, both=(PAWS[0]+4, PAWS[1]-2, 66), torso=0)
    c.over(t+.5, 'quad-out', hips=(0, 24), squash=.09, nod=.5, head=(0, 0, 5))
    c.event(round(t+.42, 3), 'Play_Audio'); c.key('eyes', t+.14, 'eyes-happy' if i != 1 else 'usual')
c.event(0, 'Hop')
c = Clip('kangaroo-in', .8, before='kangaroo-loop', late=.7)     # up go the paws, one after the other, and down he goes
c(.16, 'quad-out', hips=(-3, 6, -1), R=(36, 60, 0), head=(5, 0, 1), nod=.2, mouth='open', brows='up'); c(.34, hips=(3, 3, 1), R=PAWS, L=(36, 60, 0), head=(-6, 0, -1), nod=-.2, mouth='laugh')
c(.54, 'quad-out', hips=(0, -5, 0), both=PAWS, head=(0, 0, -4), nod=-.4, eyes='happy'); c.end('kangaroo-loop', 0)
c = Clip('kangaroo-out', 1.6, after='kangaroo-loop', late=.7)    # the last one is the biggest, and there he stands
c.begin('kangaroo-loop', 0); c.over(.06, root=(None, 0)); c.over(.28, 'quad-out', root=(None, -110)); c.over(.5, 'quad-in', root=(None, 0))
c(.14, 'quad-out', hips=(0, -4), squash=-.09, nod=-.5, head=(0, 0, -4), feet=(0, 4, 30), both=(70, 60, 0)); c(.3, squash=0, both=(118, 14, 0), hl='open', hr='open', eyes='happy', feet=(22, -16, 34)); c(.5, 'quad-in', feet=(8, 0, 0), both=(104, 20, 0))
c(.6, 'quad-out', hips=(0, 22), squash=.08, nod=.4, head=(0, 0, 4), both=(74, 30, 8)); c(.84, 'settle', hips=(0, -4), squash=-.02, nod=-.3, head=(0, 0, -3), both=(92, 26, 8))
c(1.1, hips=(4, 1, 1), head=(7, 0, -1), squash=0, both=(86, 32, 6)); c.rest()

# ---------------------------------------------------------------- peekaboo: "peek-a" from .2, "boo!" at .62
COVER = (128, 76, -14)
c = Clip('peekaboo', 2.0, late=.5)
for h in 'lr': c.key('hand-'+h, .1, 'hand-cover'); c.key('arm-lower-'+h, .1, 'arm-lower-edge')
c.key('order', .1, 'hands-to-face')
c(.2, hips=(0, 8), both=COVER, head=(0, 0, 5), nod=.3, eyes='closed', mouth='open', brows='up', at=.08)
c(.34, hips=(-5, 10, -2), head=(-8, 0, 5), both=(130, 74, -14)); c(.47, hips=(5, 12, 2), head=(8, 0, 6)); c(.55, 'quad-in', hips=(0, 18, 0), head=(0, 0, 8), both=(125, 82, -14), nod=.5, squash=.05)
for h in 'lr': c.key('hand-'+h, .61, 'hand-open'); c.key('arm-lower-'+h, .61, 'usual')
c.key('order', .61, 'usual')
c(.78, 'settle', hips=(0, -7), torso=(0, 0, -3), head=(0, 0, -6), nod=-.5, both=(92, 34, 6), squash=-.07, eyes='wide', mouth='laugh', ears=9, more={'head.sx': 1.04, 'head.sy': 1.04}, at=.6)
c(.98, hips=(0, 4), squash=.02, both=(82, 44, 4), ears=0, head=(0, 0, -1), nod=-.1, more={'head.sx': 1, 'head.sy': 1}); c(1.12, hips=(5, -1, 2), head=(9, 0, -3), squash=0, eyes='happy')
chuckle(c, 1.1, 3, 7); c.last = 1.12; c(1.54, hips=(-5, 2, -2), head=(-8, 0, -2), both=(88, 36, 6)); c.rest().talk(.2, 1.05)

# ---------------------------------------------------------------- the red balloon; he stands at the left edge, so the free hand stays near the face
HOLD, FINGER = (78, 46, 0), (20, 116, 0)
def balloon(c, t1):
    """from behind his back it comes, sways over the hand until t1, then it is off"""
    c(.14, 'quad-out', hips=(-5, 8, -2), torso=(-4, 0, 0), head=(-6, 0, 2), look=.5, R=(-16, -30, 0), eyes='right', mouth='open', brows='up'); c.key('held-r', .2, 'balloon'); c.key('held-r', t1, 'usual')
    c.over(.2, more={'held-r.sx': .1, 'held-r.sy': .1}); c.over(.7, 'settle', more={'held-r.sx': 1, 'held-r.sy': 1})
    for i in range(int((t1-.2)/.6)+1): c.over(min(.2+i*.6, t1), more={'held-r.r': 8 if i % 2 else -1})
    c(.5, 'settle', hips=(3, -4, 1), torso=(2, 0, -3), R=HOLD, hr='hold', head=(-4, 0, -3), look=0, eyes='happy', L=(10, -14), mouth='laugh')
def count(c, t):
    """one, two, three: deeper and deeper. The voice says them at .36, 1.5 and 2.9, and .5 later it flies"""
    for i, u in enumerate((.36, 1.5, 2.88)):
        k = (-1, 1, 0)[i]
        c(t+u-.34, 'quad-out', hips=(k*3, -1, k), L=FINGER, hl='point', R=HOLD, head=(-4-k*3, 0, -2), nod=-.1, look=0, eyes='usual', brows='up', mouth='open', torso=(0, 0, 0))
        c(t+u-.1, 'quad-out', hips=(k*4, -6-i, k*2), L=(32, 122, 0), R=(HOLD[0]+6+i*2, HOLD[1]-2, 0), head=(-5-k*4, 0, -4), nod=-.4); c(t+u+.1, 'quad-in', hips=(k*2, 9+i*5, 0), L=(26, 88, 0), R=(HOLD[0]-12, HOLD[1]+10, 0), head=(-3+k*3, 0, 4), nod=.5, squash=.015+i*.02)
        if i < 2: c(t+u+.34, hips=(0, 3, 0), L=FINGER, squash=0, nod=.1, head=(-3+k*2, 0, 0)); c(t+u+.6, look=.5, nod=-.6, eyes='up', head=(-2, 0, -2), R=HOLD)
def let_go(c, t, t2):
    """up it goes; he looks after it, waves and laughs"""
    c.key('thing-1', t, 'balloon'); c.key('thing-1', t+1.3, 'usual')
    for dt, x, y, r in ((0, 127, -180, 0), (.3, 132, -222, 8), (.7, 112, -336, -8), (1.3, 140, -640, 10)): c.over(t+dt, 'quad-in' if dt == .3 else 'linear' if dt else '', more={'thing-1.x': x, 'thing-1.y': y, 'thing-1.r': r})
    c(t-.08, hips=(0, 22), L=(20, 20, 0), hl='usual'); c(t+.24, 'settle', hips=(4, -8, 2), torso=(-5, 0, -4), R=(118, 8, 0), hr='open', L=(30, 100, 10), hl='open', nod=-1.1, head=(-6, 0, -5), look=.6, eyes='up', mouth='laugh', brows='up', squash=-.05, at=t)
    c(t+.44, squash=0, hips=(4, 0, 1))
    for i in range(3): c(t+.58+i*.36, R=(118, -8, -12), head=(-6, 0, -4)); c(t+.76+i*.36, R=(110, 30, 10), head=(-10, 0, -4))
    c(t2-.2, 'quad-out', nod=.1, look=0, head=(3, 0, 0), hips=(0, 6, 0), torso=(0, 0, 0), R=(56, 50, 6), L=(30, 10, 6), eyes='happy'); chuckle(c, t2-.14, 3, 8); c.last = t2+.3

c = Clip('balloon-release', 10.2, why='')
balloon(c, 8.0); c(.9, hips=(-4, 2, -1), torso=(0, 0, 0), head=(-7, 0, 0), eyes='usual', L=(24, 96, 14), hl='open')
c(1.12, 'quad-in', hips=(0, 13, 0), head=(0, 0, 3), nod=.4, L=(14, 110, 0), R=(66, 58, 0)); c(1.36, 'settle', hips=(2, -6, 1), head=(-4, 0, -4), nod=-.4, L=(56, 92, 10), R=(86, 42, 0), eyes='happy', mouth='laugh'); c(1.75, hips=(0, 3, 0), L=(30, 70, 10), nod=0, head=(-2, 0, 0), R=HOLD)
c(2.15, hips=(3, 2, 1), L=(10, -16, 0), hl='usual', eyes='usual', head=(2, 0, 0), mouth='open'); c(2.6, 'cubic-out', nod=-.9, look=.8, eyes='up', head=(-3, 0, -3), hips=(3, 0, 1), R=(84, 42, 0), L=(*reach(30, -78, 1, 'l'), 0), hl='point')      # this balloon
c(3.0, nod=-.3, look=.2, eyes='usual', head=(-2, 0, -1)); c(3.14, hips=(0, 9, 0), L=(16, 20, 0)); c(3.4, 'settle', L=(60, 88, 0), hl='open', hips=(-3, -6, -1), torso=(-2, 0, -3), head=(-6, 0, -4), nod=-.5, eyes='wide')      # go!
c(3.7, 'quad-in', L=(26, 96, 0), hl='point', hips=(-2, 7, 0), torso=(0, 0, 0), head=(-2, 0, 2), nod=.2, eyes='usual'); c(3.95, L=FINGER, hips=(-2, -2, -1), head=(-5, 0, -2), nod=-.1)     # on the count of three
count(c, 4.6); let_go(c, 8.0, 9.5); c.rest(keep=('held-r', 'thing-1'))
c.event(.4, 'Intro/Lets have some fun').event(2.1, 'Intro/Release this balloon on the count of three').event(4.6, 'Intro/15 One two three').event(8.5, 'Intro/Hahaha2')
c.talk(.4, 1.75).talk(2.15, 4.2).talk(4.85, 5.3).talk(6.0, 6.4).talk(7.4, 7.9)

c = Clip('balloon-release-laugh', 6.8, why='')
balloon(c, 4.6); chuckle(c, .62, 3, 8); c.last = 1.0; c(1.1, eyes='usual', mouth='open', head=(0, 0, 0), nod=0, torso=(0, 0, 0), hips=(0, 2, 0))
count(c, 1.2); let_go(c, 4.6, 6.1); c.rest(keep=('held-r', 'thing-1'))
c.event(1.2, 'Intro/15 One two three').event(5.1, 'Intro/Hahaha2').talk(1.45, 1.9).talk(2.6, 3.0).talk(4.0, 4.5)

# ---------------------------------------------------------------- looks about: what is that up there?
c = Clip('wonder', 3.0, late=1.1)
c(.2, 'quad-out', hips=(4, 6, 1), head=(4, 0, 2), both=(6, -16), eyes='closed')
c(.56, 'cubic-out', hips=(-9, -2, -3), torso=-5, head=(-12, 0, -4), turn=-.3, look=-.8, nod=-.9, L=HIP, R=(12, 126, 6), hr='point', eyes='up', mouth='o', brows='up', fr=(0, 0, 8))
c(1.1, head=(-8, 0, -3), look=-.5, hips=(-7, 1, -2)); c(1.3, nod=.3, look=0, turn=0, head=(0, 0, 2), eyes='closed', hips=(0, 7, 0), torso=0, fr=(0, 0, 0))
c(1.62, 'cubic-out', hips=(9, -2, 3), torso=5, head=(12, 0, -4), turn=.3, look=.8, nod=-.9, R=(34, 112, 6), eyes='up', mouth='talk-3', fl=(0, 0, -8))
c(2.15, head=(8, 0, -3), look=.6, hips=(7, 1, 2)); c(2.42, 'settle', hips=(0, -2, 0), torso=0, turn=0, look=0, nod=-.1, head=(-5, 0, -1), R=(34, 50, 20), hr='open', L=(20, 10, 6), eyes='happy', mouth='open', fl=(0, 0, 0))
c.rest()

# ---------------------------------------------------------------- a soap bubble comes along, over his head and back, and pop!
c = Clip('pop-bubble', 6.0)
c.key('thing-1', .05, 'bubble')
path = [(0, 250, -120, .5), (.7, 206, -200, .9), (1.4, 150, -320, 1), (2.1, 30, -440, 1), (2.7, -110, -400, 1), (3.3, -176, -270, 1), (3.75, -140, -380, 1), (4.15, -20, -446, 1), (4.55, 112, -366, 1), (4.88, 122, -272, 1.06)]
for t, x, y, k in path: c.over(t, more={'thing-1.x': x, 'thing-1.y': y, 'thing-1.sx': k, 'thing-1.sy': k})
c.key('thing-1', 4.88, 'pop'); c.key('thing-1', 5.06, 'usual'); c.over(4.89, 'hold', more={'thing-1.sx': .7, 'thing-1.sy': .7}); c.over(5.06, 'quad-out', more={'thing-1.sx': 1.4, 'thing-1.sy': 1.4})
c(.3, hips=(2, 3, 1), head=(4, 0, 0), look=.9, eyes='right', brows='up'); c(.55, 'quad-out', hips=(0, 9, 0), head=(0, 0, 4), nod=.3, both=(10, -30)); c(.82, 'settle', hips=(6, -6, 2), torso=(3, 0, -4), head=(6, 0, -5), turn=.3, look=.9, nod=-.5, both=(40, 78, 10), hl='open', hr='open', mouth='o', eyes='wide', squash=-.04)      # wow!
c(1.05, squash=0, hips=(6, 1, 2)); c(1.5, head=(6, 0, -4), look=.7, nod=-.9, eyes='up', mouth='open', both=(28, 64, 10)); c(2.1, hips=(0, -3, 0), torso=(0, 0, -4), head=(0, 0, -7), turn=0, look=0, nod=-1.2, both=(20, 44, 10), feet=(0, -1, 8))
c(2.7, hips=(-8, 0, -3), torso=(-4, 0, 0), head=(-10, 0, -4), turn=-.3, look=-.8, nod=-.8, hl='usual', hr='usual', feet=(0, 0, 0)); c(3.1, head=(-10, 0, 0), look=-1.1, nod=-.2, eyes='left', hips=(-10, 8, -3), L=(40, 50, 0), hl='point')
c(3.3, 'quad-in', L=(92, 12, 0), hips=(-14, 2, -5), torso=(-8, 0, 0), head=(-12, 0, 0)); c(3.5, 'settle', L=(40, 40, 0), hips=(-4, 2, -1), torso=(0, 0, 0), head=(-4, 0, -3), eyes='up', mouth='o', nod=-.6)     # missed
c(4.1, hl='usual', L=(14, -20, 0), turn=0, look=0, nod=-1.1, head=(0, 0, -5), hips=(0, 0, 0), mouth='laugh'); c(4.45, turn=.2, look=.7, nod=-.7, head=(5, 0, -2), hips=(-5, 10, -1), R=(30, 66, 0), hr='point'); c(4.68, 'quad-out', hips=(-8, 15, -2), torso=(-5, 0, 0), R=(36, 96, 0), squash=.03)
c(4.88, 'quad-in', hips=(7, -6, 3), torso=(5, 0, -4), R=(100, 36, 0), nod=-.5, squash=-.04); c.event(4.88, 'Pop')
c(5.0, 'quad-out', head=(-5, -2, -4), eyes='wide', mouth='o', R=(78, 56, 0), turn=0); c(5.3, 'settle', squash=0, hips=(0, -3, 0), torso=(0, 0, 0), both=(64, 46, 0), look=0, nod=-.2, head=(5, 0, -2), eyes='happy', mouth='laugh', hl='open', hr='open'); c(5.52, hips=(0, 6, 0), both=(54, 54, 0), nod=.1)
c.rest(keep=('thing-1',))

c = Clip('look-bubbles', 2.6, late=.9)
c(.2, 'quad-out', hips=(0, 11), head=(0, 0, 4), nod=.4, both=(16, -40), mouth='open')
c(.44, 'settle', hips=(8, -5, 3), torso=(4, 0, -3), head=(6, 0, -5), turn=.3, look=.9, nod=-.7, R=(98, 36, 0), hr='open', eyes='up', brows='up', mouth='laugh', L=HIP, squash=-.04)
c(.66, hips=(8, 3, 3), squash=0, R=(88, 46, 0)); c(1.1, hips=(2, 1, 0), turn=0, look=.1, nod=-1, head=(-4, 0, -4), R=(84, 48, 0)); c(1.5, turn=.3, look=.9, nod=-.4, head=(9, 0, -2), hips=(9, 0, 3), R=(96, 30, 0), eyes='right')
c(1.74, 'quad-in', both=(30, 80, 0), turn=0, look=0, nod=.2, hips=(0, 10, 0), torso=(0, 0, 0), head=(0, 0, 2), hl='usual', hr='usual', eyes='happy'); c(1.94, 'quad-out', both=(60, 92, -4), hips=(0, -4), nod=-.4, head=(-4, 0, -3)); c(2.08, 'quad-in', both=(46, 82, 0), hips=(0, 6), nod=.1)
c.rest()

# ---------------------------------------------------------------- found! out of the box he comes: "ta dah!" at .5, "here I am!" at .9; then the lid closes over him
c = Clip('found', 3.2, late=.6, why='sinks into the box')
c(0, both=(30, 120, 0), squash=.1, hips=(0, 20), eyes='tight', mouth='open', brows='up', at=0, nod=.5, head=(0, 0, 6))
c(.3, 'quad-out', both=(60, 90, 0), squash=-.02, hips=(0, 4)); c(.56, 'settle', both=(118, 10, 0), squash=-.08, hips=(0, -8), torso=(0, 0, -4), nod=-.6, head=(0, 0, -6), hl='open', hr='open', mouth='laugh', eyes='wide', at=.3)
c(.76, squash=.03, hips=(0, 6), both=(104, 22, 0), nod=-.1, head=(0, 0, 0)); c(.9, squash=0, hips=(0, 1), eyes='happy')
c(1.14, 'settle', both=(70, 40, 16), hips=(6, -4, 2), torso=(4, 0, -3), head=(9, 0, -4), nod=-.3); c(1.45, hips=(3, 5, 1), both=(62, 48, 12), head=(5, 0, 0), nod=0, eyes='usual')
for i in range(3):
    k, t = (1 if i % 2 else -1), 1.55+i*.36
    c(t+.18, 'quad-out', hips=(k*10, -3, k*4), torso=(k*5, 0, 0), head=(k*9, 0, -3), both=(116-k*8, 10+k*10, 0), eyes='happy', hr='open'); c(t+.36, 'quad-in', hips=(k*3, 9, 0), torso=(0, 0, 0), head=(k*2, 0, 2), both=(98, 30, 0))
c(2.86, R=(106, 40, 8), L=(30, 60, 0), hips=(0, -2, 0), head=(-8, 0, -2)); c(3.0, R=(114, 4, -10)); c(3.2, 'quad-in', both=(30, 118, 0), hips=(0, 20), squash=.06, head=(0, 0, 5), nod=.5, eyes='happy', mouth='open')
