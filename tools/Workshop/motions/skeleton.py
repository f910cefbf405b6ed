"""skeleton.json: what all characters have in common for their motions"""
import json
import things, toys
from kit import SKELETONS

BONES = [  # places for things; those on the ground stay there when the character jumps
    dict(name='ground', x=0, y=0),
    dict(name='thing-back', parent='ground', x=0, y=0), dict(name='ride', parent='ground', x=0, y=0), dict(name='thing-mid', parent='ground', x=0, y=0),
    *[dict(name=f'thing-{i}', parent='ground', x=0, y=0) for i in (1, 2, 3, 4)],
    dict(name='held-l', parent='hand-l', x=0, y=16, upright=True), dict(name='held-r', parent='hand-r', x=0, y=16, upright=True),
    dict(name='lips', parent='face', x=0, y=28), dict(name='hat', parent='head', x=0, y=-140), dict(name='hat-top', parent='hat', x=0, y=-40)]
SLOTS = [dict(slot=b['name'], bone=b['name']) for b in BONES if b['name'] != 'ground']
SLOTS += [dict(slot='mark', bone='prop'), dict(slot='over-l', bone='held-l'), dict(slot='over-r', bone='held-r'), dict(slot='lips-over', bone='lips')]  # over: before the hands, not behind them

LEGS = ['leg-lower-r', 'foot-r', 'leg-upper-r', 'leg-lower-l', 'foot-l', 'leg-upper-l']
LEGL = LEGS[3:]+LEGS[:3]
HEAD = ['mane', 'ear-l', 'ear-r', 'head', 'blush', 'muzzle', 'eyes', 'mouth', 'brows', 'extra', 'hair', 'hat-top', 'hat', 'lips']
BEHIND = ['thing-back', 'tail-1', 'tail-2', 'tail-3', 'ride']
BODY = ['torso', 'emblem']; PROP = ['prop', 'mark']
FRONT = ['lips-over', 'thing-1', 'thing-2', 'thing-3', 'thing-4']
def upper(s): return [f'arm-upper-{s}']
def fore(s): return [f'arm-lower-{s}', f'held-{s}', f'hand-{s}', f'over-{s}']
ORDERS = {
    'hands-front': BEHIND+LEGS+BODY+PROP+upper('r')+upper('l')+HEAD+['thing-mid']+fore('r')+fore('l')+FRONT,
    'hands-to-face': BEHIND+LEGS+BODY+PROP+HEAD+['thing-mid']+upper('r')+fore('r')+upper('l')+fore('l')+FRONT,                   # or the forearm looks torn off
    'arms-behind': BEHIND+upper('r')+fore('r')+upper('l')+fore('l')+LEGS+BODY+PROP+HEAD+['thing-mid']+FRONT,           # on the back, or stretched up behind the head
    'holding': BEHIND+LEGS+BODY+upper('r')+['arm-lower-r', 'held-r']+upper('l')+['arm-lower-l', 'held-l']+PROP+HEAD+['thing-mid', 'hand-r', 'over-r', 'hand-l', 'over-l']+FRONT,
    'hiding': BEHIND+LEGS+BODY+upper('r')+upper('l')+HEAD+['arm-lower-r', 'held-r', 'arm-lower-l', 'held-l']+PROP+['thing-mid', 'hand-r', 'over-r', 'hand-l', 'over-l']+FRONT,  # the thing is before the face
    'side': BEHIND+upper('r')+fore('r')+LEGS+BODY+PROP+upper('l')+fore('l')+HEAD+['thing-mid']+FRONT,                  # seen from the side: far arm behind the body
    'side-front': BEHIND+upper('r')+fore('r')+LEGS+BODY+PROP+upper('l')+HEAD+['thing-mid']+fore('l')+FRONT,            # the same with the near hand before everything
    'side-left': BEHIND+upper('l')+fore('l')+LEGL+BODY+PROP+upper('r')+fore('r')+HEAD+['thing-mid']+FRONT,             # both of them for the way to the left
    'side-front-left': BEHIND+upper('l')+fore('l')+LEGL+BODY+PROP+upper('r')+HEAD+['thing-mid']+fore('r')+FRONT,
}

VIEWS = {
    'look': {'face': [15, 0], 'ear-l': [5, 0], 'ear-r': [-9, 0], 'hair': [6, 0], 'hat': [6, 0], 'hat-top': [-2, 0]},   # the head alone turns
    'nod': {'face': [0, 9], 'ear-l': [0, -5], 'ear-r': [0, -5], 'hair': [0, 5], 'hat': [0, 5]},                        # 1 looks down, -1 up
}

def follow(tip, turned, moved, limit, stiff=260, damp=14): return dict(tip=tip, turned=turned, moved=moved, limit=limit, stiff=stiff, damp=damp)
LIFE = {
    'breathe': {'seconds': 2.4, 'tracks': {'torso.sy': .015, 'torso.sx': .006, 'arm-upper-l.r': 1.2, 'arm-upper-r.r': -1.2, 'head.y': -.6, 'tail-2.r': 6, 'tail-3.r': 9}},
    'blink': {'every': [3, 5], 'steps': [['eyes-half', .04], ['eyes-closed', .08], ['eyes-half', .04]], 'open': ['eyes-open', 'eyes-wide', 'eyes-left', 'eyes-right', 'eyes-up', 'eyes-down']},
    'talk': {'rate': 10, 'mouths': ['mouth-talk-1', 'mouth-talk-3', 'mouth-talk-2', 'mouth-open']},
    'follow': {
        'ear-l': follow([-14, -20], .04, .04, 18), 'ear-r': follow([14, -20], .04, .04, 18),
        'hair': follow([12, -40], .03, .02, 9, 190, 13),
        'tail-1': follow([0, 36], .06, .05, 30, 110, 8), 'tail-2': follow([0, 34], .05, .04, 30, 80, 7), 'tail-3': follow([0, 40], .05, .04, 34, 60, 6)},
    'own': {
        'zuli': {'ear-l': dict(tip=[-34, -46], turned=.09, moved=.07, limit=34, stiff=120, damp=7), 'ear-r': dict(tip=[40, -66], turned=.1, moved=.075, limit=38, stiff=95, damp=6), 'tail-1': dict(limit=10)},
        'qavo': {'ear-l': dict(limit=10), 'ear-r': dict(limit=10)},
        'korvo': {'tail-1': dict(limit=8)}}}

# the body for which clips are made: height of the hips, face over the shoulders, half the shadow's width and height
USUAL = {'hips': 84, 'face': 75, 'shadow': [86, 8]}

# what a character wears all the time when the game says so
SKINS = {'cap': {'hat': 'cap', 'hat-top': 'propeller'}, **{name: {'extra': 'mask-'+name} for name in ('cow', 'duck', 'pig')}}

def make():
    pictures = things.make(SKELETONS+'/common/props')
    J = lambda v: json.dumps(v, ensure_ascii=False)
    rows = lambda items: '[\n  '+',\n  '.join(J(i) for i in items)+'\n ]'
    lines = lambda d: '{\n  '+',\n  '.join(f'{J(k)}: {J(v)}' for k, v in d.items())+'\n }'
    life = '{\n  '+',\n  '.join(f'{J(k)}: '+(J(v) if k not in ('follow', 'own') else '{\n   '+',\n   '.join(f'{J(a)}: {J(b)}' for a, b in v.items())+'\n  }') for k, v in LIFE.items())+'\n }'
    parts = dict(usual=J(USUAL), bones=rows(BONES), slots=rows(SLOTS), orders=lines(ORDERS), views=lines(VIEWS), skins=lines(SKINS), life=life, pictures=lines(pictures))
    open(SKELETONS+'/common/skeleton.json', 'w').write('{\n '+',\n '.join(f'{J(k)}: {v}' for k, v in parts.items())+'\n}\n')
