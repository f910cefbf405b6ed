"""what helps with mouse and keys: mouse pointer, pictures of keys, network marker"""
from pieces import *

# the mouse pointer is Pemko's hand; the finger tip is at 8.6, 6.2 from the top left
def pointer():
    x0, y0, w, h = -28, -20, 146, 158
    return f'<svg xmlns="http://www.w3.org/2000/svg" width="45" height="49" viewBox="{x0} {y0} {w} {h}">{nums(hand("#8a4a1c", C["sun"][2], C["sun"][0], MILK))}</svg>\n'
open(f'{OUT}/pointer.svg', 'w').write(pointer())

# keys and mouse; green is what presses
def key(x, y, w, h, top='#ffefcb', edge='#e3c48c'): return rrect(x, y+7, w, h, 22, edge)+rrect(x, y, w, h, 22, top)
arrow = line('M0 15L0 -14M-13 -1L0 -15L13 -1', COCOA, 8)
places = [(90, 0, 0), (0, 84, -90), (90, 84, 180), (180, 84, 90)]
save('keys-arrows', ''.join(key(x, y, 80, 70)+g(arrow, f'translate({x+40} {y+35}) rotate({turn})') for x, y, turn in places), (0, 0, 260, 161))
enter = 'M34 -20L34 -2C34 6 30 8 24 8L-30 8M-14 -8L-31 8L-14 24'
save('key-enter', key(0, 0, 176, 84, C['leaf'][0], C['leaf'][2])+g(g(line(enter, C['leaf'][2], 10), 'translate(0 3)')+line(enter, MILK, 10), 'translate(88 42)')+line('M20 26C20 20 24 15 32 15', C['leaf'][1], 6), (0, 0, 176, 91))
body = 'M-44 -8C-44 -46 -26 -62 0 -62C26 -62 44 -46 44 -8L44 22C44 50 26 66 0 66C-26 66 -44 50 -44 22Z'
buttons = rrect(-46, -64, 92, 134, 0, '#ffefcb')+rrect(-46, -64, 46, 60, 0, C['leaf'][0])+line('M-46 -4L46 -4M0 -64L0 -4', '#e3c48c', 5)
save('mouse', line('M0 -64C0 -84 18 -80 18 -96', '#7d96a4', 6)+path(body, '#e3c48c', transform='translate(0 7)')+inside(body, buttons)+rrect(-7, -44, 14, 26, 7, COCOA)+line('M-32 -26C-31 -38 -26 -45 -19 -49', C['leaf'][1], 5), (-46, -100, 46, 75))

# network lost, network back
def marker(colour, sign): return ell(0, 6, 29, 28.5, BARK, opacity=.13)+circle(0, 4, 28, SAND)+circle(0, 0, 28, MILK)+soft('M-11 9C-21 9 -20 -4 -10.5 -4C-9 -15 9 -14.5 10.5 -4C20 -4 20.5 9 11 9Z', colour)+sign
save('network-off', marker('#7d96a4', line('M-15 -15L15 15', MILK, 10)+line('M-15 -15L15 15', C['berry'][2], 5)), (-30, -29, 30, 37))
save('network-on', marker(C['leaf'][0], line('M-6 0L-1.5 5L7 -5', MILK, 5)), (-30, -29, 30, 37))
