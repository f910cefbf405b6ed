"""landscapes and rooms, 1704 x 860: the middle 640 is the stage at 16:9, the rest shows in squarer windows"""
import random
from kit import *
from palette import *
from buttons import circle, soft, g, poly
from pieces import rrect, star_d, mix
OUT = TEXTURES+'/backgrounds'
os.makedirs(OUT, exist_ok=True)
W, H = 1704, 640
MORE = 110; TOP, LOW = -MORE, H+MORE  # y counts from the upper edge of the stage; above 0 and below H lies what only squarer windows show
def wave(y0, parts, period=W):  # parts: (cycles per tile, height, phase)
    f = lambda x: y0+sum(a*math.sin(2*math.pi*(k*x/period)+p) for k, a, p in parts)
    d = lambda x: sum(a*2*math.pi*k/period*math.cos(2*math.pi*(k*x/period)+p) for k, a, p in parts)
    return f, d
def hill(y0, parts, fill, bottom=LOW, w=W, n_=16, x0=0, **k):
    f, d = wave(y0, parts); s = w/n_; o = f'M{x0} {f(x0):.2f}'
    for i in range(n_):
        a, b = x0+i*s, x0+(i+1)*s
        o += f'C{a+s/3:.2f} {f(a)+d(a)*s/3:.2f} {b-s/3:.2f} {f(b)-d(b)*s/3:.2f} {b:.2f} {f(b):.2f}'
    return path(o+f'L{x0+w} {bottom}L{x0} {bottom}Z', fill, **k), f
def at(x, y, body, s=1, half=0, flip=False):
    """puts a piece on the tile; a piece that crosses the left or right edge is drawn on the other side too"""
    sc = f' scale({n(-s if flip else s)} {n(s)})' if s != 1 or flip else ''
    o = g(body, f'translate({n(x)} {n(y)}){sc}')
    if half and x-half*s < 0: o += g(body, f'translate({n(x+W)} {n(y)}){sc}')
    if half and x+half*s > W: o += g(body, f'translate({n(x-W)} {n(y)}){sc}')
    return o
def sky(top, low, id='s'): return f'<linearGradient id="{id}" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="{mix(top, low, TOP/H)}"/><stop offset="1" stop-color="{low}"/></linearGradient><rect y="{TOP}" width="{W}" height="{H-TOP}" fill="url(#{id})"/>'
def cloud(shade='#d3eefb', white='#ffffff'):
    d = 'M-70 0C-92 0 -94 -32 -68 -34C-66 -62 -28 -70 -14 -48C0 -72 46 -66 46 -34C78 -38 84 0 58 0Z'
    return soft(d, shade, 6)+soft(d, white, 6, transform='translate(0 -6)')
def tree(a='#7cc35f', b='#9ad67c', d='#5ea84a', trunk='#a8714a', td='#8c5a39'):
    t = path('M-9 0L-6 -64L6 -64L9 0C4 3 -4 3 -9 0Z', trunk)+path('M3 1L2 -64L6 -64L9 0Z', td)+line('M0 -52L16 -70', trunk, 6)
    crown = 'M-46 -58C-66 -62 -68 -92 -48 -98C-52 -126 -18 -140 0 -124C16 -142 52 -128 48 -100C68 -94 66 -62 46 -58C30 -46 -28 -46 -46 -58Z'
    return t+soft(crown, d, 4)+soft(crown, a, 4, transform='translate(-2 -7)')+line('M-36 -104C-33 -115 -24 -121 -15 -121', b, 9)+ell(-41, -88, 4.5, 6, b)
def pine(a='#6db98a', d='#4f9c70', l='#93d4ab', trunk='#a8714a'):
    t = rrect(-7, -26, 14, 28, 4, trunk); o = ''
    for y, w in ((-22, 46), (-56, 38), (-88, 28)):
        s = f'M0 {y-52}L{w} {y}C{w*.4} {y+9} {-w*.4} {y+9} {-w} {y}Z'
        o += soft(s, d, 10)+soft(s, a, 10, transform='translate(-1 -6)')
    return t+o+line('M-12 -122L-5 -134', l, 6)
def bush(a='#86cc68', b='#a8df8b', d='#69b34f'):
    s = 'M-54 0C-72 -4 -68 -30 -48 -30C-44 -52 -14 -54 -4 -38C8 -54 40 -48 42 -28C64 -28 68 -2 52 0Z'
    return soft(s, d, 4)+soft(s, a, 4, transform='translate(-1 -6)')+line('M-34 -36C-30 -41 -24 -43 -19 -42', b, 7)
def flower(c, m='#ffd75e', stem='#6fb752'):
    return line('M0 0C1 -8 0 -14 0 -20', stem, 3.4)+''.join(circle(math.sin(q)*7, -24-math.cos(q)*7, 5.2, c) for q in [i*math.pi*2/5 for i in range(5)])+circle(0, -24, 4.4, m)
def grass(c): return line('M-8 0C-9 -6 -12 -10 -15 -12M0 0L0 -15M8 0C9 -6 12 -10 15 -12', c, 4)
def sun(): return circle(0, 0, 82, '#fff3b8', opacity=.35)+circle(0, 0, 62, '#ffe98a', opacity=.55)+circle(0, 0, 44, '#ffd34d')+line('M-28 -12C-25 -21 -18 -27 -10 -29', '#fff0a8', 7)
def fence(k=4, c='#fff7e6', d='#e6d3b0'):
    o = rrect(-8, -34, k*34+8, 8, 4, d)+rrect(-8, -36, k*34+8, 8, 4, c)+rrect(-8, -18, k*34+8, 8, 4, d)+rrect(-8, -20, k*34+8, 8, 4, c)
    return o+''.join(path(f'M{i*34} 0L{i*34} -42L{i*34+8} -52L{i*34+16} -42L{i*34+16} 0Z', d)+path(f'M{i*34} 0L{i*34} -42L{i*34+7} -51L{i*34+13} -43L{i*34+13} 0Z', c) for i in range(k))
def mushroom(c='#f2706a', l='#ffb3a8', d='#d44d50'): return soft('M-6 0L-5 -18L5 -18L6 0Z', '#fff1d8', 4)+soft('M-20 -18C-20 -40 20 -40 20 -18Z', d, 4)+soft('M-20 -20C-20 -40 18 -40 19 -21Z', c, 4)+circle(-8, -28, 3.6, '#fff1d8')+circle(6, -31, 3, '#fff1d8')+circle(11, -23, 2.6, '#fff1d8')
def save(name, body): open(f'{OUT}/{name}.svg', 'w').write(svg(g(body, f'translate(0 {MORE})'), (0, 0, W, H+2*MORE))[0])
def save_layers(name, air, far, ground, hidden=''):
    """the whole picture, and beside it the three layers that it consists of; hidden: far things that show only when the ground has moved on"""
    save(name, air+far+ground); save(name+'-sky', air); save(name+'-far', far+hidden); save(name+'-near', ground)

# A board ends at y 571, in square windows at 605. What stands on the ground ends above that, hidden by it, or lies wholly below: nothing peeps out.
def ground(flowers, tufts_, seed, y0=566, y1=632):
    R = random.Random(seed); o = ''
    spots = []
    for i in range(26):
        x, y = R.uniform(20, W-20), R.uniform(y0, y1)
        if any(abs(x-a) < 52 for a, b in spots): continue
        spots.append((x, y))
    for i, (x, y) in enumerate(sorted(spots, key=lambda q: q[1])):
        o += at(x, y, flower(flowers[i % len(flowers)]) if i % 3 != 2 else grass(tufts_), .9, 20)
    return o

def strew(flowers, tufts_, seed, y0, y1, gap, s, taken=(), lift=0):
    """flowers and tufts in turn, never close together"""
    R = random.Random(seed); o = ''; spots = []
    for i in range(60):
        x, y = R.uniform(0, W), R.uniform(y0, y1)
        if not any(min(abs(x-a), W-abs(x-a)) < gap for a, b in spots) and not any(a < x < b for a, b in taken): spots.append((x, y))
    for i, (x, y) in enumerate(sorted(spots, key=lambda q: q[1])): o += at(x, y if i % 2 else y-lift, flower(flowers[i//2 % len(flowers)], stem=tufts_) if i % 2 else grass(tufts_), R.uniform(s*.9, s*1.1), 26)
    return o
def near(rim, fill, tufts_, flowers, seed, taken=()):
    """the ground goes on below the stage, then comes a nearer strip with larger flowers"""
    parts = [(1, 6, seed), (2, 4, seed*2)]
    return strew(flowers, tufts_[0], seed, 677, 684, 150, .9, lift=16)+hill(694, parts, rim)[0]+hill(704, parts, fill)[0]+strew(flowers, tufts_[1], seed+1, 720, 743, 46, 1.18, taken)

def meadow():
    o = sky('#86d0f5', '#e9f8fe')+at(1344, 212, sun())
    for x, y, s in ((180, 130, 1), (620, 92, .8), (1010, 150, 1.1), (1640, 210, .75), (400, -52, .6), (820, -42, .7), (1226, -56, .56), (1560, -46, .64)): o += at(x, y, cloud(), s, 95)
    air, o = o, ''
    h, f = hill(392, [(1, 30, .4), (2, 16, 2)], '#d3efb5'); o += h
    for x in (90, 150, 840, 1280, 1340): o += at(x, f(x)+6, tree('#b4dd98', '#cdeab6', '#a0d083', '#c9b08c', '#bda17b'), .5, 60)
    h, f = hill(452, [(1, 26, 3.4), (3, 12, 1)], '#b9e394'); o += h
    # where Pemko stops, and his friends at the start of the game, no tree grows out of a head
    for x, s in ((600, .8), (900, .74), (1600, .85)): o += at(x, f(x)+8, tree('#93cf74', '#b4e197', '#7abc5c', '#b98a62', '#a3764f'), s, 62)
    o += at(560, f(560)+10, fence(5), .8)+at(1210, f(1210)+16, bush('#9ad67c', '#b9e69d', '#82c463'), .8, 66)
    far, o = o, ''
    h, f = hill(530, [(1, 8, 1), (2, 6, 4)], '#9bd673'); o += h
    h, f2 = hill(546, [(1, 8, 1), (2, 6, 4)], '#8acb62'); o += h
    for x, s in ((60, 1), (1060, .8), (1690, .7)): o += at(x, f(x)+14, bush(), s, 66)
    o += ground(['#ffffff', '#ffb3cd', '#ffe08a', '#c6aaf7'], '#76b851', 3)+near('#93d26b', '#7dc157', ('#76b851', '#66a945'), ['#ffffff', '#ffb3cd', '#ffe08a', '#c6aaf7'], 4)
    save_layers('meadow', air, far, o)

def seaside():
    o = sky('#7fd0f2', '#e6f9fb')+at(386, 196, sun())
    for x, y, s in ((690, 110, 1), (1130, 160, .8), (1560, 96, 1.05), (40, 200, .7), (470, -50, .6), (930, -44, .68), (1330, -54, .56), (90, -46, .64)): o += at(x, y, cloud(), s, 95)
    o += f'<rect y="318" width="{W}" height="200" fill="#5cc3e3"/><rect y="318" width="{W}" height="8" fill="#8fdcf0"/>'
    air, o = o, ''
    isle = path('M-120 0C-90 -34 -30 -46 10 -40C60 -34 100 -20 120 0Z', '#a9dca0')+path('M-120 0C-90 -20 90 -20 120 0Z', '#f6e3b4')
    o += at(980, 322, isle, 1)+at(1010, 296, pine('#8cc9a1', '#74b58c', '#a9dcbb', '#b99670'), .5)+at(950, 290, pine('#8cc9a1', '#74b58c', '#a9dcbb', '#b99670'), .4)
    boat = soft('M-36 0L36 0L26 16L-26 16Z', '#d9564f', 5)+soft('M-36 -2L36 -2L32 4L-32 4Z', '#ff7d70', 5)+line('M0 -4L0 -74', '#a8714a', 5)+soft('M6 -70L40 -16L6 -16Z', '#fff7e6', 5)+soft('M-6 -58L-30 -16L-6 -16Z', '#ffd98a', 5)
    o += at(560, 356, boat, .9)+at(1420, 346, boat, .55)
    for y, c, ph, a in ((372, '#4bb7dc', 0, 5), (416, '#3faad3', 2, 6), (458, '#57bfe0', 4, 6)): o += hill(y, [(12, a, ph)], c, n_=48)[0]
    far, o = o, ''
    h, f = hill(500, [(1, 8, 2), (4, 6, 0)], '#e8fbff', n_=24); o += h
    h, f = hill(512, [(1, 8, 2), (4, 6, 0)], '#f9e6b8', n_=24); o += h
    h, f = hill(556, [(2, 7, 2)], '#f3d99f'); o += h
    palm = path('M-8 0C-2 -40 -4 -80 8 -118L18 -116C10 -80 12 -40 12 0Z', '#c28f5e')+''.join(line(f'M{-2-i} {-20-22*i}L{10-i*.2} {-20-22*i}', '#a97747', 4) for i in range(4))
    leaf = lambda a, c: g(path('M0 0C20 -24 56 -26 78 -2C58 -6 30 -2 0 0Z', c, stroke=c, stroke_width=4, stroke_linejoin='round'), f'translate(13 -118) rotate({a})')
    palm += leaf(24, '#5aa957')+leaf(150, '#5aa957')+leaf(-14, '#79c46b')+leaf(-164, '#79c46b')+leaf(-62, '#8ed37e')+leaf(-118, '#8ed37e')+circle(6, -112, 8, '#9c6640')+circle(20, -110, 8, '#b37a4e')
    o += at(132, 566, palm, 1.25, 85)+at(1277, 562, palm, 1.05, 85, True)
    shell = soft('M0 0C-16 0 -20 -14 -14 -20C-8 -27 8 -27 14 -20C20 -14 16 0 0 0Z', '#f59aae', 3)+line('M0 -2L0 -20M-5 -2L-10 -17M5 -2L10 -17', '#ffd0d8', 2.6)
    starf = soft(star_d(11, .5), '#ff9a5c', 7)
    castle = soft('M-46 0L-42 -34L42 -34L46 0Z', '#e3bd76', 4)+soft('M-30 -34L-28 -58L-6 -58L-4 -34ZM6 -34L8 -50L32 -50L34 -34Z', '#ecca87', 4)+path('M-8 2L-8 -14C-8 -22 8 -22 8 -14L8 2Z', '#c99c56')+line('M-17 -58L-17 -80', '#a8714a', 3)+soft('M-17 -80L0 -74L-17 -68Z', '#ff5f57', 3)
    o += at(820, 568, castle, 1)+at(99, 631, shell)+at(1235, 627, shell, .8)+at(667, 620, starf)+at(1540, 553, starf, 1.1)+at(1010, 560, starf, .7)
    o += at(142, 662, starf, .8)+at(730, 667, shell, .9)+at(1282, 666, shell, .9)+hill(700, [(1, 6, 1), (2, 4, 5)], '#ecce8c')[0]
    ball = inside('M-30 0C-30 -40 30 -40 30 0C30 40 -30 40 -30 0Z', circle(0, 0, 32, MILK)+''.join(path(poly([(-7, -9), (math.cos(a)*70, math.sin(a)*70), (math.cos(a+1.05)*70, math.sin(a+1.05)*70)]), C[c][0]) for a, c in ((-.5, 'berry'), (1.6, 'sun'), (3.7, 'sky')))+circle(-7, -9, 5, MILK), 'b')
    pail = soft('M-22 0L-28 -34L28 -34L22 0Z', C['berry'][2], 5)+soft('M-22 -4L-28 -34L28 -34L22 -4Z', C['berry'][0], 5)+line('M-26 -36C-20 -58 20 -58 26 -36', MILK, 5)+soft(star_d(8), MILK, 4, transform='translate(0 -18)')
    spade = line('M0 0L0 -34M-8 -37L8 -37', C['sky'][0], 6)+soft('M-9 0L9 0L8 14C6 20 -6 20 -8 14Z', C['sky'][0], 4)
    o += ell(446, 740, 30, 5, '#5b3a2b', opacity=.13)+at(444, 710, circle(0, 4, 29.6, '#d9c9ad')+ball, .94)+at(1050, 738, pail)+at(1108, 728, g(spade, 'rotate(64)'))+at(640, 738, shell, 1.3)+at(850, 730, starf, 1.3)+at(1320, 734, starf, 1.2)+at(1560, 738, shell, 1.3)+at(150, 734, starf, 1.2)
    save_layers('seaside', air, far, o)

def forest():
    o = sky('#a9dfe8', '#f2fbe4')
    for x, y, s in ((420, 80, .8), (1250, 110, 1), (860, 60, .6), (640, -44, .7), (1080, -54, .56), (160, -48, .64), (1520, -46, .7)): o += at(x, y, cloud('#d7eef0'), s, 95)
    air, o = o, ''; R = random.Random(5)
    h, f = hill(420, [(1, 18, 0), (3, 8, 1)], '#cfeccc'); 
    for i in range(15): x = 40+i*114+R.uniform(-20, 20); o += at(x, f(x)+24, pine('#c0e4c8', '#b2dabb', '#d3efd8', '#cdbb9c'), R.uniform(.9, 1.25), 60)
    o += h; h, f = hill(474, [(1, 16, 2), (2, 8, 3)], '#b5dfa4')
    row = []
    for i in range(9): x = 60+i*190+R.uniform(-30, 30); row.append(at(x, f(x)+22, pine('#93cfa6', '#7cbd92', '#b0dfbf', '#b99670') if i % 3 else tree('#a3d68a', '#bfe6a9', '#8bc671', '#b99670', '#a78158'), R.uniform(1.15, 1.4), 62))
    far, o = o+''.join(row)+h, ''; h, f = hill(536, [(1, 8, 0), (2, 6, 1)], '#97cf7d')
    for x, s in ((30, 1.5), (520, 1.25), (1180, 1.45)): o += at(x, f(x)+20, tree('#7cc06a', '#9dd68a', '#62a753'), s, 64)
    for x, s in ((210, 1.35), (1420, 1.5)): o += at(x, f(x)+18, pine('#69b588', '#4f9d72', '#92d3ab'), s, 52)
    o += h; h, f2 = hill(552, [(1, 8, 0), (2, 6, 1)], '#86c46c'); o += h
    o += at(380, f2(380)+8, bush(), .9, 66)+at(1590, f2(1590)+10, bush(), 1, 66)
    for x, y, s in ((300, 567, 1), (334, 569, .7), (895, 568, .9), (1330, 567, 1.1), (1368, 569, .75)): o += at(x, y, mushroom(), s)
    log = soft('M-60 -26L50 -26L50 0L-60 0Z', '#8c5a39', 8)+soft('M-60 -28L50 -28L50 -8L-60 -8Z', '#a8714a', 8)+ell(52, -14, 14, 18, '#e6c394')+ell(52, -14, 7, 10, '#cfa36d')
    o += at(799, 565, log, .8)+ground(['#ffffff', '#c6aaf7', '#ffe08a'], '#70ad57', 9, 641, 648)+near('#8fcd75', '#76b75b', ('#70ad57', '#5f9f49'), ['#ffffff', '#c6aaf7', '#ffe08a'], 6, ((420, 540), (1020, 1130), (1560, 1660)))
    for x, y, s in ((460, 738, 1.4), (506, 742, .95), (1062, 740, 1.3), (1104, 743, .9), (1596, 738, 1.4), (1636, 742, 1)): o += at(x, y, mushroom(), s)
    save_layers('forest', air, far, o, g(row[0], f'translate({W} 0)'))  # the first tree reaches over the left edge by a hair

def garland(y=0, drop=96, count=6, flag=20):
    cols = ['berry', 'sun', 'lagoon', 'grape', 'leaf', 'tangerine', 'sky']; o = ''
    for k in range(3):
        x0 = k*568; o += line(f'M{x0} {y}Q{x0+284} {y+drop} {x0+568} {y}', '#c98d5a', 4)
        for i in range(count): t = (i+.5)/count; x = x0+568*t; v = y+2*t*(1-t)*drop; o += soft(f'M{x-flag} {v}L{x+flag} {v}L{x} {v+flag*1.9}Z', C[cols[(i+k*count) % 7]][0], 5)
    return o
def balloon(c):
    b, l, d = C[c]; s = 'M0 -4C-24 -4 -50 -30 -52 -58C-54 -86 -36 -112 0 -112C36 -112 54 -86 52 -58C50 -30 24 -4 0 -4Z'
    return soft('M0 -4L-7 7L7 7Z', d, 4)+path(s, d)+path(s, b, transform='translate(-3 -6) scale(.95)')+line('M-34 -74C-32 -87 -25 -95 -15 -99', l, 9)

def celebration():
    o = sky('#ffd98c', '#fff1cf')
    cx, cy = W/2, 330
    rays = ''.join(f'M{cx} {cy}L{cx+math.cos(math.radians(a))*1300:.1f} {cy+math.sin(math.radians(a))*1300:.1f}L{cx+math.cos(math.radians(a+11.25))*1300:.1f} {cy+math.sin(math.radians(a+11.25))*1300:.1f}Z' for a in [i*22.5 for i in range(16)])
    o += f'<clipPath id="r"><rect y="{TOP}" width="{W}" height="{LOW-TOP}"/></clipPath><g clip-path="url(#r)">'+path(rays, '#ffe7b0')+'</g>'
    o += path(f'M0 452C420 392 1284 392 1704 452L1704 {LOW}L0 {LOW}Z', '#f3a4bd')+path(f'M0 466C420 406 1284 406 1704 466L1704 {LOW}L0 {LOW}Z', '#ffbfd2')
    spot = 'M180 640C380 500 1324 500 1524 640C1572 674 1540 694 1480 704C1130 738 574 738 224 704C164 694 132 674 180 640Z'   # a round stage in the light
    o += path(spot, '#f3a4bd', transform='translate(0 7)')+path(spot, '#ffd2e0')
    for k in range(4):   # balloons hold the garland
        for dx, dy, c in ((-25, -45, 'sky'), (24, -50, 'berry'), (0, -42, 'sun')): x = k*568; o += line(f'M{x} -4Q{x+dx*.3} {dy*.6} {x+dx} {dy}', '#c98d5a', 3)+at(x+dx, dy, balloon(c), .46)
    o += garland()
    save('celebration', o)

def wallpaper(a, b): return rrect(0, TOP, W, 440-TOP, 0, a)+''.join(rrect(x, TOP, 34, 440-TOP, 0, b) for x in range(0, W, 71))
def floor(c, d, l, y=440):
    o = f'<rect y="{y}" width="{W}" height="{LOW-y}" fill="{c}"/>'
    for yy in (y+44, y+96, y+156, y+222, y+290): o += f'<rect y="{yy}" width="{W}" height="4" fill="{d}"/>'
    for yy, hh, off in ((y, 44, 90), (y+48, 48, 230), (y+100, 56, 40), (y+160, 62, 180), (y+226, 64, 90), (y+294, 20, 230)): o += ''.join(rrect(x, yy, 4, hh, 0, d) for x in range(off, W, 284))
    return o+rrect(0, y-22, W, 22, 0, '#fffaf0')+rrect(0, y-4, W, 4, 0, '#ecd9b4')
def window(w=260, h=210):
    o = rrect(-w/2-16, -h-16, w+32, h+32, 20, '#e6d2a8')+rrect(-w/2-16, -h-20, w+32, h+32, 20, '#fffaf0')
    o += f'<clipPath id="w"><rect x="{-w/2}" y="{-h-4}" width="{w}" height="{h}" rx="10"/></clipPath><g clip-path="url(#w)">'+rrect(-w/2, -h-4, w, h, 0, '#a3dcf7')+g(cloud(), 'translate(-40 -130) scale(.5)')+g(cloud(), 'translate(80 -166) scale(.4)')
    o += path(f'M{-w/2} -50C-70 -84 -10 -70 40 -56C80 -46 110 -60 {w/2} -66L{w/2} 0L{-w/2} 0Z', '#b9e394')+path(f'M{-w/2} -22C-40 -44 40 -40 {w/2} -24L{w/2} 0L{-w/2} 0Z', '#9bd673')+g(tree(), 'translate(70 -30) scale(.5)')+'</g>'
    o += rrect(-5, -h-4, 10, h, 0, '#fffaf0')+rrect(-w/2, -h/2-6, w, 10, 0, '#fffaf0')+rrect(-w/2-30, 4, w+60, 18, 9, '#e6d2a8')+rrect(-w/2-30, 0, w+60, 17, 8.5, '#fffaf0')
    def curtain(k, c, d): return path(f'M{k*(w/2-34)} {-h-30}L{k*(w/2+40)} {-h-30}L{k*(w/2+44)} 34C{k*(w/2+30)} 42 {k*(w/2+12)} 42 {k*(w/2+2)} 34C{k*(w/2+14)} -40 {k*(w/2-2)} -130 {k*(w/2-34)} {-h-30}Z', c)+line(f'M{k*(w/2+20)} {-h-24}C{k*(w/2+26)} -140 {k*(w/2+28)} -60 {k*(w/2+24)} 30M{k*(w/2-8)} {-h-24}C{k*(w/2+8)} -150 {k*(w/2+16)} -70 {k*(w/2+10)} 30', d, 5)
    return o+curtain(-1, '#ff8f86', '#ef6b66')+curtain(1, '#ff8f86', '#ef6b66')+rrect(-w/2-60, -h-42, w+120, 13, 6.5, '#c98552')+circle(-w/2-62, -h-36, 11, '#e6a46e')+circle(w/2+62, -h-36, 11, '#e6a46e')
def bed():
    o = rrect(-170, -134, 28, 138, 12, '#b8733f')+rrect(-170, -138, 28, 136, 12, '#d8935a')+rrect(146, -92, 26, 96, 12, '#b8733f')+rrect(146, -96, 26, 94, 12, '#d8935a')
    o += rrect(-150, -48, 304, 32, 6, '#b8733f')+rrect(-146, -74, 296, 36, 14, '#fffaf0')+soft('M-130 -76C-130 -100 -70 -104 -62 -84L-62 -72L-130 -70Z', '#dfeef6', 6)+soft('M-130 -80C-130 -102 -70 -106 -62 -86L-62 -78L-130 -76Z', '#ffffff', 6)
    q = 'M-50 -84C0 -96 100 -94 150 -84L152 -34C100 -26 0 -26 -54 -34Z'
    return o+shaded(q, '#5cc0ea', '#2f9ccb', 0, -7, 'q', extra=''.join(g(soft(star_d(7, .54), '#ffe08a', 4), f'translate({x} {y})') for x, y in ((-20, -58), (26, -74), (62, -48), (108, -68))))+path('M-50 -84C-52 -66 -54 -50 -54 -34L-28 -31C-30 -50 -28 -70 -24 -88Z', '#fffaf0')
def toyball(b='#ff6a5f', d='#d43b45'): return circle(0, -24, 24, d)+circle(-1.5, -26, 22.5, b)+path('M-23 -28C-10 -36 10 -36 21 -28L21 -20C10 -28 -10 -28 -23 -20Z', '#fff4dc')
def block(c, ch): return rrect(-19, -36, 40, 40, 7, C[c][2])+rrect(-19, -40, 40, 40, 7, C[c][0])+g([circle(0, 0, 9, MILK), soft('M0 -7L8 7L-8 7Z', MILK, 4), soft(star_d(7), MILK, 4)][ch], 'translate(1 -20)')
def shelf():
    o = rrect(-110, -236, 220, 240, 14, '#b8733f')+rrect(-110, -240, 220, 238, 14, '#d8935a')
    for y in (-228, -154, -80): o += rrect(-98, y, 196, 64, 8, '#a9673a')
    def books(x, y, items):
        t = ''
        for w, h, c in items: t += rrect(x, y-h, w, h, 4, C[c][0])+rrect(x, y-h+8, w, 6, 0, C[c][1]); x += w+2
        return t
    o += books(-90, -164, ((18, 50, 'berry'), (14, 44, 'sun'), (20, 52, 'sky'), (16, 46, 'leaf')))+books(14, -90, ((16, 48, 'grape'), (20, 52, 'tangerine'), (14, 42, 'lagoon'), (18, 50, 'candy')))
    o += g(toyball(), 'translate(56 -164)')
    duck = soft('M-26 -4C-36 -26 -16 -32 -4 -26C-8 -52 26 -54 26 -32C28 -12 18 0 0 0C-12 0 -22 0 -26 -4Z', '#ffc83d', 3)+soft('M27 -38L40 -33L27 -28Z', '#f0782a', 3)+circle(14, -38, 3, BARK)+line('M-16 -14C-10 -8 0 -8 6 -14', '#f0981f', 4)
    o += g(duck, 'translate(-50 -90)')
    for x, y, c, ch in ((-78, -16, 'sky', 0), (-46, -16, 'berry', 1), (-62, -46, 'leaf', 2)):
        o += g(block(c, ch), f'translate({x} {y-4}) scale(.74)')
    return o+g(soft('M-30 0L-34 -34L34 -34L30 0Z', '#f0981f', 5)+soft('M-30 -4L-34 -34L34 -34L30 -4Z', '#ffc83d', 5)+line('M-26 -22L26 -22', '#fff0b0', 4), 'translate(52 -16)')
def room():
    o = wallpaper('#fdebcd', '#fbe3bd')+floor('#eebf8c', '#dca772', '#f6cfa3')
    o += at(852, 300, window())+at(430, 452, shelf(), 1.15)
    frame = lambda b: rrect(-50, -40, 100, 84, 10, '#b8733f')+rrect(-50, -42, 100, 82, 10, '#e6a46e')+rrect(-40, -32, 80, 62, 5, '#e9f7fd')+b
    o += at(1170, 170, frame(circle(0, -2, 18, '#ffc83d')+line('M-24 20C-10 12 10 12 24 20', '#86cc68', 7)), 1)+at(1290, 204, frame(soft('M0 16C-12 6 -18 0 -18 -8C-18 -18 -4 -19 0 -9C4 -19 18 -18 18 -8C18 0 12 6 0 16Z', '#ff77a4', 3)), .8)
    o += circle(1560, 290, 130, '#fff3c4', opacity=.45)+at(1290, 462, bed(), 1.15)
    lamp = rrect(-5, -150, 10, 150, 4, '#b8733f')+soft('M-26 0L26 0L18 -8L-18 -8Z', '#d8935a', 5)+soft('M-40 -142L40 -142L24 -196L-24 -196Z', '#f0981f', 6)+soft('M-40 -146L40 -146L24 -196L-24 -196Z', '#ffd664', 6)+line('M-24 -160L-15 -188', '#fff3b8', 6)
    o += at(1560, 462, lamp, 1.15)+at(110, 462, g(soft('M-30 0L-36 -54L36 -54L30 0Z', '#d9653f', 5)+soft('M-30 -4L-36 -54L36 -54L30 -4Z', '#f08a5c', 5), '')+''.join(g(soft('M0 0C-22 -30 -14 -70 0 -90C14 -70 22 -30 0 0Z', c, 4), f'translate(0 -54) rotate({a})') for a, c in ((-58, '#5ea84a'), (58, '#5ea84a'), (-28, '#7cc35f'), (28, '#7cc35f'), (0, '#9ad67c'))), 1.1)
    rug = lambda w, h, c: ell(0, 0, w, h, c)
    o += g(rug(300, 62, '#d98aa5')+g(rug(300, 60, '#ffb3cd'), 'translate(0 -5)')+g(rug(248, 48, '#fff4dc'), 'translate(0 -5)')+g(rug(206, 38, '#ffc9db'), 'translate(0 -5)'), 'translate(852 558)')
    o += garland(-88, 40, 8, 13)+rrect(0, TOP, W, 18, 0, '#fffaf0')+rrect(0, TOP+18, W, 5, 0, '#ecd9b4')
    paper = soft('M-46 12L-34 -16L38 -16L46 12Z', '#cf9a63', 4, transform='translate(0 4)')+soft('M-46 12L-34 -16L38 -16L46 12Z', MILK, 4)+circle(16, -6, 6, C['sun'][0])+line('M-32 6C-20 -4 -8 -2 2 6C12 0 22 0 32 6', '#86cc68', 4)
    crayon = lambda c, r: g(line('M-13 0L13 0', C[c][0], 7)+line('M15 0L20 0', C[c][2], 4), f'rotate({r})')
    o += at(420, 738, block('sun', 1), 1.1)+at(470, 741, block('lagoon', 0), 1.1)+at(1296, 738, toyball('#5cc0ea', '#2f9ccb'), 1.15)+at(1060, 722, paper)+at(1130, 716, crayon('berry', 24))+at(1142, 736, crayon('sky', -12))+at(1560, 736, block('candy', 2), 1.1)
    save('room', o)
def garden():
    o = sky('#86d0f5', '#ecf9fe')
    for x, y, s in ((230, 110, 1), (760, 84, .8), (1180, 140, 1), (1560, 90, .8), (520, -52, .6), (980, -44, .7), (1370, -54, .56), (70, -46, .64)): o += at(x, y, cloud(), s, 95)
    air, o = o, ''
    h, f = hill(330, [(1, 20, 1), (2, 12, 3)], '#cdebb0'); o += h
    for x in range(40, W, 150): o += at(x, f(x)+16, tree('#a9d98d', '#c4e7ad', '#93c977', '#c0a07c', '#ad8b68'), .75+.15*math.sin(x), 62)
    far, o = o, ''
    o += ''.join(at(x, 408, fence(1), 1.25) for x in range(4, W, 43))
    for x, s in ((70, 1), (520, .8), (1010, .85), (1440, 1), (1690, .7)): o += at(x, 414, bush(), s, 66)
    o += f'<rect y="404" width="{W}" height="{LOW-404}" fill="#9bd673"/>'
    k = (LOW-404)/(H-404)
    o += ''.join(path(f'M{x} 404L{x+95} 404L{x+95-130*k:.2f} {LOW}L{x-160*k:.2f} {LOW}Z', '#a7de80') for x in range(0, W+214, 213))
    big = tree('#7cc35f', '#9ad67c', '#5ea84a')
    swing = line('M-34 0L-34 118M34 0L34 118', '#c9a06e', 5)+rrect(-46, 114, 92, 16, 8, '#d43b45')+rrect(-46, 112, 92, 13, 6.5, '#ff6a5f')
    o += at(404, 300, line('M-150 -26L54 2', '#8c5a39', 14)+line('M-150 -30L54 -2', '#a8714a', 7)+swing, 1)+at(250, 470, big, 2.3, 66)
    box = path('M-150 0L-120 -56L120 -56L150 0Z', '#f6dfa4')+path('M-150 0L-120 -56L-108 -56L-134 0ZM150 0L120 -56L108 -56L134 0Z', '#e08b48')+rrect(-122, -64, 244, 14, 6, '#f2a25e')+rrect(-158, -4, 316, 26, 10, '#c9702f')+rrect(-158, -8, 316, 24, 10, '#f2a25e')
    bucket = soft('M-22 0L-28 -38L28 -38L22 0Z', '#1d86b8', 5)+soft('M-22 -4L-28 -38L28 -38L22 -4Z', '#2fa8dc', 5)+line('M-26 -40C-20 -66 20 -66 26 -40', '#fffaf0', 5)
    o += at(880, 520, box, 1)+at(830, 494, bucket, .8)+at(920, 500, soft('M-34 0C-30 -30 30 -30 34 0Z', '#ecd08a', 4), 1)
    bed_ = soft('M-130 0C-130 -34 130 -34 130 0C130 16 -130 16 -130 0Z', '#a9673a', 4)+''.join(g(flower(c), f'translate({x} {y}) scale(1.7)') for x, y, c in ((-92, 0, '#ff77a4'), (-46, -6, '#fffdf8'), (0, -8, '#ffb347'), (46, -6, '#c6aaf7'), (92, 0, '#ff8f86')))
    o += at(1370, 500, bed_, 1)+at(600, 610, grass('#76b851'))+at(120, 600, flower('#ffffff'), 1)+at(1240, 612, flower('#ffe08a'), 1)+at(1600, 600, flower('#ffb3cd'), 1)+at(700, 560, flower('#c6aaf7'), 1)+at(1100, 590, grass('#76b851'))
    can = line('M24 -20L52 -44', C['lagoon'][2], 8)+soft('M46 -54L62 -40L56 -34L40 -48Z', C['lagoon'][2], 4)+line('M-22 -34C-50 -44 -50 -4 -24 -10', C['lagoon'][2], 6)+soft('M-24 0L-24 -42L24 -42L24 0Z', C['lagoon'][2], 6)+soft('M-24 -5L-24 -42L24 -42L24 -5Z', C['lagoon'][0], 6)+line('M-16 -36L-16 -16', C['lagoon'][1], 5)
    o += strew(['#ffffff', '#ffb3cd', '#ffe08a', '#c6aaf7'], '#76b851', 5, 677, 684, 140, .95, lift=16)+strew(['#ffb3cd', '#ffffff', '#c6aaf7', '#ffe08a'], '#6cae48', 12, 726, 743, 84, 1.15, ((440, 580), (1180, 1260)))+at(510, 738, can, .95)+at(1220, 738, toyball(), 1.15)
    save_layers('garden', air, far, o)

def house():
    b, l, d = C['berry']; o = ''
    # pencil chimney
    pen = path('M-15 0L-15 -62L0 -92L15 -62L15 0Z', '#ffc83d')+path('M5 0L5 -66L9 -74L15 -62L15 0Z', '#f0981f')+path('M-15 -62L0 -92L15 -62C10 -57 5 -57 0 -62C-5 -57 -10 -57 -15 -62Z', '#ffe3b8')+path('M-5.5 -81L0 -92L5.5 -81C2 -79 -2 -79 -5.5 -81Z', '#5b3a2b')
    o += g(pen, 'translate(74 -150)')
    gable = 'M-96 0L-96 -132L0 -214L96 -132L96 0Z'
    o += path(gable, '#fff1d6')+path('M78 0L78 -148L96 -132L96 0Z', '#f0d9ae')+path('M-96 0L-96 -12L96 -12L96 0Z', '#f0d9ae')
    # roof: an open book laid over the house
    roof = lambda dy: f'M-142 {-100+dy}Q-74 {-146+dy} 0 {-226+dy}Q74 {-146+dy} 142 {-100+dy}'
    o += path('M-96 -126L0 -204L96 -126L96 -104L0 -184L-96 -104Z', '#dcbf8c')
    o += line(roof(17), '#e6d2a8', 17)+line(roof(14), '#fffaf0', 14)+line(roof(15), '#e6d2a8', 2)+line(roof(2), d, 20)+line(roof(-2), b, 20)
    o += line('M-124 -117Q-92 -136 -64 -160', l, 5)
    # door, window, star
    door = 'M-24 0L-24 -50C-24 -80 24 -80 24 -50L24 0Z'
    o += g(path('M-31 0L-31 -50C-31 -90 31 -90 31 -50L31 0Z', '#e6d2a8')+shaded(door, C['sky'][0], C['sky'][2], -4, 0, 'e')+circle(0, -46, 9, '#ffe08a')+circle(14, -26, 3.4, '#ffe08a'), 'translate(-34 0)')
    o += g(circle(0, 0, 27, '#e6d2a8')+circle(0, 0, 21, '#a8e0f5')+path('M-18 9C-10 -8 4 -14 17 -11C20 6 10 20 0 21C-8 21 -15 16 -18 9Z', '#c8eefb')+line('M0 -20L0 20M-20 0L20 0', '#fffaf0', 5), 'translate(48 -64)')
    o += g(rrect(-30, 0, 60, 13, 5, '#c98552')+''.join(g(flower(c), f'translate({x} 2) scale(.8)') for x, c in ((-18, '#ff77a4'), (0, '#fffdf8'), (18, '#ff9a3d'))), 'translate(48 -38)')
    o += g(soft(star_d(11, .54), '#ffc83d', 7), 'translate(0 -160)')+soft('M-66 0L-2 0L2 8L-70 8Z', '#e0c79a', 6)
    return o
def home():
    o = sky('#7fcdf4', '#eefaff')
    for x, y, s in ((120, 150, 1), (440, 120, .9), (1030, 236, .62), (1440, 230, .8), (1610, 120, .8), (518, -44, .46), (1152, -60, .42), (196, -50, .7), (1520, -54, .6)): o += at(x, y, cloud(), s, 95)
    h, f = hill(398, [(1, 34, 2.6), (2, 16, 1)], '#d3efb5'); o += h
    for x, s in ((60, .5), (420, .5), (476, .42), (980, .46), (1560, .55), (1620, .45)): o += at(x, f(x)+6, tree('#b4dd98', '#cdeab6', '#a0d083', '#c9b08c', '#bda17b'), s, 60)
    h, f = hill(452, [(1, 20, 5.2), (2, 14, 4)], '#b9e394'); o += h
    o += path(f'M1166 474C1150 492 1090 500 1040 526C980 556 940 590 920 640C908 670 898 708 892 {LOW}L1112 {LOW}C1104 714 1104 676 1110 640C1116 604 1140 574 1180 546C1214 520 1226 496 1220 474Z', '#f8e6bd')
    o += path(f'M1220 474C1226 496 1214 520 1180 546C1140 574 1116 604 1110 640C1104 676 1104 714 1112 {LOW}L1096 {LOW}C1089 714 1090 676 1096 640C1102 602 1126 570 1168 542C1202 518 1214 496 1208 474Z', '#ecd3a0')
    for x, s in ((330, 1), (1500, 1.05)): o += at(x, f(x)+14, tree(), s, 64)
    o += at(1226, 470, house(), .98)+at(1352, 476, bush(), .8)+at(1110, 470, bush(), .6)
    h, f = hill(560, [(1, 10, .6), (3, 6, 2)], '#9bd673')
    o += at(1620, 520, fence(4), .9)+at(30, 520, fence(5), .9)
    gr = f'M0 566C200 540 420 536 620 552C760 563 860 590 930 640C958 660 972 686 966 708C960 730 944 742 930 {LOW}L0 {LOW}Z'; gr2 = f'M1704 566C1560 540 1380 552 1260 580C1200 594 1150 612 1120 640C1096 662 1084 684 1090 708C1096 730 1110 742 1122 {LOW}L1704 {LOW}Z'
    o += path(gr, '#9bd673')+path(gr, '#8acb62', transform='translate(0 12)')+path(gr2, '#9bd673')+path(gr2, '#8acb62', transform='translate(0 12)')
    for x, y, c in ((70, 610, 0), (210, 596, 1), (330, 622, 2), (470, 590, 0), (700, 606, 3), (780, 628, 1), (1250, 618, 2), (1350, 592, 0), (1460, 622, 3), (1570, 590, 1), (1660, 618, 2)): o += at(x, y, flower(['#ffffff', '#ffb3cd', '#ffe08a', '#c6aaf7'][c]), .95)
    for x, y in ((140, 624), (400, 606), (620, 616), (1300, 612), (1520, 608)): o += at(x, y, grass('#76b851'))
    for x, y, c in ((60, 683, 3), (250, 678, 0), (396, 683, 3), (590, 679, 2), (806, 684, 0), (1190, 684, 1), (1372, 677, 0), (1540, 682, 2)): o += at(x, y, flower(['#ffffff', '#ffb3cd', '#ffe08a', '#c6aaf7'][c]), .95)
    for x, y, c in ((140, 736, 1), (326, 738, 2), (482, 728, 1), (706, 736, 3), (890, 734, 2), (1250, 738, 2), (1320, 728, 3), (1450, 740, 1), (1630, 732, 0)): o += at(x, y, flower(['#ffffff', '#ffb3cd', '#ffe08a', '#c6aaf7'][c]), 1.15)
    for x, y in ((30, 742), (226, 740), (404, 742), (580, 736), (800, 742), (1160, 736), (1390, 738), (1550, 742)): o += at(x, y, grass('#6cae48'), 1.15)
    save('home', o)

def make():
    for f in (meadow, seaside, forest, room, garden, celebration, home): f()
