"""cards, panels, ribbons, balloons, gifts, book, logo"""
from buttons import *
def rrect(x, y, w, h, r, c, **k): return f'<rect x="{n(x)}" y="{n(y)}" width="{n(w)}" height="{n(h)}" rx="{n(r)}" fill="{c}"{attrs(k)}/>'
BORDERS = {}  # left, top, right, bottom of pictures that stretch
def nine(name, body, box, border): save(name, body, box); BORDERS[name] = border

# cards: 0,0,120,120 with 6 of edge below
def card(face, edge, rim=None, s=120, r=26):
    o = rrect(-1, 5, s+2, s+6, r+1, BARK, opacity=.13)+rrect(0, 6, s, s, r, edge)+rrect(0, 0, s, s, r, rim or face)
    return o+(rrect(7, 7, s-14, s-14, r-7, face) if rim else '')
for name, a in dict(card=(MILK, SAND), **{'card-picked': (MILK, C['sun'][2], C['sun'][0]), 'card-right': ('#e7ffd5', C['leaf'][2], C['leaf'][0]), 'card-wrong': ('#fff1ee', C['berry'][2], C['berry'][0]), 'card-target': ('#fff4dc', '#e0bd82', '#f4d9a6')}).items():
    nine(name, card(*a), (-1, 0, 121, 131), [32, 32, 32, 42])
# the big board the games are played on: the same frame as the little board the characters carry
o = rrect(0, 10, 200, 190, 40, BARK, opacity=.13)+rrect(0, 8, 200, 186, 40, '#cf7417')+rrect(0, 0, 200, 186, 40, '#ffb347')+rrect(4, 3, 192, 60, 36, '#ffc670')+rrect(4, 7, 192, 175, 36, '#ffb347')
for name, ground in {'board': '#ffefcf', 'board-white': MILK}.items():
    nine(name, o+rrect(14, 14, 172, 158, 28, '#e3c795')+rrect(14, 18, 172, 154, 28, ground), (0, 0, 200, 201), [54, 54, 54, 62])
# the board stands on posts; a tuft of grass with a flower grows in front of each. 0,0 = where they stand
def post(h, c, d): return ell(0, 1, 50, 8, '#2e4f7d', opacity=.14)+rrect(-17, -h, 34, h+3, 8, d)+rrect(-17, -h, 27, h+2, 8, c)
save('board-foot', post(76, '#f29a36', '#cf7417'), (-52, -78, 52, 10)); save('board-post', post(204, '#c98a52', '#a86c39'), (-52, -206, 52, 10))
def blade(x, h, lean, w, c): return soft(f'M{x} 4C{x-w*1.7} {-h*.3} {x+lean*.4-w*.6} {-h*.75} {x+lean} {-h}C{x+lean*.9+w*.3} {-h*.6} {x+w*1.5} {-h*.3} {x} 4Z', c, 2)
def blossom(x, y, r, c): return ''.join(circle(x+r*math.cos(a*math.tau/5-1.57), y+r*math.sin(a*math.tau/5-1.57), r*.76, c) for a in range(5))+circle(x, y, r*.66, '#ffc83d')
for k, (petal, way) in enumerate(((MILK, -1), (C['candy'][1], 1))):
    o = ''.join(blade(way*x, h, way*lean, 5, '#5ea84a') for x, h, lean in ((38, 19, 9), (22, 30, 4), (-22, 22, -6), (4, 17, 2)))
    o += line(f'M{way*31} 1C{way*31} -14 {way*34} -26 {way*37} -36', '#5ea84a', 3.5)+blossom(way*37, -40, 8.6, petal)
    save(f'board-tuft-{k+1}', o+''.join(blade(way*x, h, way*lean, 5, '#7cc35f') for x, h, lean in ((45, 13, 8), (14, 23, 3), (-12, 16, -4), (-31, 13, -8), (28, 14, 4))), (-60, -60, 60, 6))
# what a board may show instead of its plain inside: a meadow so pale that every card, piece and line stands out on it.
# "lane" lies between two columns of cards, "view" fills the frame. Cards and small pictures lie on the view, so nothing grows there that would peep out from behind them.
def pale_meadow(w, h, clouds, trees, flowers, rim, lawn, r=0):
    puff = 'M-70 0C-92 0 -94 -32 -68 -34C-66 -62 -28 -70 -14 -48C0 -72 46 -66 46 -34C78 -38 84 0 58 0Z'
    crown = 'M-30 -46C-52 -50 -52 -84 -28 -88C-24 -116 24 -116 28 -88C52 -84 52 -50 30 -46Z'
    wave = lambda y, up: f'M0 {y+up}C{w*.16} {y-up} {w*.34} {y-up*1.2} {w*.52} {y}C{w*.7} {y+up*1.2} {w*.86} {y+up*.6} {w} {y-up}L{w} {h}L0 {h}Z'
    o = rrect(0, 0, w, h, 0, '#dff2fa')+''.join(g(soft(puff, '#f7fcfe', 6), f'translate({x} {y}) scale({k})') for x, y, k in clouds)+path(wave(rim, 20), '#e3f3d0')
    o += ''.join(g(rrect(-6, -50, 12, 56, 3, '#dcdcb9')+soft(crown, '#d0eab9', 4), f'translate({x} {y}) scale({k})') for x, y, k in trees)+path(wave(lawn, 14), '#d3ebbb')
    o += ''.join(blossom(x, y, 7, ('#f6fbef', '#f7dfe2')[i % 2]).replace('#ffc83d', '#fbe9b4') for i, (x, y) in enumerate(flowers))
    return inside(rr(0, 0, w, h, r), o) if r else o
save('board-lane', pale_meadow(440, 460, ((160, 118, .86), (290, 186, .66), (66, 216, .5), (402, 120, .6)), ((128, 306, .8), (318, 326, 1), (40, 322, .7)), ((112, 412), (176, 432), (262, 410), (330, 430)), 302, 374), (0, 0, 440, 460))
save('board-view', pale_meadow(744, 469, ((130, 92, .9), (330, 66, .6), (560, 104, .8), (690, 60, .5)), (), (), 226, 276, 28), (0, 0, 744, 469))
# a clothes peg, 0,0 = the upper edge of what hangs on it
save('peg', rrect(-9, -38, 18, 54, 6, C['berry'][2])+rrect(-9, -38, 13.5, 53, 6, C['berry'][0])+line('M-4.5 -31L-4.5 -20', C['berry'][1], 3.5)+rrect(-11, -8, 22, 7, 3.5, '#fff4dc'), (-12, -40, 12, 18))
# popup panel and calm panel for parents
nine('panel', rrect(0, 10, 160, 154, 40, BARK, opacity=.13)+rrect(0, 8, 160, 150, 40, SAND)+rrect(0, 0, 160, 150, 40, MILK), (0, 0, 160, 165), [50, 50, 50, 62])
nine('panel-calm', rrect(0, 3, 100, 98, 24, '#2f4858', opacity=.1)+rrect(0, 0, 100, 98, 24, '#d5e3ea')+rrect(1.5, 1.5, 97, 95, 22.5, '#ffffff'), (0, 0, 100, 102), [32, 32, 32, 36])
nine('tab-on', rrect(0, 0, 90, 60, 22, '#3d8fb5'), (0, 0, 90, 60), [28, 28, 28, 28])
nine('tab-off', rrect(0, 0, 90, 60, 22, '#dbe9f0'), (0, 0, 90, 60), [28, 28, 28, 28])
# header ribbon, stretches in the middle only
def mix(a, b, t): return '#'+''.join(f'{round(int(a[i:i+2], 16)*(1-t)+int(b[i:i+2], 16)*t):02x}' for i in (1, 3, 5))
def ribbon(col):
    b, l, d = C[col]; b = mix(b, d, .35); dd = mix(d, BARK, .35)
    tail = lambda k: soft(f'M{k*76} 17L{k*127} 17L{k*112} 42L{k*127} 67L{k*76} 67Z', mix(b, d, .7), 5)
    fold = lambda k: soft(f'M{k*98} 56L{k*78} 57L{k*78} 68Z', dd, 3)
    return tail(-1)+tail(1)+fold(-1)+fold(1)+rrect(-102, 3, 204, 58, 13, d)+rrect(-102, 0, 204, 56, 13, b)+rrect(-91, 7, 40, 6, 3, l)
for col in C: nine('ribbon-'+col, ribbon(col), (-132, 0, 132, 74), [92, 0, 62, 0])
# strip of check marks
nine('strip', rrect(0, 4, 100, 52, 28, SAND)+rrect(0, 0, 100, 52, 26, MILK), (0, 0, 100, 57), [30, 0, 30, 0])
save('check-off', circle(0, 2, 18, '#dcc79d')+circle(0, 0, 18, '#f3e4c4')+circle(0, 2, 14, '#eddab3'), (-22, -22, 22, 23))
save('check-on', circle(0, 2.5, 20, C['leaf'][2])+circle(0, 0, 20, C['leaf'][0])+line('M-8.5 2.5L-2.5 8.5L9.5 -4', C['leaf'][2], 6.4)+line('M-8.5 .5L-2.5 6.5L9.5 -6', MILK, 6.4)+line('M-13 -6C-12 -9 -9 -12 -6 -13', C['leaf'][1], 3), (-22, -22, 22, 24))
# progress bar
nine('progress-track', rrect(0, 0, 100, 36, 18, '#dcc79d')+rrect(0, 3, 100, 33, 16.5, '#f3e4c4'), (0, 0, 100, 36), [20, 0, 20, 0])
nine('progress-fill', rrect(0, 0, 60, 26, 13, C['leaf'][2])+rrect(0, 0, 60, 22, 11, C['leaf'][0])+rrect(11, 4.5, 38, 4.5, 2.25, C['leaf'][1]), (0, 0, 60, 26), [22, 0, 22, 0])
# speech bubble and its tail; the tail overlaps the bubble by 8
nine('bubble', rrect(0, 5, 120, 100, 38, SAND)+rrect(0, 0, 120, 100, 38, MILK), (0, 0, 120, 106), [46, 46, 46, 50])
save('bubble-tail', path('M-17 4C-16 14 -20 26 -30 37C-10 34 8 22 15 4Z', SAND)+path('M-16 -12C-14 6 -18 20 -29 32C-8 29 14 14 18 -12Z', MILK), (-32, -12, 20, 38))
# toggle switch
for on in (0, 1):
    c, d = ('#63b867', '#4a9a50') if on else ('#c3d3db', '#a5bac5')
    track = rrect(0, 0, 92, 52, 26, d)+rrect(0, 3, 92, 49, 24.5, c)
    knob = circle(0, 2.5, 20.5, '#d9d5cb')+circle(0, 0, 20.5, '#ffffff')
    save('toggle-'+('on' if on else 'off'), track+g(knob, f'translate({66 if on else 26} 26)'), (0, 0, 92, 52)); save('toggle-track-'+('on' if on else 'off'), track, (0, 0, 92, 52))
save('toggle-knob', knob, (-21, -21, 21, 24))

# hint hand: a soft white glove, 0,0 is the finger tip
def hand(edge='#6b5a86', d='#c9b9d8', b='#ffffff', rim=None):
    finger = 'M-10 10C-10 -5 12 -5 12 10L12 56L-10 56Z'
    fist = 'M-10 46C8 38 18 38 30 42C44 44 52 52 52 66C52 86 44 104 28 106L0 106C-18 106 -24 92 -30 78C-36 66 -34 56 -26 56C-18 56 -14 62 -10 68Z'
    cuff = rrect(-14, 100, 52, 24, 11, C['sky'][2])+rrect(-14, 100, 52, 19, 9.5, C['sky'][0])
    shape = finger+fist
    o = rrect(-24, 90, 72, 44, 20, rim)+soft(finger, rim, 21)+soft(fist, rim, 21) if rim else ''
    o += rrect(-18, 96, 60, 32, 14, edge)+soft(finger, edge, 9)+soft(fist, edge, 9)
    o += soft(finger, d, 2)+soft(fist, d, 2)+soft(finger, b, 1, transform='translate(-2 -1)')+soft(fist, b, 1, transform='translate(-1 -4)')
    o += line('M13 44L13 62M27 45L27 62M40 50L40 63', d, 4)
    return g(o+cuff, 'rotate(-24)')
save('hint-hand', hand(), (-22, -14, 112, 132))
save('hint-ring', f'<circle cx="0" cy="0" r="30" fill="none" stroke="{MILK}" stroke-width="8"/>', (-36, -36, 36, 36))

# balloons, the string hangs from the knot
BAL = dict(red=('#f4483f', '#ff9c8e', '#cc2c35'), orange=('#ff9130', '#ffc48a', '#de6f12'), yellow=('#ffd02e', '#fff0a8', '#efa417'), green=('#55bb45', '#a9e694', '#38923a'),
  turquoise=('#22c4b8', '#93ebe2', '#129387'), blue=('#2f8fe8', '#92caff', '#1b6cc0'), purple=('#9460e2', '#cbadfa', '#6f3fbd'), pink=('#ff7db2', '#ffc0da', '#e0558c'))
for k, (b, l, d) in BAL.items():
    body = 'M0 -112C36 -112 54 -86 52 -58C50 -30 24 -4 0 -4C-24 -4 -50 -30 -52 -58C-54 -86 -36 -112 0 -112Z'
    o = line('M0 8C10 24 -10 36 0 54C8 68 -4 78 0 90', '#8f7a66', 2.6)+soft('M0 -4L-7 7L7 7Z', d, 4)
    save('balloon-'+k, o+shaded(body, b, d, -5, -5)+line('M-34 -74C-32 -87 -25 -95 -15 -99', l, 9)+ell(-36, -59, 4.5, 5.5, l), (-55, -114, 55, 92))
# star, sparkle, confetti
def starpic(b, l, d): return soft(star_d(30, .54), d, 16, transform='translate(0 5)')+soft(star_d(30, .54), b, 16)+line('M-19 -8C-13 -9 -10 -11 -7 -17', l, 6)
save('star', starpic('#ffcf3f', '#fff0a8', '#f0981f')); save('star-empty', starpic('#f3e4c4', '#fbf3df', '#dcc79d'))
save('sparkle', path('M0 -26C3 -8 8 -3 26 0C8 3 3 8 0 26C-3 8 -8 3 -26 0C-8 -3 -3 -8 0 -26Z', '#fff6c9'))
CONF = [('sky', rrect(-5, -11, 10, 22, 3, 0)), ('berry', rrect(-8, -8, 16, 16, 4, 0)), ('sun', circle(0, 0, 8.5, 0)), ('leaf', path('M-10 7C-7 -9 7 -9 10 7C4 1 -4 1 -10 7Z', 0)), ('candy', path('M0 -10L10 8L-10 8Z', 0)), ('grape', path(star_d(11), 0)), ('tangerine', path('M-12 3C-8 -7 -3 -7 0 0C3 7 8 7 12 -3L12 3C8 13 2 12 -2 4C-4 0 -7 1 -9 8Z', 0)), ('lagoon', rrect(-4, -12, 8, 24, 4, 0))]
for i, (col, s) in enumerate(CONF): save(f'confetti-{i+1}', s.replace('fill="0"', f'fill="{C[col][0]}" stroke="{C[col][0]}" stroke-width="2" stroke-linejoin="round"'))

# gift boxes: 0,0 = middle of the bottom
def gift(col, bow):
    b, l, d = C[col]; rb, rl, rd = C[bow]
    box = shaded(rr(-62, -92, 124, 92, 12), b, d, -6, -4)+path('M-62 -94L62 -94L62 -80L-62 -80Z', d, opacity=.5)+rrect(-14, -92, 28, 92, 0, rb)+rrect(8, -92, 6, 92, 0, rd)
    lid = soft('M-68 -114L68 -114L68 -92L-68 -92Z', d, 12)+soft('M-68 -116L68 -116L68 -98L-68 -98Z', b, 12)+line('M-60 -115L-36 -115', l, 6)+rrect(-15, -122, 30, 36, 3, rb)+rrect(9, -122, 6, 36, 0, rd)
    loop = lambda k: path(f'M0 -126C{k*10} -160 {k*52} -168 {k*54} -144C{k*55} -128 {k*28} -120 0 -122Z', rd)+path(f'M0 -128C{k*10} -160 {k*52} -168 {k*53} -146C{k*53} -132 {k*28} -124 0 -125Z', rb)+path(f'M{k*8} -132C{k*16} -148 {k*40} -154 {k*41} -144C{k*41} -136 {k*22} -131 {k*8} -132Z', rd)
    knot = rrect(-12, -138, 24, 22, 10, rd)+rrect(-12, -139, 24, 19, 9, rb)
    lid += loop(-1)+loop(1)+knot
    rays = path('M-40 -92L-74 -200L-34 -214L-12 -92ZM-8 -92L-16 -226L24 -226L12 -92ZM16 -92L46 -212L82 -192L42 -92Z', '#fff3b0', opacity=.75)
    front = shaded(rr(-62, -92, 124, 92, 12), b, d, -6, -4)+rrect(-14, -92, 28, 92, 0, rb)+rrect(8, -92, 6, 92, 0, rd)
    return box+lid, ell(0, -92, 62, 16, d)+ell(0, -92, 56, 12, '#6d2f25')+rays+front, lid
for i, (a, b) in enumerate([('berry', 'sun'), ('grape', 'candy'), ('lagoon', 'tangerine')]):
    closed, opened, lid = gift(a, b)
    save(f'gift-{i+1}-closed', closed, (-76, -170, 76, 2)); save(f'gift-{i+1}-open', opened, (-90, -230, 90, 2)); save(f'gift-{i+1}-lid', lid, (-76, -170, 76, -84))

# the book that covers the change of screens: a cover as large as the window, hinged at its left edge, and the ring of petals on it
b, l, d = C['berry']
cover = path('M0 0L400 0L400 320L0 320Z', b)+path('M0 0L58 0L58 320L0 320Z', d)+path('M58 0L66 0L66 320L58 320Z', '#ec4c4e')+path('M390 0L400 0L400 320L390 320Z', d)
cover += rrect(96, 28, 266, 264, 34, 'none', stroke=l, stroke_width=6)
for y in (0, 320):  # golden corners, with a stud
    k = 1 if y == 0 else -1
    cover += soft(f'M300 {y-20*k}L410 {y-20*k}L410 {y+84*k}C372 {y+84*k} 306 {y+26*k} 300 {y-20*k}Z', C['sun'][2], 10, transform='translate(0 5)')
    cover += soft(f'M300 {y-20*k}L410 {y-20*k}L410 {y+84*k}C372 {y+84*k} 306 {y+26*k} 300 {y-20*k}Z', C['sun'][0], 10)+circle(372, y+26*k+2, 9, C['sun'][2])+circle(372, y+26*k, 9, C['sun'][1])
nine('book-cover', cover, (0, 0, 400, 320), [140, 100, 110, 100])
petals = tufts(0, 0, [(i*30, 150, 204, .5, .1) for i in range(12)])
save('book-ring', path(petals, C['sun'][2], transform='translate(0 10)')+path(petals, C['sun'][0])+circle(0, 3, 138, C['sun'][2])+circle(0, 0, 138, MILK), (-206, -206, 206, 216))
save('book-shadow', f'<linearGradient id="s"><stop offset="0" stop-color="{BARK}" stop-opacity="0.35"/><stop offset="1" stop-color="{BARK}" stop-opacity="0"/></linearGradient><rect width="120" height="640" fill="url(#s)"/>', (0, 0, 120, 640))

# logo from the letters of the title font; the o is a little lion
def logo():
    G = [l.rstrip('\n').split('\t') for l in open(os.path.dirname(os.path.abspath(__file__))+'/logo-letters.txt')]
    cols = ['berry', 'tangerine', 'leaf', 'sky', 'sun']; tilt = [-5, 4, -3, 5, 0]; lift = [0, 6, -2, 2, 0]
    x = 0; back = ''; edge = ''; top = ''
    for i, (ch, w, d_) in enumerate(G):
        w = float(w); cx = x+w/2; t = f'translate({n(cx)} {lift[i]}) rotate({tilt[i]}) translate({n(-w/2)} 0)'
        if ch == 'o':
            t = f'translate({n(x+62)} {-51})'; m0, m1 = '#a5491f', '#cc662b'
            R = lambda c, tip, turn, val: path(tufts(0, 0, [((k+turn)*360/11, val, tip, .56, .2) for k in range(11)]), c)
            back += g(soft(tufts(0, 0, [(k*360/11, 55, 74, .56, .2) for k in range(11)]), MILK, 32), t); edge += g(soft(tufts(0, 0, [(k*360/11, 55, 74, .56, .2) for k in range(11)]), '#8a4a2a', 32), t)
            top += g(R(m0, 74, 0, 55)+R(m1, 66, .5, 52)+circle(-40, -38, 15, C['sun'][2])+circle(40, -38, 15, C['sun'][2])+circle(-40, -39, 14, '#ffc83d')+circle(40, -39, 14, '#ffc83d')+circle(-39, -37, 8, '#ffa27a')+circle(39, -37, 8, '#ffa27a')
                +circle(0, 0, 52, C['sun'][2])+ell(0, -2.5, 51.5, 49.5, '#ffc83d')+ell(-21, -6, 6.5, 8.4, '#40261f')+ell(21, -6, 6.5, 8.4, '#40261f')+circle(-23, -9, 2.5, '#fff')+circle(19, -9, 2.5, '#fff')
                +ell(0, 18, 25, 17, '#f7d79d')+ell(0, 16, 25, 16, '#fff3d9')+path('M-8 7C-8 3 8 3 8 7C8 11 3 15 0 15C-3 15 -8 11 -8 7Z', '#6d3526')+line('M-11 19C-9 26 -2 26 0 20C2 26 9 26 11 19M0 14L0 20', '#6d3526', 3)+ell(-36, 12, 8, 6, '#ff8a5c', opacity=.45)+ell(36, 12, 8, 6, '#ff8a5c', opacity=.45)
                +soft('M-16 -46C-14 -60 0 -68 12 -64C8 -60 10 -56 16 -56C16 -48 12 -42 8 -38C6 -42 2 -44 -2 -44C-4 -40 -8 -36 -12 -36C-12 -40 -14 -44 -16 -46Z', m1, 3), t)
            x += 132; continue
        b, l, dk = C[cols[i]]
        back += g(soft(d_, MILK, 38), t); edge += g(soft(d_, '#8a4a2a', 38), t)
        top += g(soft(d_, dk, 8), 'translate(0 5) '+t)+g(soft(d_, b, 8), t)
        x += w+3
    return g(edge, 'translate(0 11)')+back+top, x
body, w = logo()
save('logo', body, (-22, -164, w+26, 58))
