"""speaking with the whole body: what hands, eyes and feet say with a word. Speech is written as lines in talk.py"""
from film import *
HIP = reach(66, -22, 1)
BELLY = (*reach(20, -34, 1), -14)

# a gesture: the pose that it reaches with its word, and how it lives on while it is held; with a number of seconds first: what it repeats.
# Made for the right hand and to the right; '<' before its name turns it round. step: how far the feet go out (left, right)
G = {
 'you':   (dict(R=(40, 44, 24), hr='open', L=(12, -16), hips=(5, 4, 2), torso=(2, 0, 2), head=(7, 0, 2), nod=.1), dict(R=(30, 56, 18), head=(2, 0, 2), hips=(2, 6, 1))),
 'me':    (dict(R=(*reach(4, -62, 1), 0), L=(14, -20), hips=(4, -2, 1), torso=(2, 0, -4), head=(7, 0, -3), nod=-.4), dict(head=(2, 0, -1), hips=(1, 2, 0), nod=-.1)),
 'we':    (dict(both=(*reach(10, -58, 1), -6), hips=(0, -2), torso=(0, 0, -3), head=(-5, 0, -2), nod=-.2), dict(both=(26, 60, 14), head=(5, 0, 0), hips=(0, 3))),
 'there': (dict(R=(74, 10, 14), hr='open', L=(16, -26), hips=(14, 5, 4), torso=6, head=(6, 0, -1), turn=.4, look=.9, eyes='right', brows='up', step=(0, 12)), dict(R=(80, 2, 10), head=(9, 0, 0), turn=.2, look=-.2, eyes='usual', hips=(12, 3, 3))),
 'high':  (dict(R=(108, 10, 10), hr='open', L=HIP, hips=(12, -3, 4), torso=4, head=(4, 0, -4), turn=.4, look=.9, nod=-.9, eyes='right', brows='up', step=(0, 10)), dict(R=(100, 20, 12), head=(9, 0, -1), turn=.2, look=-.1, nod=-.1, eyes='usual', hips=(10, 2, 3))),
 'low':   (dict(R=(44, 18, 24), hr='open', L=(*reach(-34, -20, 1, 'l'), 0), hips=(12, 22, 5), torso=9, head=(9, 2, 4), turn=.4, look=.9, nod=.6, eyes='right', brows='up', step=(-6, 16)), dict(R=(36, 28, 26), head=(13, 2, 4), turn=.2, look=0, nod=.1, eyes='happy', hips=(11, 25, 5))),
 'big':   (dict(both=(74, 34, 16), hl='open', hr='open', hips=(0, -5), torso=(0, 0, -5), head=(-4, 0, -4), nod=-.4, brows='up', step=(-8, 8)), dict(both=(66, 42, 12), head=(5, 0, -1), hips=(0, 3), nod=-.1)),
 'love':  (dict(L=(*reach(-8, -62, 1, 'l'), -10), R=(*reach(12, -72, 1), -10), hips=(4, 4, 3), torso=-3, head=(10, 0, 4), nod=.2, eyes='happy'), dict(head=(-8, 0, 4), hips=(-7, 3, -3), torso=3)),
 'hug':   (dict(L=(*reach(34, -62, 1, 'l'), -16), R=(*reach(-34, -76, 1), -16), hips=(-8, 5, -5), torso=5, head=(-12, 0, 4), nod=.2, eyes='happy', brows='up'), dict(hips=(8, 5, 5), torso=-5, head=(12, 0, 4))),
 'ask':   (dict(both=(24, 52, 24), hl='open', hr='open', hips=(0, 7), torso=(0, 0, 3), head=(12, 0, 4), brows='up'), dict(both=(28, 44, 20), head=(7, 0, 2), hips=(0, 2))),
 'think': (dict(R=(12, 126, 8), hr='point', L=(4, -74, 0), hips=(-7, 1, -2), torso=-3, head=(-10, 0, -1), look=-.7, nod=-.7, eyes='up', brows='sad'), dict(head=(-6, 0, 0), look=-.2, R=(12, 118, 14))),
 'listen': (dict(R=(*reach(108, -140, -1), 24), hr='open', L=(8, -30), hips=(8, 9, 4), torso=6, head=(5, 3, 4), look=-.4, nod=-.1, eyes='left', brows='up', step=(0, 10)), dict(R=(*reach(110, -144, -1), 16), head=(8, 3, 5), hips=(10, 13, 5))),
 'joy':   (dict(both=(58, 94, -4), hips=(0, -5), torso=(0, 0, -3), head=(0, 0, -4), nod=-.5, eyes='happy', brows='up', squash=-.03), (.24, dict(both=(40, 80, -4), hips=(0, 11), head=(5, 0, 2), nod=.3, squash=.03), dict(both=(58, 94, -4), hips=(0, -4), head=(-5, 0, -4), nod=-.5, squash=-.03))),
 'proud': (dict(both=HIP, hips=(0, -5), torso=(0, 0, -5), head=(-5, 0, -5), nod=-.7, brows='up', step=(-8, 8)), dict(hips=(6, 0, 3), torso=-3, head=(7, 0, -3), nod=-.2)),
 'up':    (dict(R=(116, 16, 2), hr='point', L=HIP, hips=(-9, -4, -3), torso=-6, head=(-9, 0, -3), nod=-1, eyes='up', brows='up'), dict(R=(108, 26, 2), head=(-3, 0, 0), nod=-.1, eyes='usual', hips=(-7, 1, -3))),
 'tummy': (dict(R=(*reach(14, -40, 1), -10), L=(16, -24), hips=(5, 2, 2), torso=3, head=(8, 0, 1), nod=.2, eyes='happy'), dict(R=(*reach(-6, -34, 1), -10), head=(2, 0, 1), hips=(1, 5, 0))),
 'hat':   (dict(both=(98, 52, -18), hl='open', hr='open', hips=(0, -4), head=(-7, 0, -2), nod=-.3, brows='up'), dict(both=(112, 30, -8), head=(8, 0, -2), hips=(4, 2, 1))),
 'strong': (dict(both=(74, 68, -20), hips=(0, 5), torso=(0, 0, -2), head=(6, 0, -1), nod=-.1, brows='up', step=(-10, 10)), dict(both=(66, 74, -14), hips=(0, 8), head=(-5, 0, 0))),
 'secret': (dict(R=(*reach(56, -124, -1), 14), face='r', L=(20, -60), hips=(-10, 12, -3), torso=-9, head=(-11, 0, 4), look=-.4, brows='up'), dict(head=(-7, 0, 3), hips=(-8, 9, -3))),
 'wave':  (dict(R=(106, 42, 12), hr='open', L=(20, -24), hips=(-8, -2, -2), torso=-5, head=(-8, 0, -1), brows='up'), (.21, dict(R=(115, 2, -15), head=(-4, 0, -1), hips=(-5, 2, -1)), dict(R=(106, 42, 12), head=(-9, 0, -1), hips=(-8, -1, -2)))),
 'come':  (dict(both=(76, 36, 0), hl='open', hr='open', hips=(0, -4), torso=(0, 0, -3), head=(-6, 0, -3), nod=-.3, brows='up'), (.25, dict(both=(34, 98, -10), hips=(0, 8), head=(2, 0, 2), nod=.2), dict(both=(76, 36, 0), hips=(0, -3), head=(6, 0, -3), nod=-.3))),
 'ears':  (dict(both=(112, 4, -6), hl='open', hr='open', hips=(0, -4), head=(7, 0, -2), eyes='happy', brows='up'), (.27, dict(both=(106, 12, 30), head=(-9, 0, 0), hips=(-8, 5, -4), ears=-14), dict(both=(114, 2, -22), head=(9, 0, -2), hips=(8, -3, 4), ears=18))),
 'far':   (dict(R=(94, 4, 0), hr='point', L=HIP, hips=(14, -2, 4), torso=8, head=(6, 0, -2), turn=.4, look=1, nod=-.3, eyes='right', brows='up', step=(0, 14)), dict(R=(100, -2, 0), hips=(17, 2, 5), head=(9, 0, 0))),
 'sniff': (dict(both=(16, 66, 10), hl='open', hr='open', hips=(0, -4), torso=(-3, 0, -4), head=(-9, 0, -5), nod=-1, eyes='closed', brows='up'), dict(both=(20, 88, 0), head=(4, 0, -5), hips=(2, -5, 1), nod=-1.1)),
 'night': (dict(R=(*reach(90, -120, -1), -8), face='r', L=(*reach(10, -64, 1, 'l'), 0), hips=(-6, 6, -3), torso=4, head=(17, 4, 4), eyes='closed', nod=.3), dict(head=(20, 4, 6), hips=(-6, 9, -3))),
 'look':  (dict(both=(8, -14), hips=(8, 2, 3), torso=3, head=(8, 0, -1), turn=.4, look=.9, eyes='right', brows='up'), dict(head=(11, 0, 1), hips=(9, 4, 3))),
 'branches': (dict(both=(82, 14, -14), hl='open', hr='open', hips=(-9, -4, -5), torso=6, head=(-8, 0, -3), nod=-.3, eyes='happy', brows='up', step=(-8, 8)), dict(hips=(9, 0, 5), torso=-6, head=(8, 0, 0), L=(70, 20, -10), R=(94, 8, -18))),
 'curtsy': (dict(both=(44, -26, 20), hips=(0, 17), torso=2, head=(12, 0, 5), nod=.7, eyes='closed', step=(-4, 10)), dict(hips=(0, 1), head=(6, 0, 0), nod=0, eyes='usual', both=(34, -20, 16))),
 # things played with the hands
 'sway':  (dict(both=(24, 98, -10), hips=(10, 4, 6), torso=-6, head=(9, 0, 0), eyes='happy', brows='up'), (.36, dict(hips=(-11, 4, -6), torso=6, head=(-9, 0, 0), both=(34, 92, -10)), dict(hips=(11, 4, 6), torso=-6, head=(9, 0, 0), both=(24, 98, -10)))),
 'climb': (dict(L=(122, 2, 0), R=(84, 56, 0), hips=(-5, -4, -3), torso=4, head=(6, 0, -2), nod=-.8, eyes='up', brows='up'), (.24, dict(R=(122, 2, 0), L=(84, 56, 0), hips=(5, -4, 3), torso=-4, head=(-6, 0, -2), fl=(None, -18, 10), fr=(None, 0, 0)), dict(L=(122, 2, 0), R=(84, 56, 0), hips=(-5, -4, -3), torso=4, head=(6, 0, -2), fr=(None, -18, -10), fl=(None, 0, 0)))),
 'dig':   (dict(L=(*reach(-6, -30, 1, 'l'), 0), R=(*reach(40, -52, 1), 0), hips=(8, 14, 4), torso=12, head=(4, 0, 4), nod=.7, eyes='down'), (.3, dict(L=(*reach(-50, -76, 1, 'l'), 0), R=(*reach(-6, -84, 1), 0), hips=(-9, -3, -4), torso=-10, head=(-6, 0, 0), nod=-.1, eyes='usual'), dict(L=(*reach(0, -26, 1, 'l'), 0), R=(*reach(44, -48, 1), 0), hips=(9, 17, 4), torso=13, head=(4, 0, 4), nod=.7))),
 'ride':  (dict(both=(*reach(24, -58, 1), -10), hips=(0, 10), head=(4, 0, 2), eyes='happy', brows='up', step=(-10, 10)), (.17, dict(both=(*reach(28, -66, 1), -4), hips=(0, -4), head=(-4, 0, -2), nod=-.3), dict(both=(*reach(22, -50, 1), -14), hips=(0, 13), head=(4, 0, 3), nod=.2))),
 'stir':  (dict(L=(*reach(-34, -44, 1, 'l'), -10), R=(*reach(20, -56, 1), 0), hips=(4, 6, 2), torso=3, head=(6, 0, 3), nod=.4, eyes='happy'), (.16, dict(R=(*reach(-2, -44, 1), 0), hips=(-3, 8, -2)), dict(R=(*reach(22, -38, 1), 0), hips=(4, 8, 2)), dict(R=(*reach(12, -60, 1), 0), hips=(2, 5, 1)))),
 'sprinkle': (dict(R=(102, 40, 30), L=HIP, hips=(-6, -4, -2), torso=-5, head=(-6, 0, -2), nod=-.5, eyes='up', brows='up'), (.12, dict(R=(98, 48, 6)), dict(R=(104, 40, 40)))),
 'count': (dict(R=(38, 90, 0), hr='point', L=HIP, hips=(-5, 0, -2), torso=-3, head=(-7, 0, -1), nod=-.2, brows='up'), (.2, dict(R=(34, 64, 8), head=(0, 0, 3), nod=.5, hips=(-2, 7)), dict(R=(40, 92, 0), head=(-6, 0, -1), nod=-.2, hips=(-5, 0)))),
 'belly': (dict(both=BELLY, hips=(0, 9), torso=(0, 0, -2), head=(7, 0, 1), nod=-.2, eyes='happy', brows='up', step=(-8, 8)), (.09, dict(hips=(2, 2), head=(9, 0, -2), nod=-.4), dict(hips=(1, 10), head=(6, 0, 2), nod=0), dict(hips=(-3, 2), head=(0, 0, -2), nod=-.4), dict(hips=(-1, 10), head=(3, 0, 2), nod=0))),
}
SWAP = {'L': 'R', 'R': 'L', 'hl': 'hr', 'hr': 'hl', 'fl': 'fr', 'fr': 'fl'}
def turned(p):
    """the same with the left hand and to the left"""
    o = {}
    for k, v in p.items():
        if k in ('look', 'turn'): v = -v
        elif k == 'eyes': v = {'left': 'right', 'right': 'left'}.get(v, v)
        elif k == 'face': v = {'l': 'r', 'r': 'l'}.get(v, v)
        elif k == 'step': v = (-v[1], -v[0])
        elif k == 'hips': v = (-v[0], v[1], *(-x for x in v[2:]))
        elif k in ('torso', 'head'): v = (-v[0], *[-x if i == 0 else x for i, x in enumerate(v[1:])]) if isinstance(v, tuple) else -v
        o[SWAP.get(k, k)] = v
    return o

def steps(c, t0, t1, to):
    """feet go to new places, each lifted on its way"""
    for f, x in zip(('foot-l', 'foot-r'), to):
        if abs(x-c.value.get(f+'.x', 0)) < 3: continue
        c.over(t0, more={f+'.y': 0}); c.over((t0+t1)/2, 'quad-out', more={f+'.y': -9}); c.over(t1, 'quad-in', more={f+'.y': 0})
        c.over(t0, more={f+'.x': c.value.get(f+'.x', 0)}); c.over(t1, more={f+'.x': x})

def gesture(c, t, name, until):
    """strikes its pose with the word at t and lives on in it"""
    pose, life = G[name.lstrip('<')]; side = turned if name[0] == '<' else dict
    usual = dict(look=0, nod=0, turn=0, squash=0, eyes='usual', brows='usual', hl='usual', hr='usual', torso=(0, 0, 0), step=(0, 0), face='')
    full = side({**usual, **pose}); feet, face = full.pop('step'), full.pop('face')
    if not isinstance(full['torso'], tuple): full['torso'] = (full['torso'], 0, 0)
    begin = max(c.last+.04, t-.2)                                # first a little the other way; the eyes are there before the hand
    c.key('eyes', begin, 'usual' if full['eyes'] == 'usual' else 'eyes-'+full['eyes']); del full['eyes']
    now = [c.value.get('hips.'+p, 0) for p in 'xyr']; to = (*full['hips'], 0)[:3]
    c(begin, 'quad-out', hips=(now[0]-(to[0]-now[0])*.12, min(now[1]+7, 26), now[2]-(to[2]-now[2])*.12), nod=.35)
    for s in 'lr':
        to = full.get(s.upper(), full.get('both')); fore = c.value.get(f'arm-lower-{s}.r', 0)*(1 if s == 'l' else -1)
        if to and abs(to[1]-fore) > 130: c.over(begin+.05, **{s.upper(): (26, 10)})      # an arm that was folded to the body opens first
        near = s in face
        if near: del full['h'+s]
        if near or c.at('arm-lower-'+s, begin) != 'usual': c.key('arm-lower-'+s, begin+.08, 'arm-lower-edge' if near else 'usual')
        if near: c.key('hand-'+s, begin+.08, 'hand-cover')
    steps(c, begin, t+.06, feet)
    again = isinstance(life, tuple)
    reached = begin+max(.22, (t-begin)*1.2) if again else begin+max(.3, (t-begin)/.44)     # a settling pose is there at less than half of its way
    if reached > until+.04 and not again: reached = max(t+.04, until)                      # the next word is near
    c(reached, 'settle' if reached > t+.1 and not again else 'quad-out', at=(begin+t)/2, **full)
    if again:
        beat, *poses = life; n = 0
        while reached+beat*(n+1) < until: c(reached+beat*(n+1), **side(poses[n % len(poses)])); n += 1
    elif until-reached > .3: c(min(until-.1, reached+.75), at=min(until-.1, reached+.3), **side(life))
    return c

def accent(c, t, nod=.3, deep=5):
    """a word that weighs: head and hips give a little on top of whatever they do"""
    for track, much in (('nod', nod), ('hips.y', deep)):
        keys = c.tracks.get(track)
        if not keys: continue
        values = [(u, c.at(track, u)) for u in (t-.1, t, t+.24)]
        for k in keys: k[1] = round(k[1]+much*max(0, 1-abs(k[0]-t)/(.1 if k[0] < t else .24)), 3)
        for (u, v), part in zip(values, (0, 1, 0)):
            keys[:] = [k for k in keys if abs(k[0]-u) > .01]; keys.append([round(u, 3), round(v+much*part, 3), 'quad-out' if part else ''])
        keys.sort(key=lambda k: k[0])
    return c

def chuckle(c, t, n=3, deep=5):
    """shakes with laughter from t on"""
    for i in range(n): c.over(t+i*.15, 'quad-out', hips=(None, -1), nod=-.4); c.over(t+.075+i*.15, 'quad-in', hips=(None, deep), nod=.1)
    c.key('eyes', t, 'eyes-happy'); c.key('mouth', t, 'mouth-laugh'); return c

def home(c, smile='happy'):
    """hands sink, feet go back, and he smiles at the child"""
    t = max(c.last+.02, c.length-.46); c.last = t-.02
    if smile: c.key('eyes', t, 'eyes-'+smile); c.key('mouth', t, 'mouth-open')
    steps(c, t, c.length-.08, (0, 0))
    for s in 'lr':
        if c.at('arm-lower-'+s, t) != 'usual': c.key('arm-lower-'+s, t+.1, 'usual'); c.key('hand-'+s, t+.1, 'usual')
    return c.rest()

def speech(name, length, *words, accents=(), talk=None, smile='happy', **info):
    """words: (second at which it sounds, gesture); accents: more words that weigh; talk: when the mouth moves without a recording"""
    c = Clip(name, length, **info)
    if words[0][0] > .34: c(.14, 'quad-out', hips=(0, -5, 0), head=(3, 0, -3), nod=-.35, both=(12, 8), brows='up', at=.02)     # the voice is there at once, and so is he
    for i, (t, word) in enumerate(words):
        until = words[i+1][0]-.2 if i+1 < len(words) else length-.44
        word(c, t, until) if callable(word) else gesture(c, t, word, until)
    home(c, smile)
    for t in accents: accent(c, t)
    for a, b in talk or [(.05, length-.6)]: c.talk(a, b)
    return c
