"""Whole scenes for the puzzles: put together from pictures of the catalogue before drawn grounds.
A thing is (picture, middle x, foot y, height) or (..., 'turn')."""
import json, os
from kit import *
import pictures as P
W, H = 520, 440          # three strips to be swapped
TW, TH = 390, 330        # three parts, one above the other

cloud = lambda x, y, s=1, c='#ffffff': at(x, y, s, F('M-46 14C-62 14 -64 -8 -44 -10C-42 -32 -12 -36 -4 -20C8 -34 34 -26 34 -8C54 -10 58 14 40 14Z', c))
sun = lambda x, y, s=1: at(x, y, s, O(0, 0, 34, 'sun'), *[L(f'M{math.sin(a)*44} {-math.cos(a)*44}L{math.sin(a)*56} {-math.cos(a)*56}', 'sun', 9) for a in [i*.785 for i in range(8)]])
rect = lambda x, y, w, h, c: F(f'M{x} {y}h{w}v{h}h{-w}Z', c)
def hills(sky, far, near, y=250): return rect(0, 0, W, H, sky)+F(f'M0 {y}Q110 {y-70} 260 {y-10}T520 {y-30}V440H0Z', far)+F(f'M0 {y+70}Q150 {y+20} 300 {y+64}T520 {y+50}V440H0Z', near)
def road(y, c='#7d8791'): return rect(0, y, W, 60, c)+L(f'M16 {y+30}H510', '#ffffff', 6, stroke_dasharray='34 30')
def stars(n, seed=3): return ''.join(F(star((i*173+seed*40) % 505+7, (i*i*37+i*89+seed*23) % 400+10, 5+i % 3*2, 2.4+i % 3, soft=1), '#fff3bf') for i in range(n))
def floor(wall, ground, y=300): return rect(0, 0, W, H, wall)+rect(0, y, W, H-y, ground)+rect(0, y-8, W, 14, '#ffffff')
def bubbles(*p): return ''.join(O(x, y, r, '#ffffff', opacity=.45) for x, y, r in p)

S25 = {
 'Farm': (hills('#a9e2fb', '#b5e58f', '#86cf66')+sun(60, 60)+cloud(220, 60, 1.1)+cloud(430, 44, .8), [('=Barn', 130, 262, 180), ('deciduous-tree', 450, 270, 170), ('tractor', 286, 372, 178), ('cow', 450, 400, 128, 'turn'), ('rooster', 74, 400, 92), ('pig', 180, 430, 74)]),
 'Under the Sea': (rect(0, 0, W, H, '#5cc3ee')+F('M0 0H520V70Q390 100 260 66T0 84Z', '#a4e3fa')+F('M0 380Q120 340 260 376T520 356V440H0Z', '#f4dc9a')+bubbles((330, 50, 12), (352, 26, 8), (60, 220, 10), (490, 200, 12), (150, 320, 8)), [('whale', 250, 246, 190), ('coral', 74, 422, 120), ('octopus', 420, 416, 130), ('tropical-fish', 446, 140, 78), ('fish', 80, 120, 62, 'turn'), ('crab', 250, 424, 78), ('jellyfish', 60, 270, 90)]),
 'Beach': (rect(0, 0, W, H, '#a4e1fb')+rect(0, 180, W, 90, '#3fb3e3')+F('M0 244Q140 226 280 250T520 238V440H0Z', '#fbe3a6')+sun(454, 62)+cloud(180, 50), [('sailboat', 300, 226, 150), ('palm-tree', 84, 318, 270), ('beach-with-umbrella', 392, 404, 160), ('crab', 84, 420, 74), ('=Bucket and Spade', 222, 408, 104)]),
 'Town': (hills('#b4e6fb', '#c4ecaa', '#9fdc83', 230)+cloud(90, 50)+cloud(330, 36, .8)+road(350), [('house', 96, 268, 150), ('school', 262, 268, 180), ('deciduous-tree', 430, 270, 150), ('vertical-traffic-light', 492, 356, 120), ('bus', 200, 408, 140), ('automobile', 414, 412, 86)]),
 'Space': (rect(0, 0, W, H, '#26336b')+stars(46)+F('M0 396Q260 330 520 396V440H0Z', '#c9cede')+E(110, 410, 30, 8, '#a9b0c4')+E(390, 398, 40, 9, '#a9b0c4'), [('rocket', 270, 318, 260), ('ringed-planet', 92, 150, 110), ('full-moon', 446, 120, 86), ('flying-saucer', 446, 290, 100), ('=Robot', 92, 410, 136)]),
 'Snow': (hills('#cdeaf8', '#eaf6fc', '#ffffff', 240)+cloud(110, 50)+cloud(420, 60, .9)+''.join(O((i*97) % 520, (i*61) % 230+8, 4, '#ffffff') for i in range(34)), [('house', 110, 270, 140), ('evergreen-tree', 450, 300, 220), ('evergreen-tree', 362, 270, 130), ('snowman', 246, 410, 250), ('penguin', 430, 414, 110), ('sled', 80, 412, 92)]),
 'Savanna': (rect(0, 0, W, H, '#ffe1a0')+F('M0 250Q120 220 260 244T520 232V440H0Z', '#f2c063')+F('M0 330Q150 300 300 326T520 320V440H0Z', '#dfa648')+sun(430, 70, 1.2), [('palm-tree', 474, 300, 190), ('giraffe', 92, 330, 290), ('elephant', 276, 384, 200), ('zebra', 446, 410, 138), ('~Lion', 92, 428, 130)]),
 'Forest': (rect(0, 0, W, H, '#c6eeb4')+F('M0 210Q130 170 260 206T520 190V440H0Z', '#93d477')+F('M0 320Q150 286 300 316T520 304V440H0Z', '#6cbb58'), [('evergreen-tree', 70, 300, 260), ('deciduous-tree', 430, 300, 270), ('owl', 436, 176, 92), ('~Bear', 262, 380, 180), ('hedgehog', 414, 412, 88), ('rabbit', 92, 420, 110), ('mushroom', 190, 428, 54)]),
 'Playground': (hills('#aee4fb', '#bbe89c', '#93d676', 230)+sun(66, 60)+cloud(300, 54), [('playground-slide', 128, 364, 230), ('=Swing', 300, 330, 190), ('=Seesaw', 400, 424, 110), ('deciduous-tree', 460, 300, 190), ('soccer-ball', 238, 424, 56)]),
 'Bedroom': (floor('#cfe9fb', '#e9c48d')+S(rr(176, 40, 130, 110, 8), 'wood', F(rr(188, 50, 106, 84), '#26406e'), F(star(270, 76, 12, 5), 'sun'), F('M220 66A20 20 0 1 0 236 96A24 24 0 0 1 220 66Z', 'sun'))+E(260, 400, 170, 30, 'berry+'), [('=Wardrobe', 434, 330, 260), ('bed', 206, 356, 180), ('=Lamp', 46, 330, 130), ('teddy-bear', 330, 420, 118), ('=Ball', 116, 424, 66)]),
 'Kitchen': (floor('#fff0c4', '#e58f6b', 310)+F(rr(20, 112, 160, 13, 5), 'wood'), [('teapot', 66, 113, 66), ('=Jug', 138, 113, 64), ('=Cooker', 100, 350, 190), ('=Fridge', 440, 350, 290), ('=Table', 270, 420, 150), ('birthday-cake', 270, 320, 120), ('=Cup', 350, 320, 44)]),
 'Birthday': (rect(0, 0, W, H, '#ffdff0')+''.join(F(po(f'{x} {24+abs(260-x)*-.05+14} {x+46} {24+abs(260-x-46)*-.05+14} {x+23} 84', 3), c) for x, c in zip(range(6, 510, 52), ('berry', 'sun', 'sky', 'leaf', 'grape')*2))+rect(0, 350, W, 90, '#ffb9d9'), [('balloon', 70, 270, 170), ('balloon > blue 340 20', 450, 250, 170), ('birthday-cake', 260, 396, 250), ('wrapped-gift', 92, 420, 120), ('=Jack in the Box', 430, 424, 140)]),
 'In the Air': (rect(0, 0, W, H, '#8fd8f8')+F('M0 380Q130 340 260 370T520 352V440H0Z', '#a5e184')+cloud(80, 70, 1.3)+cloud(420, 220, 1.2)+cloud(110, 300, 1.1), [('airplane', 262, 296, 250), ('=Hot Air Balloon', 452, 160, 140), ('rainbow', 60, 430, 90), ('helicopter', 400, 400, 90), ('bird', 60, 190, 66, 'turn')]),
 'Railway': (hills('#bfe9fb', '#bde99e', '#8fd272', 220)+cloud(250, 44, 1.1)+rect(0, 378, W, 16, '#8a6a50')+''.join(rect(x, 390, 26, 14, '#6f523c') for x in range(6, 520, 48)), [('=Windmill', 90, 230, 170), ('house', 430, 262, 140), ('locomotive', 270, 384, 250), ('deciduous-tree', 486, 370, 130), ('ewe', 60, 350, 80)]),
 'Building Site': (rect(0, 0, W, H, '#bfe8fb')+rect(0, 320, W, 120, '#e0b27a')+cloud(280, 50), [('building-construction', 110, 330, 300), ('office-building', 420, 330, 230), ('=Digger', 210, 414, 176, 'turn'), ('=Concrete Mixer', 410, 420, 120)]),
 'Castle': (hills('#d6d2fb', '#b6e59b', '#8ad06c', 250)+cloud(60, 60), [('rainbow', 86, 290, 150), ('castle', 290, 324, 280), ('unicorn', 92, 424, 150, 'turn'), ('@zuli', 386, 424, 150), ('@pemko', 466, 424, 154)]),
 'Dinosaurs': (hills('#ffd9b0', '#c2dc8a', '#93c560', 250)+cloud(60, 60, 1, '#fff1e0'), [('volcano', 400, 276, 220), ('palm-tree', 60, 330, 220), ('sauropod', 210, 400, 250), ('t-rex', 430, 420, 158)]),
 'Garden': (hills('#b3e6fb', '#bfeaa0', '#8bd06c', 230)+sun(456, 60), [('sunflower', 70, 370, 270), ('=Wheelbarrow', 256, 372, 150), ('tulip', 410, 380, 140), ('tulip > yellow 300 359', 476, 392, 120), ('butterfly', 236, 150, 100), ('snail', 108, 426, 70), ('=Watering Can', 344, 430, 96)]),
}
# three parts: top, middle and bottom must differ, so one tall thing fills the picture
def back(a, b): return rect(0, 0, TW, TH, a)+O(195, 160, 150, b)
S28 = {
 'Snowman Puzzle': (back('#bfe6f8', '#d8f1fc')+rect(0, 276, TW, 54, '#ffffff'), [('snowman', 195, 318, 306)]),
 'Teddy Puzzle': (back('#ffd9e6', '#ffe9f1')+rect(0, 282, TW, 48, '#ffb3cd'), [('teddy-bear', 195, 318, 304)]),
 'Robot Puzzle': (back('#fff0b8', '#fff8dc')+rect(0, 286, TW, 44, '#ffd65c'), [('=Robot', 195, 320, 308)]),
 'Lighthouse Puzzle': (rect(0, 0, TW, TH, '#9adcf8')+rect(0, 240, TW, 90, '#3aa9dc')+F('M80 330Q190 220 310 330Z', '#c9b18b')+cloud(80, 60, .8), [('=Lighthouse', 195, 300, 288)]),
 'Doll Puzzle': (back('#d9f3cf', '#ebfae4')+rect(0, 284, TW, 46, '#a9e08f'), [('=Doll', 195, 320, 308)]),
 'Tree Puzzle': (rect(0, 0, TW, TH, '#31447d')+''.join(F(star((i*151+30) % 380+5, (i*97+41) % 270+10, 6, 2.6, soft=1), '#fff3bf') for i in range(26))+F('M0 290Q190 250 390 290V330H0Z', '#ffffff'), [('christmas-tree', 195, 318, 308)]),
 'Ice Cream Puzzle': (back('#c9f0ec', '#e2faf7'), [('soft-ice-cream', 195, 320, 308)]),
 'Balloon Puzzle': (rect(0, 0, TW, TH, '#a6e2fb')+F('M0 296Q190 262 390 296V330H0Z', '#9fdf82')+cloud(66, 90, .9)+cloud(330, 180, .8), [('=Hot Air Balloon', 195, 310, 298)]),
 'Giraffe Puzzle': (back('#ffe3a8', '#fff0cd')+rect(0, 288, TW, 42, '#f0bf62'), [('giraffe', 195, 320, 308)]),
 'Penguin Puzzle': (back('#c4e8fa', '#def4fd')+rect(0, 286, TW, 44, '#ffffff'), [('penguin', 195, 320, 308)]),
 'Burger Puzzle': (back('#ffdcb8', '#ffeeda'), [('hamburger', 195, 318, 300)]),
 'Cake Puzzle': (back('#e6d9fb', '#f3edff')+rect(0, 290, TW, 40, '#c9b1f2'), [('birthday-cake', 195, 320, 306)]),
 'Owl Puzzle': (rect(0, 0, TW, TH, '#2c3a6e')+O(300, 70, 44, '#fff0b0')+rect(0, 294, TW, 20, '#8a5f3c'), [('owl', 195, 312, 296)]),
 'Rocket Puzzle': (rect(0, 0, TW, TH, '#27346c')+at(0, 0, .75, stars(40)), [('=Tall Rocket', 195, 320, 312)]),
 'Pemko Puzzle': (back('#bfe8fb', '#dcf4fe')+rect(0, 286, TW, 44, '#9fdf82'), [('@pemko', 195, 318, 308)]),
 'Zuli Puzzle': (back('#fff0b8', '#fff9de')+rect(0, 286, TW, 44, '#9fdf82'), [('@zuli', 195, 318, 308)]),
 'Qavo Puzzle': (back('#ffd9e6', '#ffecf3')+rect(0, 286, TW, 44, '#9fdf82'), [('@qavo', 195, 318, 304)]),
 'Korvo Puzzle': (back('#d9f3cf', '#effbe9')+rect(0, 286, TW, 44, '#8ad06c'), [('@korvo', 195, 318, 300)]),
}

def character(name):
    """a character of the game, standing"""
    d = f'{P.RESOURCES}/Skeletons/{name}'; rig = json.load(open(d+'/rig.json')); M = {None: (1, 0, 0, 1, 0, 0)}
    def mul(a, b): return (a[0]*b[0]+a[2]*b[1], a[1]*b[0]+a[3]*b[1], a[0]*b[2]+a[2]*b[3], a[1]*b[2]+a[3]*b[3], a[0]*b[4]+a[2]*b[5]+a[4], a[1]*b[4]+a[3]*b[5]+a[5])
    for b in rig['bones']:
        r = math.radians(b['rotation']); c, s = math.cos(r), math.sin(r)
        M[b['name']] = mul(M[b['parent']], (c, s, -s, c, b['x'], b['y']))
    slots = {s['slot']: s for s in rig['slots']}; out = ''
    for name in slots:
        s = slots[name]; pic = s['picture']
        if not pic: continue
        q = rig['pictures'][pic]; text = open(f"{d}/{q['file']}").read(); box = re.search(r'viewBox="(-?[\d.]+) (-?[\d.]+)', text)
        inner = re.sub(r'^.*?<svg[^>]*>|</svg>\s*$', '', text, flags=re.S); ids = {i: f'{name}-{pic}-{i}' for i in re.findall(r'\bid="([^"]+)"', inner)}
        for a, b in ids.items(): inner = inner.replace(f'id="{a}"', f'id="{b}"').replace(f'#{a})', f'#{b})').replace(f'href="#{a}"', f'href="#{b}"')
        m = mul(M[s['bone']], (-1 if s.get('flip') else 1, 0, 0, 1, s['x'], s['y'])); px, py = q['pivot']
        m = mul(m, (1, 0, 0, 1, -px-float(box[1]), -py-float(box[2])))
        out += f'<g transform="matrix({" ".join(n(v) if i > 3 else f"{v:.4f}" for i, v in enumerate(m))})">{inner}</g>'
    return out

def thing(spec):
    if spec[0] == '@': return G('translate(150 300) scale(.7)', character(spec[1:]))
    if spec[0] == '~':
        import babies; return babies.D[spec[1:]]
    if spec == '=Tall Rocket':
        import lengths; return lengths.D['Tall Rocket_2'][2]
    return P.body(spec)

def make():
    """name -> (width, height, body)"""
    specs = sorted({i[0] for s in (S25, S28) for _, items in s.values() for i in items}); bodies = [thing(s) for s in specs]
    known = dict(zip(specs, zip(bodies, P.boxes(specs, bodies)))); out = {}
    for group, w, h in ((S25, W, H), (S28, TW, TH)):
        for name, (ground, items) in group.items():
            t = ground
            for spec, cx, foot, high, *turn in items:
                b, (x0, y0, x1, y1) = known[spec]
                k = high/(y1-y0); m = -1 if turn else 1
                t += f'<g transform="translate({n(cx-m*(x0+x1)/2*k)} {n(foot-y1*k)}) scale({m*k:.4f} {k:.4f})">{b}</g>'
            out[name+(' Scene' if group is S25 else '')] = (w, h, In(f'M0 0H{w}V{h}H0Z', t))
    return out
