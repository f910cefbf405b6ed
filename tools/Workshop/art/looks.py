"""further eyes and mouths for everyone, drawn with the same pens as the others"""
from kit import *
from palette import CAVE, TONGUE

def eyes(rig, ex, ey, rx, ry, ink, fur, lid, lash=False, rim=None):
    both = lambda f: f(-ex, -1)+f(ex, 1)
    def lashes(x, s, y=0):
        return line(f'M{x+s*rx*.78} {y-ry*.55}Q{x+s*rx*1.25} {y-ry*.75} {x+s*rx*1.5} {y-ry*1.15}M{x+s*rx*.98} {y-ry*.12}Q{x+s*rx*1.45} {y-ry*.18} {x+s*rx*1.78} {y-ry*.5}', ink, 2.6) if lash else ''
    def look(d):  # up and down
        def one(x, s):
            w = f'M{x-rx*1.2} 0C{x-rx*1.2} {-ry*1.45} {x+rx*1.2} {-ry*1.45} {x+rx*1.2} 0C{x+rx*1.2} {ry*1.45} {x-rx*1.2} {ry*1.45} {x-rx*1.2} 0Z'
            return (path(w, rim, stroke=rim, stroke_width=4.4) if rim else '')+inside(w, path(w, '#fff')+ell(x, d*ry*.36, rx*.98, ry*.98, ink)+ell(x-rx*.26, d*ry*.36-ry*.34, rx*.32, rx*.36, '#fff'), 'ab'[s > 0])+lashes(x, s)
        return both(one)
    rig.face('eyes-up', look(-1)); rig.face('eyes-down', look(1))
    def open_(x, s): return ell(x, 0, rx, ry, ink)+ell(x-rx*.28, -ry*.36, rx*.34, rx*.38, '#fff')+ell(x+rx*.32, ry*.42, rx*.16, rx*.16, '#fff', opacity=.55)+lashes(x, s)
    def shut(x, s): return line(f'M{x-rx*1.15} {ry*.22}Q{x} {-ry*1.05} {x+rx*1.15} {ry*.22}', ink, 5)
    rig.face('eyes-wink-l', shut(-ex, -1)+open_(ex, 1)); rig.face('eyes-wink-r', open_(-ex, -1)+shut(ex, 1))
    rig.face('eyes-tight', both(lambda x, s: line(f'M{x+s*rx*.95} {-ry*.62}L{x-s*rx*.75} {ry*.06}L{x+s*rx*.95} {ry*.66}', ink, 5)))
    def sleepy(x, s):  # heavy lids, a little lower on the outside
        eye = f'M{x-rx*1.0} {ry*.1}C{x-rx*.5} {-ry*.16} {x+rx*.5} {-ry*.16} {x+rx*1.0} {ry*.1}C{x+rx*.98} {ry*.72} {x+rx*.55} {ry} {x} {ry}C{x-rx*.55} {ry} {x-rx*.98} {ry*.72} {x-rx*1.0} {ry*.1}Z'
        return path(eye, ink)+ell(x-rx*.28, ry*.36, rx*.24, rx*.2, '#fff')+line(f'M{x-s*rx*1.16} {ry*.2}Q{x-s*rx*.2} {-ry*.42} {x+s*rx*1.22} {ry*.34}', ink, 3.8)
    rig.face('eyes-sleepy', both(sleepy))

def mouths(rig, ink, k=1.0, lip=True):
    stem = line(f'M0 -3V{3*k}', ink, 3.6)
    def cave(d, more): return inside(d, path(d, CAVE)+more, 'm')
    yawn = f'M0 1C{13*k} 1 {17*k} {9*k} {17*k} {20*k}C{17*k} {34*k} {10*k} {40*k} 0 {40*k}C{-10*k} {40*k} {-17*k} {34*k} {-17*k} {20*k}C{-17*k} {9*k} {-13*k} 1 0 1Z'
    rig.face('mouth-yawn', cave(yawn, ell(0, 38*k, 12*k, 11*k, TONGUE)))
    blow = f'M0 {3*k}C{5*k} {3*k} {6.5*k} {6*k} {6.5*k} {9*k}C{6.5*k} {12.5*k} {4*k} {15*k} 0 {15*k}C{-4*k} {15*k} {-6.5*k} {12.5*k} {-6.5*k} {9*k}C{-6.5*k} {6*k} {-5*k} {3*k} 0 {3*k}Z'
    rig.face('mouth-blow', path(blow, ink)+ell(0, 9.6*k, 3*k, 2.8*k, CAVE))
    rig.face('mouth-chew-1', stem+line(f'M{-12*k} {6*k}Q{-4*k} {11*k} {2*k} {7*k}T{13*k} {5*k}', ink, 3.8))
    rig.face('mouth-chew-2', stem+line(f'M{-12*k} {8*k}Q{-3*k} {3*k} {3*k} {9*k}T{13*k} {8*k}', ink, 3.8))
    # with pleasure: a smile that wanders, and a full cheek
    rig.face('mouth-munch-1', stem+line(f'M{-9*k} {4*k}Q{1*k} {13*k} {12*k} {5*k}M{9.5*k} {1.5*k}Q{14*k} {3*k} {13.5*k} {8*k}', ink, 3.8))
    rig.face('mouth-munch-2', stem+line(f'M{-7*k} {7*k}Q{2*k} {11*k} {9*k} {5.5*k}', ink, 3.8))
    w, h = 15*k, 8*k
    smile = line(f'M{-w} {2.5*k}C{-w*.85} {h*1.25} {-w*.2} {h*1.35} 0 {3*k}C{w*.2} {h*1.35} {w*.85} {h*1.25} {w} {2.5*k}', ink, 3.8)
    lick = f'M{1*k} {7*k}C{3*k} {9*k} {11*k} {8*k} {13.5*k} {4.5*k}C{17*k} {8*k} {17*k} {17*k} {10.5*k} {17.5*k}C{4*k} {18*k} {0*k} {12*k} {1*k} {7*k}Z'
    rig.face('mouth-yum', stem+path(lick, '#e25c63')+path(lick, TONGUE, transform='translate(0 -1.6)')+smile)
    grit = f'M{-17*k} {4*k}C{-9*k} {1*k} {9*k} {1*k} {17*k} {4*k}C{19*k} {9*k} {15*k} {15*k} {9*k} {15*k}L{-9*k} {15*k}C{-15*k} {15*k} {-19*k} {9*k} {-17*k} {4*k}Z'
    rig.face('mouth-grit', path(grit, '#fff', stroke=ink, stroke_width=3.4, stroke_linejoin='round')+line(f'M{-6*k} {3*k}V{14*k}M{6*k} {3*k}V{14*k}M{-15*k} {9*k}H{15*k}', '#d9c7bd', 2.2))
