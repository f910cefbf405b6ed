"""the things that characters hold, wear and ride; 0,0 is where they are held or stand"""
import os, sys
from xml.etree import ElementTree
sys.path.append(os.path.join(os.path.dirname(os.path.abspath(__file__)), '../art'))
from kit import *
from palette import *
def soft(d, c, w=4, **k): return path(d, c, stroke=c, stroke_width=w, stroke_linejoin='round', stroke_linecap='round', **k)
def rr(x, y, w, h, r, c, **k): return f'<rect x="{n(x)}" y="{n(y)}" width="{n(w)}" height="{n(h)}" rx="{n(r)}" fill="{c}"{attrs(k)}/>'
def rrd(x, y, w, h, r):
    k = r*.4477
    return f'M{x+r} {y}L{x+w-r} {y}C{x+w-k} {y} {x+w} {y+k} {x+w} {y+r}L{x+w} {y+h-r}C{x+w} {y+h-k} {x+w-k} {y+h} {x+w-r} {y+h}L{x+r} {y+h}C{x+k} {y+h} {x} {y+h-k} {x} {y+h-r}L{x} {y+r}C{x} {y+k} {x+k} {y} {x+r} {y}Z'
def disc(x, y, r): k = r*.5523; return f'M{x} {y-r}C{x+k} {y-r} {x+r} {y-k} {x+r} {y}C{x+r} {y+k} {x+k} {y+r} {x} {y+r}C{x-k} {y+r} {x-r} {y+k} {x-r} {y}C{x-r} {y-k} {x-k} {y-r} {x} {y-r}Z'
def g(body, t): return f'<g transform="{t}">{body}</g>'
def star(r, k=.52, x=0, y=0): return 'M'+'L'.join(f'{x+math.sin(i*math.pi/5)*(r if i % 2 == 0 else r*k):.2f} {y-math.cos(i*math.pi/5)*(r if i % 2 == 0 else r*k):.2f}' for i in range(10))+'Z'
def sun(i): return C['sun'][i]
T = {}
FINISHED = ['board']   # drawings that lie in the folder already

# ---------------------------------------------------------------- signs and marks
T['mark-a'] = line('M-21 30L0 -30L21 30M-14 12H14', C['sky'][2], 13, transform='translate(0 3)')+line('M-21 30L0 -30L21 30M-14 12H14', C['sky'][0], 13)
T['mark-star'] = soft(star(26), sun(2), 13, transform='translate(0 5)')+soft(star(26), sun(0), 13)+line('M-16 -7C-11 -8 -8 -10 -6 -14', sun(1), 5)
heart = 'M0 26C-20 10 -31 0 -31 -14C-31 -32 -7 -34 0 -17C7 -34 31 -32 31 -14C31 0 20 10 0 26Z'
T['mark-heart'] = soft(heart, C['candy'][2], 6, transform='translate(0 4)')+soft(heart, C['candy'][0], 6)+line('M-21 -14C-20 -19 -17 -22 -13 -22', C['candy'][1], 5)
post = rr(-6, -92, 12, 112, 6, '#b9743a')+rr(-6, -92, 8, 112, 4, '#d9965a')
plate = rrd(-62, -176, 124, 88, 18); inner = rrd(-53, -167, 106, 70, 11)
T['sign'] = post+shaded(plate, C['leaf'][0], C['leaf'][2], 0, -5)+path(inner, MILK)+g(line('M-26 0H20M4 -17L23 0L4 17', C['leaf'][2], 12, transform='translate(0 3)')+line('M-26 0H20M4 -17L23 0L4 17', C['leaf'][0], 12), 'translate(0 -132)')

stick = rr(-6, -48, 12, 66, 6, '#b9743a')+rr(-6, -48, 8, 66, 4, '#d9965a')
T['paddle'] = stick+shaded(disc(0, -96, 52), '#ffb347', '#dd7f1c', 0, -5)+ell(0, -97, 42, 42, '#ecdcc0')+ell(0, -95.5, 42, 41, MILK)+g(T['mark-star'], 'translate(0 -97) scale(.86)')

# ---------------------------------------------------------------- worn
whistle = 'M-6 -8L19 -8C34 -8 40 2 39 12C38 24 28 31 17 30C6 29 1 21 1 12L1 7L-6 7Z'
T['whistle'] = line('M34 26C40 34 48 34 50 44', sun(2), 4)+shaded(whistle, C['berry'][0], C['berry'][2], -2, -4)+rr(-11, -9, 11, 17, 4, sun(2))+rr(-11, -9, 11, 14, 4, sun(0))+ell(19, 12, 7.5, 7.5, C['berry'][2])+ell(18.5, 11, 4, 4, '#7a2a32')+line('M8 -3L22 -3', C['berry'][1], 4)
T['tweet'] = ''.join(line(f'M{x} {-h+4}C{x+h*.42} {-h*.4+4} {x+h*.42} {h*.4+4} {x} {h+4}', '#ffffff', 6) for x, h in ((56, 11), (69, 19), (82, 27)))
dome = 'M-66 30C-72 -14 -42 -46 0 -46C42 -46 72 -14 66 30C40 39 -40 39 -66 30Z'
def seg(x0, x1, c): return path(f'M0 -48C{x0*.55} -44 {x0} -14 {x0*1.04} 40L{x1*1.04} 40C{x1} -14 {x1*.55} -44 0 -48Z', c)
T['cap'] = g(inside(dome, path(dome, C['berry'][0])+seg(-66, -24, C['berry'][0])+seg(-24, 24, sun(0))+seg(24, 72, C['sky'][0])+path('M-80 20C-40 32 40 32 80 20L80 44L-80 44Z', BARK, opacity=.14), 'd')+line('M-50 2C-47 -15 -38 -27 -27 -33', C['berry'][1], 6)+\
    shaded('M-72 24C-40 36 40 36 72 24C78 30 76 40 68 43C36 52 -36 52 -68 43C-76 40 -78 30 -72 24Z', C['leaf'][0], C['leaf'][2], 0, -5), 'scale(.82)')
blade = 'M0 -6C16 -19 50 -20 58 -9C62 -1 48 6 30 5C16 4 8 2 0 3Z'
T['propeller'] = rr(-4, -4, 8, 22, 3, '#9a7a5a')+soft(blade, C['tangerine'][2], 3, transform='translate(0 3)')+soft(blade, C['tangerine'][0], 3)+g(soft(blade, C['tangerine'][2], 3, transform='translate(0 3)')+soft(blade, C['tangerine'][0], 3), 'scale(-1 1)')+ell(0, -1, 8, 8, C['berry'][2])+ell(0, -2.5, 7.5, 7, C['berry'][0])
T['propeller-fast'] = rr(-4, -4, 8, 22, 3, '#9a7a5a')+ell(0, -2, 64, 13, C['tangerine'][1], opacity=.75)+line('M-50 -3C-36 -9 -14 -10 2 -9M48 0C36 5 18 7 4 6', MILK, 4, opacity=.8)+ell(0, -1, 8, 8, C['berry'][2])+ell(0, -2.5, 7.5, 7, C['berry'][0])

# ---------------------------------------------------------------- ridden
def wheel(x, y, r, c): return ell(x, y, r, r, '#5a4a52')+ell(x, y, r*.45, r*.45, c)
deck = 'M-88 -12C-84 -3 -74 2 -62 2L62 2C74 2 84 -3 88 -12C93 -10 93 -5 90 1C85 11 75 14 62 14L-62 14C-75 14 -85 11 -90 1C-93 -5 -93 -10 -88 -12Z'
T['skateboard'] = wheel(-50, 20, 10, sun(0))+wheel(50, 20, 10, sun(0))+shaded(deck, C['candy'][0], C['candy'][2], 0, -5)+line('M-56 4H-30', C['candy'][1], 4)
ball = disc(0, -62, 62)
horn = lambda k: soft(f'M{k*18} -116C{k*14} -136 {k*20} -150 {k*30} -150C{k*42} -150 {k*44} -136 {k*38} -112Z', C['lagoon'][2], 5)+soft(f'M{k*19} -116C{k*16} -136 {k*21} -148 {k*30} -148C{k*39} -148 {k*41} -136 {k*35} -114Z', C['lagoon'][0], 3)
T['hopper'] = horn(-1)+horn(1)+shaded(ball, C['lagoon'][0], C['lagoon'][2], -4, -8)+line('M-44 -78C-42 -90 -35 -100 -26 -105', C['lagoon'][1], 9)+ell(-17, -66, 6, 8, BARK)+ell(17, -66, 6, 8, BARK)+line('M-15 -46Q0 -33 15 -46', BARK, 5)
pent = lambda x, y, r, a=0: 'M'+'L'.join(f'{x+math.sin(math.radians(a+72*i))*r:.2f} {y-math.cos(math.radians(a+72*i))*r:.2f}' for i in range(5))+'Z'
T['football'] = inside(disc(0, 0, 25), path(disc(0, 0, 25), '#cfd6e2')+path(disc(-2, -4, 25), '#ffffff')+soft(pent(0, 0, 9), '#5a5466', 2)+''.join(soft(pent(math.sin(math.radians(72*i))*24, -math.cos(math.radians(72*i))*24, 8, 36+72*i), '#5a5466', 2) for i in range(5))+''.join(line(f'M{math.sin(math.radians(72*i))*9:.2f} {-math.cos(math.radians(72*i))*9:.2f}L{math.sin(math.radians(72*i))*18:.2f} {-math.cos(math.radians(72*i))*18:.2f}', '#b9c1d0', 2.4) for i in range(5)))
T['pogo-top'] = rr(-7, -150, 14, 130, 6, C['grape'][2])+rr(-7, -150, 9, 128, 4.5, C['grape'][0])+rr(-38, -158, 76, 15, 7.5, C['berry'][2])+rr(-38, -159, 76, 12, 6, C['berry'][0])+rr(-32, -34, 64, 12, 6, C['tangerine'][2])+rr(-32, -35, 64, 9, 4.5, C['tangerine'][0])+line('M-3 -136V-70', C['grape'][1], 3.4)
T['pogo-spring'] = rr(-4, -24, 8, 28, 4, '#8b8fa3')+''.join(line(f'M-11 {-20+i*7}L11 {-16+i*7}', '#c6cad8', 5) for i in range(3))+rr(-9, -2, 18, 9, 4, '#5a4a52')

# ---------------------------------------------------------------- a cart to push
basket = 'M-66 -86L74 -86L62 -36C61 -31 58 -28 52 -28L-42 -28C-49 -28 -52 -31 -53 -36Z'
fruit = ell(-32, -92, 20, 20, C['berry'][2])+ell(-33, -95, 19, 18, C['berry'][0])+line('M-33 -112C-33 -118 -30 -121 -27 -122', '#7a4a2a', 4)+ell(8, -95, 23, 22, C['tangerine'][2])+ell(7, -98, 22, 20, C['tangerine'][0])+soft('M34 -88C30 -112 46 -128 62 -126C58 -112 62 -98 56 -86Z', sun(2), 4)+soft('M34 -88C31 -110 46 -126 59 -124C54 -112 56 -98 52 -86Z', sun(0), 2)
T['cart'] = line('M-62 -84L-84 -118L-112 -118', '#c9cfdd', 9)+line('M-62 -85L-84 -120L-112 -120', '#eef1f7', 5)+rr(-122, -126, 30, 13, 6.5, C['berry'][0])+fruit+shaded(basket, C['sky'][0], C['sky'][2], 0, -6)+soft('M-70 -86H78', C['sky'][2], 11, transform='translate(0 2)')+soft('M-70 -87H78', C['sky'][1], 9)+''.join(line(f'M{x} -74L{x*.86+1} -42', C['sky'][1], 5) for x in (-40, -16, 8, 32, 56))+line('M-42 -24L-38 -14M48 -24L44 -14', '#9aa3b8', 8)
T['cart-wheel'] = ell(0, 0, 15, 15, '#5a4a52')+ell(0, 0, 8.5, 8.5, sun(0))+line('M0 -7V7M-7 0H7', sun(2), 3)

# ---------------------------------------------------------------- music: toys in clear colours, so that they stand out from fur and shirt
rec = 'M-6 -2C-7 -9 7 -9 6 -2L7 16L9 96C9 102 13 106 12 112C8 116 -8 116 -12 112C-13 106 -9 102 -9 96L-7 16Z'
T['flute'] = shaded(rec, '#f3cf98', '#c98f4e', -2, 0)+path('M-8 13L8 13L8.5 24L-8.5 24Z', C['berry'][0])+path('M-10.5 92L10.5 92L12 101L-12 101Z', C['berry'][0])+''.join(ell(0, y, 3, 3, '#7a4a2a') for y in (36, 48, 60, 72, 83))
bell = 'M64 -8C80 -10 92 -18 100 -34C105 -34 108 -31 108 -26L108 26C108 31 105 34 100 34C92 18 80 10 64 8Z'
T['trumpet'] = line('M6 2H66', C['berry'][2], 11, transform='translate(0 2)')+line('M26 6C26 30 74 30 74 6', C['berry'][2], 9)+line('M26 4C26 27 74 27 74 4', C['berry'][0], 7)+line('M6 0H66', C['berry'][0], 9)+''.join(rr(x, -17, 9, 26, 4, sun(2))+rr(x, -18, 9, 23, 4, sun(0)) for x in (34, 46, 58))+shaded(bell, C['berry'][0], C['berry'][2], 0, -5)+ell(107, 0, 7, 33, sun(2))+ell(106, -1, 6, 32, sun(0))+soft('M-2 -5L8 -3L8 3L-2 5Z', sun(2), 3)
sax = 'M0 0C14 -6 24 0 26 12L38 84C42 100 62 100 66 84L72 46C73 38 88 38 88 46C90 62 88 80 80 98C70 122 34 122 24 98C20 88 18 70 14 40L9 16C8 11 4 10 -2 11Z'
T['sax'] = shaded(sax, '#ffb52e', '#d9741c', -4, -3)+ell(80, 43, 16, 8, '#d9741c')+ell(80, 41, 14, 6.5, '#7d3b12')+''.join(ell(26+i*3.4, 34+i*16, 5, 5, MILK)+ell(26+i*3.4, 33+i*16, 3.2, 3.2, '#f6d98a') for i in range(4))+soft('M-9 1L5 -2L6 9L-9 11Z', BARK, 3)+line('M18 12L22 34', '#ffe08a', 4)
T['note-1'] = soft('M6 -26L6 10', C['grape'][0], 5)+ell(-2, 11, 10, 8, C['grape'][0], -18)+line('M6 -26C8 -16 20 -16 18 -4', C['grape'][0], 5)
T['note-2'] = line('M-10 8V-22L14 -27V3', C['candy'][0], 5.5)+line('M-10 -15L14 -20', C['candy'][0], 6)+ell(-17, 9, 9, 7, C['candy'][0], -18)+ell(7, 4, 9, 7, C['candy'][0], -18)

# ---------------------------------------------------------------- play
def toyball(c): return shaded(disc(0, 0, 17), C[c][0], C[c][2], -2, -4)+line('M-9 -4C-8 -8 -6 -10 -3 -11', C[c][1], 4.4)
for i, c in enumerate(('berry', 'sun', 'leaf')): T[f'ball-{i+1}'] = toyball(c)
b, l, d = '#f4483f', '#ff9c8e', '#cc2c35'
body = 'M0 -112C36 -112 54 -86 52 -58C50 -30 24 -4 0 -4C-24 -4 -50 -30 -52 -58C-54 -86 -36 -112 0 -112Z'
T['balloon'] = line('M0 -86C10 -64 -9 -46 0 -26C5 -14 0 -6 0 4', '#8f7a66', 3)+g(soft('M0 -4L-7 7L7 7Z', d, 4)+shaded(body, b, d, -5, -5)+line('M-34 -74C-32 -87 -25 -95 -15 -99', l, 9)+ell(-36, -59, 4.5, 5.5, l), 'translate(0 -92) scale(.94)')
T['bubble'] = ell(0, 0, 38, 38, '#bfeaff', opacity=.42)+'<circle cx="0" cy="0" r="37" fill="none" stroke="#ffffff" stroke-width="4"/>'+line('M-24 -8C-22 -18 -15 -24 -7 -26', '#ffffff', 6)+ell(-25, 3, 3, 3.6, '#ffffff')+line('M25 10C22 18 17 23 10 26', '#ffc3ea', 5, opacity=.8)
T['pop'] = ''.join(line(f'M{math.sin(math.radians(45*i))*24:.1f} {-math.cos(math.radians(45*i))*24:.1f}L{math.sin(math.radians(45*i))*(44 if i%2 else 38):.1f} {-math.cos(math.radians(45*i))*(44 if i%2 else 38):.1f}', '#ffffff' if i % 2 else '#8bd4f4', 7) for i in range(8))
def bits(spread, size, seed, fall=0, count=26):
    import random; r = random.Random(seed); o = ''
    cols = [C[c][0] for c in ('berry', 'sun', 'sky', 'leaf', 'candy', 'grape', 'tangerine')]
    for i in range(count):
        a = -1.45+2.9*(i+r.random())/count; q = spread*(.35+.65*r.random()**.6); x, y = math.sin(a)*q*1.15, -math.cos(a)*q*.8+fall*r.uniform(.5, 1.25)
        o += rr(-size/2, -size*.36, size, size*.72, 3, cols[i*3 % 7], transform=f'translate({n(x)} {n(y)}) rotate({r.randint(0, 170)})') if i % 3 else ell(x, y, size*.44, size*.44, cols[i*3 % 7])
    return o
T['confetti-1'] = bits(44, 15, 2, 0, 16); T['confetti-2'] = bits(128, 18, 3, 6); T['confetti-3'] = bits(176, 18, 4, 70); T['confetti-4'] = bits(190, 17, 5, 176)
apple = 'M0 -13C10 -24 34 -20 33 4C32 24 18 34 8 32C3 31 -3 31 -8 32C-18 34 -32 24 -33 4C-34 -20 -10 -24 0 -13Z'
def applepic(bites):
    cut = ''.join(f'M{x+r} {y}A{r} {r} 0 1 0 {x-r} {y}A{r} {r} 0 1 0 {x+r} {y}Z' for x, y, r in bites)
    o = line('M0 -12C-1 -20 2 -27 7 -30', '#7a4a2a', 5)+soft('M4 -20C10 -32 24 -32 30 -27C24 -17 12 -14 4 -20Z', C['leaf'][0], 3)+shaded(apple, C['berry'][0], C['berry'][2], -3, -4)+line('M-22 -2C-21 -9 -17 -12 -12 -13', C['berry'][1], 5.5)
    return o if not bites else o+''.join(inside(apple, ell(x, y, r, r, '#fff1c9')+ell(x+3, y, r-4.5, r-4.5, '#ffe6a8'), 'q'+str(i)) for i, (x, y, r) in enumerate(bites))
T['apple'] = applepic([]); T['apple-bitten'] = applepic([(-33, -3, 15)]); T['apple-half'] = applepic([(-33, -4, 16), (-27, 16, 14), (-14, -19, 12)])
T['table'] = rr(-104, -84, 17, 86, 7, '#b9743a')+rr(87, -84, 17, 86, 7, '#b9743a')+rr(-104, -84, 11, 82, 5, '#d9965a')+rr(87, -84, 11, 82, 5, '#d9965a')+rr(-92, -78, 184, 22, 4, '#c07f45')+shaded(rrd(-128, -104, 256, 30, 13), '#efb377', '#c98548', 0, -8)+line('M-108 -95H-66', '#ffd7a8', 5)
T['z'] = line('M-9 -11H9L-9 11H10', C['sky'][2], 7.5, transform='translate(0 2.5)')+line('M-9 -11H9L-9 11H10', '#ffffff', 7)
mud = '#7a4a2a'
T['mud-face'] = ell(-66, 30, 9, 7, mud, 20)+ell(-52, 40, 4.5, 4, mud)+ell(60, -26, 10, 7.5, mud, -24)+ell(74, -14, 4.5, 4, mud)+ell(26, 46, 6.5, 5, mud)
T['splash'] = ''.join(soft(f'M{x} 0C{x+a} {-h*.5} {x+a*1.4} {-h*.9} {x+a*1.7} {-h}C{x+a*1.9+8} {-h*.86} {x+a+13} {-h*.4} {x+16} 0Z', mud, 5) for x, a, h in ((-70, -22, 44), (-44, -12, 70), (-14, -2, 50), (20, 8, 72), (46, 18, 46)))+ell(-112, -54, 8, 8, mud)+ell(-74, -94, 6.5, 7, mud)+ell(100, -62, 8, 8, mud)+ell(70, -98, 6, 6.5, mud)+ell(4, -84, 6, 7, mud)

def bounds(body):
    """the box round everything that is seen, through all transforms and clips"""
    clips = {}; NS = '{http://www.w3.org/2000/svg}'
    def mul(a, b): return (a[0]*b[0]+a[2]*b[1], a[1]*b[0]+a[3]*b[1], a[0]*b[2]+a[2]*b[3], a[1]*b[2]+a[3]*b[3], a[0]*b[4]+a[2]*b[5]+a[4], a[1]*b[4]+a[3]*b[5]+a[5])
    def matrix(text):
        m = (1, 0, 0, 1, 0, 0)
        for kind, values in re.findall(r'(\w+)\(([^)]*)\)', text or ''):
            v = [float(x) for x in re.findall(r'-?[\d.]+(?:e-?\d+)?', values)]
            if kind == 'translate': t = (1, 0, 0, 1, v[0], v[1] if len(v) > 1 else 0)
            elif kind == 'scale': t = (v[0], 0, 0, v[-1], 0, 0)
            else:
                c, s = math.cos(math.radians(v[0])), math.sin(math.radians(v[0])); x, y = v[1:] if len(v) > 2 else (0, 0)
                t = (c, s, -s, c, x-c*x+s*y, y-s*x-c*y)
            m = mul(m, t)
        return m
    def box(e, m):
        m = mul(m, matrix(e.get('transform'))); g = lambda k: float(e.get(k, 0)); tag = e.tag.replace(NS, ''); points = []; out = []
        if tag == 'clipPath': clips['url(#'+e.get('id')+')'] = e; return None
        if tag == 'path': points = pathpoints(e.get('d'))
        elif tag == 'rect': points = [(g('x')+a*g('width'), g('y')+b*g('height')) for a in (0, 1) for b in (0, 1)]
        elif tag in ('ellipse', 'circle'):
            rx, ry = (g('r'),)*2 if tag == 'circle' else (g('rx'), g('ry')); points = [(g('cx')+rx*math.cos(i*math.pi/8), g('cy')+ry*math.sin(i*math.pi/8)) for i in range(16)]
        w = g('stroke-width')/2 if e.get('stroke') else 0
        if points: out = [(m[0]*x+m[2]*y+m[4]+a*w*k, m[1]*x+m[3]*y+m[5]+b*w*k) for x, y in points for a, b in ((-1, -1), (1, 1)) for k in (math.hypot(m[0], m[1]),)]
        for child in e:
            b = box(child, m)
            if b: out += [b[:2], b[2:]]
        if not out: return None
        b = [min(x for x, y in out), min(y for x, y in out), max(x for x, y in out), max(y for x, y in out)]
        if e.get('clip-path'):
            c = box(next(iter(clips[e.get('clip-path')])), m); b = [max(b[0], c[0]), max(b[1], c[1]), min(b[2], c[2]), min(b[3], c[3])]
        return b
    b = box(ElementTree.fromstring(f'<svg xmlns="http://www.w3.org/2000/svg">{body}</svg>'), (1, 0, 0, 1, 0, 0))
    return b[0]-1.5, b[1]-1.5, b[2]+1.5, b[3]+1.5

def make(folder):
    pictures = {}
    for name in FINISHED:
        x, y, w, h = (int(v) for v in re.search(r'viewBox="([^"]+)"', open(f'{folder}/{name}.svg').read())[1].split()); pictures[name] = dict(file=f'props/{name}.svg', pivot=[-x, -y], size=[w, h])
    for name, body in T.items():
        text, (px, py, w, h) = svg(body, bounds(body)); open(f'{folder}/{name}.svg', 'w').write(text)
        pictures[name] = dict(file=f'props/{name}.svg', pivot=[px, py], size=[w, h])
    return pictures
