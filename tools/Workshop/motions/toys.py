"""more things: stories, food, masks and the toys of the garden that belong to a motion; added to things.T"""
from things import *
STEEL = ('#d5dce8', '#a7b2c6'); WOOD = ('#e0a466', '#b9743a'); DOUGH = ('#f6bd62', '#d98d35')

# ---------------------------------------------------------------- sweets, teeth, a morning
swirl = 'M0 0C7 -2 9 7 2 9C-8 12 -15 2 -10 -7C-4 -18 13 -17 18 -4C22 10 10 22 -4 21'
T['lollipop'] = line('M0 10V-44', '#e2d6c4', 6, transform='translate(1.5 0)')+line('M0 10V-44', MILK, 5)+g(ell(0, 0, 29, 29, C['candy'][2])+ell(-1, -3, 28, 27, C['candy'][0])+line(swirl, '#ffffff', 6.5)+line('M-20 -12C-18 -16 -15 -19 -12 -21', '#ffd3e2', 5), 'translate(0 -70)')
T['lollipop-2'] = line('M0 10V-44', '#e2d6c4', 6, transform='translate(1.5 0)')+line('M0 10V-44', MILK, 5)+g(ell(0, 0, 19, 19, C['candy'][2])+ell(-1, -2, 18, 17.5, C['candy'][0])+line('M0 0C6 -2 8 5 2 7C-6 9 -12 2 -8 -6C-3 -13 9 -12 12 -3', '#ffffff', 5), 'translate(0 -62)')
T['ache'] = ''.join(line(d, C['berry'][2], 6.5, transform='translate(0 2)')+line(d, '#ffffff', 10)+line(d, C['berry'][0], 6) for d in ('M8 -16L24 -24', 'M13 0L31 0', 'M8 16L24 24'))
T['toothbrush'] = rr(-44, -13, 30, 10, 3, '#8bd4f4')+''.join(rr(-44+i*7.6, -14, 6, 10, 2, '#ffffff') for i in range(4))+rr(-48, -5, 74, 11, 5.5, C['sky'][2])+rr(-48, -6, 74, 9, 4.5, C['sky'][0])+rr(-8, -4.5, 24, 3.5, 1.7, C['sky'][1])
T['foam'] = ''.join(ell(x, y+2, r, r, '#c9e4f2') for x, y, r in ((-16, 8, 8), (-5, 13, 9), (8, 12, 8.5), (18, 6, 6.5), (-24, 1, 5)))+''.join(ell(x, y, r, r, '#ffffff') for x, y, r in ((-16, 8, 8), (-5, 13, 9), (8, 12, 8.5), (18, 6, 6.5), (-24, 1, 5)))

# ---------------------------------------------------------------- garden and kitchen
blade = 'M-16 22C-16 16 16 16 16 22C17 40 12 56 0 66C-12 56 -17 40 -16 22Z'
T['trowel'] = rr(-5, -16, 10, 30, 5, C['berry'][2])+rr(-5, -16, 7, 28, 3.5, C['berry'][0])+line('M0 14V22', STEEL[1], 8)+shaded(blade, *STEEL, -2, -4)+line('M-8 28C-8 38 -6 44 -3 49', '#ffffff', 4)
body = 'M-24 20C-24 15 24 15 24 20L28 62C28 70 -28 70 -28 62Z'
T['watering-can'] = line('M-18 22C-24 -8 22 -10 22 20', C['lagoon'][2], 9, transform='translate(0 2)')+line('M-18 21C-24 -9 22 -11 22 18', C['lagoon'][0], 7)+line('M-22 50L-52 18', C['lagoon'][2], 13, transform='translate(0 2)')+line('M-22 49L-52 17', C['lagoon'][0], 11)+ell(-57, 13, 8, 15, C['sun'][2], -45)+ell(-58, 11.5, 7, 14, C['sun'][0], -45)+shaded(body, C['lagoon'][0], C['lagoon'][2], -3, -5)+line('M-15 30L-17 50', C['lagoon'][1], 5)+ell(8, 44, 7, 7, '#ffffff', opacity=.9)+ell(8, 44, 3, 3, C['sun'][0])
T['drops'] = ''.join(soft(f'M{x} {y-7}C{x+5} {y} {x+5} {y+6} {x} {y+6}C{x-5} {y+6} {x-5} {y} {x} {y-7}Z', '#59c4f2', 2)+ell(x-1.4, y+1, 1.4, 2, '#ffffff') for x, y in ((-8, 0), (7, 10), (-3, 26), (12, 34), (-12, 44), (3, 54)))
T['stick'] = ''.join(rr(-6.5, -118+i*22, 13, 24, 3, C[('berry', 'sun')[i % 2]][2]) for i in range(6))+''.join(rr(-6.5, -118+i*22, 9.5, 22, 2, C[('berry', 'sun')[i % 2]][0]) for i in range(6))+ell(0, -120, 10, 10, C['sky'][2])+ell(-1, -122, 9, 8.5, C['sky'][0])
bowl = 'M-50 -20H50C50 12 30 32 0 32C-30 32 -50 12 -50 -20Z'
T['bowl'] = ell(0, -20, 50, 12, C['candy'][2])+ell(0, -18, 43, 8.5, '#ffe3a0')+shaded(bowl, C['candy'][0], C['candy'][2], -3, -6, extra=''.join(ell(x, y, 6, 6, '#ffffff') for x, y in ((-30, -2), (-8, 8), (16, 0), (34, -8), (4, 24), (-24, 18))))+line('M-51 -20C-30 -10 30 -10 51 -20', C['candy'][1], 6)
T['whisk'] = line('M0 18C-16 30 -15 56 0 62C15 56 16 30 0 18M0 18C-7 32 -6 54 0 62C6 54 7 32 0 18', STEEL[1], 4.5)+line('M0 16C-16 29 -15 55 0 61C15 55 16 29 0 16', '#eef1f7', 2.6)+rr(-5, -20, 10, 40, 5, C['berry'][2])+rr(-5, -20, 7, 38, 3.5, C['berry'][0])
def cake(y, k=0): return ell(k, y+4, 43, 12, DOUGH[1])+ell(k, y, 43, 12, DOUGH[0])+ell(k-3, y-2, 35, 8, '#ffd78d')
PLATE = ell(0, 4, 62, 13, '#cfd6e4')+ell(0, 0, 62, 13, '#ffffff')+ell(0, -1, 46, 8, '#e9edf5')
stack = PLATE+cake(-8)+cake(-22, 2)+cake(-36, -1)
T['pancakes'] = stack
syrup = 'M-32 -39C-26 -47 28 -47 32 -38C33 -30 29 -20 25 -20C21 -20 22 -28 18 -29C13 -30 14 -10 8 -10C2 -10 5 -28 -1 -29C-7 -30 -6 -18 -12 -18C-18 -18 -15 -29 -21 -30C-26 -31 -30 -30 -32 -39Z'
T['pancakes-2'] = stack+path(syrup, '#8a4520')+path(syrup, '#b5622a', transform='translate(-1 -2.5)')+line('M-20 -41C-10 -44 2 -44 10 -43', '#e09552', 4)
berry = g(soft('M0 -8C9 -11 13 -3 9 5C6 11 2 14 0 14C-2 14 -6 11 -9 5C-13 -3 -9 -11 0 -8Z', C['berry'][0], 3)+''.join(ell(x, y, 1.3, 1.7, '#ffe08a') for x, y in ((-4, 0), (3, -1), (0, 6), (6, 4), (-6, 5)))+soft('M0 -10L-7 -12M0 -10L7 -12M0 -10V-15', C['leaf'][0], 4.5), 'scale(.95)')
T['strawberry'] = berry
T['pancakes-3'] = T['pancakes-2']+g(berry, 'translate(0 -56)')
T['pancakes-4'] = T['pancakes-2']+g(berry, 'translate(-16 -54) rotate(-14)')+g(berry, 'translate(15 -54) rotate(12)')+g(berry, 'translate(0 -62)')
T['syrup'] = rr(-13, -10, 26, 46, 9, '#8a4520')+rr(-13, -11, 22, 43, 8, '#b5622a')+path('M-8 -10C-8 -16 -5 -20 -4 -26H4C5 -20 8 -16 8 -10Z', '#d98d35')+rr(-6, -33, 12, 9, 3, C['berry'][0])+rr(-9, 4, 18, 16, 4, MILK)+ell(0, 12, 5, 5, C['sun'][0])
T['spatula'] = rr(-5, -52, 10, 66, 5, WOOD[1])+rr(-5, -52, 7, 64, 3.5, WOOD[0])+shaded(rrd(-20, 12, 40, 44, 9), *STEEL, -2, -4)+''.join(line(f'M{x} 24V44', STEEL[1], 4.5) for x in (-8, 0, 8))
wafer = 'M-24 -6H24L4 50C3 54 -3 54 -4 50Z'
cone = shaded(wafer, '#f4b05a', '#d1802c', -2, -2, extra=''.join(line(f'M{x} -10L{x+26} 56M{x+4} -10L{x-22} 56', '#dd943f', 3) for x in (-36, -20, -4, 12, 28)))
scoop = 'M-30 -6C-34 -16 -30 -26 -28 -32C-24 -56 24 -56 28 -32C30 -26 34 -16 30 -6C24 1 17 -3 12 1C6 5 0 0 -6 2C-14 5 -24 3 -30 -6Z'
top = shaded(scoop, C['candy'][1], C['candy'][0], -3, -6, 's')+soft('M-24 -34C-18 -52 18 -52 24 -34C24 -26 18 -30 15 -24C11 -18 6 -28 1 -24C-5 -20 -8 -32 -14 -26C-20 -22 -24 -28 -24 -34Z', '#8a5238', 3)+''.join(rr(-4, -1.5, 8, 3.4, 1.7, c, transform=f'translate({x} {y}) rotate({a})') for x, y, a, c in ((-12, -40, 30, C['sun'][0]), (4, -43, -20, C['sky'][0]), (14, -36, 60, C['leaf'][1])))+ell(0, -56, 8, 8, C['berry'][0])+ell(-2.5, -58.5, 2.2, 2.2, '#ffffff')
T['cone'] = cone+top
T['cone-2'] = cone+shaded('M-30 -6C-34 -16 -30 -26 -28 -32C-26 -42 -18 -48 -10 -49C-8 -40 -2 -37 5 -39C7 -30 14 -26 22 -29L29 -28C30 -24 33 -15 30 -6C24 1 17 -3 12 1C6 5 0 0 -6 2C-14 5 -24 3 -30 -6Z', C['candy'][1], C['candy'][0], -3, -5, 's')+soft('M-25 -33C-23 -41 -17 -45 -11 -46C-9 -40 -4 -37 1 -37C-2 -33 -4 -26 -8 -26C-12 -26 -12 -31 -17 -27C-22 -24 -25 -27 -25 -33Z', '#8a5238', 3)
T['cone-3'] = cone+shaded('M-26 -6C-24 -12 -16 -14 -10 -11C-4 -16 4 -14 8 -11C14 -14 24 -12 26 -6C22 1 16 -2 11 1C5 4 0 0 -6 2C-14 5 -22 2 -26 -6Z', C['candy'][1], C['candy'][0], -2, -3, 's')
cup = 'M-19 -34H19L14 24C14 28 -14 28 -14 24Z'
T['juice'] = line('M3 -26L12 -62L24 -66', C['berry'][0], 5)+inside(cup, path(cup, '#dff4fb')+path('M-30 -22H30V-2H-30Z', C['sun'][0])+path('M-30 -3H30V40H-30Z', C['tangerine'][0])+path('M9 -40H30V40H4Z', BARK, opacity=.08), 'cup')+line('M-12 -26L-9 14', '#ffffff', 4, opacity=.8)

# ---------------------------------------------------------------- light things
feather = 'M-4 34C-20 18 -20 -16 2 -36C18 -18 16 16 -4 34Z'
T['feather'] = shaded(feather, C['lagoon'][1], C['lagoon'][0], -2, -3)+line('M1 -24C-3 -4 -4 16 -6 42', '#ffffff', 3.4)+line('M13 -4L3 2M11 10L0 14M-14 0L-5 4', '#ffffff', 3)
T['pin'] = line('M0 0L0 -46', '#8f9cb4', 5)+line('M-1 0L-1 -44', '#eef1f7', 2.4)+ell(0, 2, 10, 10, C['berry'][2])+ell(-1, 0, 9, 9, C['berry'][0])+ell(-4, -3, 2.6, 2.6, '#ffffff')

FINISHED += ['mask-cow', 'mask-duck', 'mask-pig', 'horse', 'swing', 'plane', 'plane-front', 'propeller-plane', 'radio', 'paper-plane']   # the garden's own toys as he wears and rides them

# ---------------------------------------------------------------- music
T['bugle'] = g(line('M6 0H70', C['sun'][2], 11, transform='translate(0 2.4)')+line('M22 4C18 30 84 30 78 4', C['sun'][2], 9)+line('M22 2C18 27 84 27 78 2', C['sun'][0], 7)+line('M6 0H70', C['sun'][0], 9)+shaded(bell, C['sun'][0], C['sun'][2], 0, -5)+ell(107, 0, 8, 34, C['sun'][2])+ell(105.5, -1, 7, 32, '#fff0a3')+soft('M-2 -5L8 -3L8 3L-2 5Z', C['sun'][2], 3)+line('M40 26V38M60 26V38', C['berry'][0], 5)+soft('M32 38H68V62L50 54L32 62Z', C['berry'][0], 4), '')
