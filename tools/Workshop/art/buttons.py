"""round buttons and icons"""
from kit import *
from palette import *
from props import rr
OUT = TEXTURES+'/ui'
os.makedirs(OUT, exist_ok=True)
def save(name, body, box=None, **k):
    open(f'{OUT}/{name}.svg', 'w').write(svg(body, box, **k)[0])
def circle(x, y, r, c, **k): return f'<circle cx="{n(x)}" cy="{n(y)}" r="{n(r)}" fill="{c}"{attrs(k)}/>'
def soft(d, c, w=4, **k): return path(d, c, stroke=c, stroke_width=n(w), stroke_linejoin='round', stroke_linecap='round', **k)
def poly(pts): return 'M'+'L'.join(f'{x:.2f} {y:.2f}' for x, y in pts)+'Z'
def star_d(r, k=.52, m=5, a0=0): return poly([(math.sin(a0+i*math.pi/m)*(r if i % 2 == 0 else r*k), -math.cos(a0+i*math.pi/m)*(r if i % 2 == 0 else r*k)) for i in range(2*m)])
def g(body, t): return f'<g transform="{t}">{body}</g>'

# ---------------------------------------------------------------- icons: 0,0 is the middle, about 44 across. w = colour of the icon, h = colour of its holes
def i_play(w, h): return soft('M-10 -17L19 0L-10 17Z', w, 12)
def i_close(w, h): return line('M-14 -14L14 14M14 -14L-14 14', w, 12)
def i_next(w, h): return line('M-17 0L15 0M3 -15L18 0L3 15', w, 11)
def i_back(w, h): return line('M17 0L-15 0M-3 -15L-18 0L-3 15', w, 11)
def i_sound(w, h): return soft('M-20 -7L-13 -7L-2 -16L-2 16L-13 7L-20 7Z', w, 6)+line('M8 -8C12 -4 12 4 8 8M15 -16C24 -7 24 7 15 16', w, 6)
def i_sound_off(w, h): return soft('M-20 -7L-13 -7L-2 -16L-2 16L-13 7L-20 7Z', w, 6)+line('M9 -7L22 7M22 -7L9 7', w, 6)
def i_home(w, h): return soft('M0 -18L-20 1L-14 1L-14 17L14 17L14 1L20 1Z', w, 7)+path('M-6 20.5L-6 8C-6 0 6 0 6 8L6 20.5Z', h)
def i_settings(w, h):
    teeth = ''.join(f'<rect x="-5.5" y="-23" width="11" height="12" rx="3.5" fill="{w}" transform="rotate({a})"/>' for a in range(0, 360, 45))
    return teeth+circle(0, 0, 16.5, w)+circle(0, 0, 6.8, h)
def i_book(w, h):
    return soft('M-2 -12C-8 -17 -16 -18 -22 -16L-22 13C-16 11 -8 12 -2 17Z', w, 4)+soft('M2 -12C8 -17 16 -18 22 -16L22 13C16 11 8 12 2 17Z', w, 4)+g(soft(star_d(5.2), h, 2.4), 'translate(12.5 -1)')+line('M-16 -7C-13 -7.5 -10 -7 -7 -5.5M-16 2C-13 1.5 -10 2 -7 3.5', h, 3.2)
def i_room(w, h): return soft('M-22 -14L-22 17', w, 7)+soft('M22 4L22 17', w, 7)+soft('M-20 4L20 4L20 9L-20 9Z', w, 6)+soft('M-2 -4L16 -4C20 -4 22 -2 22 2L-2 2Z', w, 5)+circle(-11, -4, 6, w)
def i_language(w, h): return circle(0, 0, 21, w)+line('M0 -20C-12 -10 -12 10 0 20M0 -20C12 -10 12 10 0 20M-19 -7L19 -7M-19 7L19 7', h, 3.4)
def i_info(w, h): return circle(0, -14, 5.4, w)+line('M0 -1L0 16', w, 10)
def i_lock(w, h): return line('M-8 -3L-8 -10C-8 -21 8 -21 8 -10L8 -3', w, 6)+soft('M-13 0L13 0L13 16L-13 16Z', w, 7)+circle(0, 6, 3.6, h)+line('M0 7L0 12', h, 3.6)
def i_music(w, h): return ell(-10, 14, 8, 6.5, w, -18)+ell(13, 9, 8, 6.5, w, -18)+line('M-4.5 12L-4.5 -13L18.5 -18L18.5 7', w, 5.5)+soft('M-4.5 -13L18.5 -18L18.5 -11L-4.5 -6Z', w, 4)
def i_check(w, h): return line('M-16 1L-5 13L17 -12', w, 11)
def i_plus(w, h): return line('M0 -16L0 16M-16 0L16 0', w, 11)
def i_garden(w, h): return ''.join(circle(math.sin(a)*11, -5-math.cos(a)*11, 7.8, w) for a in [i*math.pi*2/5 for i in range(5)])+circle(0, -5, 6, h)+line('M0 9L0 21M0 19C6 19 11 16 12 12', w, 4.6)
def i_pencil(w, h): return g(soft('M-6 -20L6 -20L6 10L0 21L-6 10Z', w, 4)+line('M-6 -12L6 -12M-6 9L6 9', h, 3.2), 'rotate(40)')
def i_print(w, h): return soft('M-11 -19L11 -19L11 -8L-11 -8Z', w, 4)+soft('M-20 -6L20 -6L20 10L-20 10Z', w, 6)+soft('M-11 4L11 4L11 19L-11 19Z', w, 5)+line('M-9 5L9 5M-6 11L6 11', h, 3.4)
def i_bin(w, h): return soft('M-13 -8L13 -8L10 19L-10 19Z', w, 5)+line('M-18 -14L18 -14M-5 -19L5 -19', w, 6)+line('M-4.5 -1L-3.5 13M4.5 -1L3.5 13', h, 3.4)
def i_star(w, h): return soft(star_d(18), w, 8)
def i_down(w, h): return line('M0 -18L0 6M-12 -4L0 8L12 -4M-16 19L16 19', w, 8)
def i_gift(w, h): return soft('M-17 0L17 0L17 18L-17 18Z', w, 5)+soft('M-20 -9L20 -9L20 -3L-20 -3Z', w, 5)+line('M0 -10C-16 -12 -12 -26 0 -11C12 -26 16 -12 0 -10Z', w, 5)+line('M0 -10L0 20', h, 4.5)
def i_hand(w, h): return g(line('M-3 2L-3 -16', w, 10)+soft('M-8 0L12 2C16 4 16 10 14 16L10 21L-6 21L-16 8Z', w, 8), 'translate(1 0)')
ICONS = {k[2:].replace('_', '-'): v for k, v in list(globals().items()) if k.startswith('i_')}

def disc(col, icon='', r=46, ring=6, ledge=7):
    """round button: soft shadow, milk ring, coloured disc with a dark edge below and one light stroke"""
    b, l, d = C[col]; R = r+ring
    o = ell(0, ledge+5, R, R-1, '#3f2820', opacity=.14)
    o += circle(0, ledge, R, SAND)+circle(0, 0, R, MILK)
    o += circle(0, 0, r, d)+f'<clipPath id="k"><circle cx="0" cy="0" r="{r}"/></clipPath><g clip-path="url(#k)">{circle(0, -ledge+1, r, b)}</g>'
    q = r-9; a0, a1 = math.radians(208), math.radians(254)
    o += f'<path fill="none" stroke="{l}" stroke-width="{n(r*.13)}" stroke-linecap="round" d="M{n(math.cos(a0)*q)} {n(math.sin(a0)*q-3)}A{q} {q} 0 0 1 {n(math.cos(a1)*q)} {n(math.sin(a1)*q-3)}"/>'
    if icon: o += g(g(ICONS[icon](d, d), 'translate(0 3.5)')+ICONS[icon](MILK, b), f'translate(0 -2) scale({n(r/46*1.18)})')
    return o
def round_button(name, col, icon, r=46):
    R = r+6; save(name, disc(col, icon, r), (-R-1, -R-1, R+1, R+13))
BUTTONS = [('close', 'berry'), ('next', 'leaf'), ('back', 'tangerine'), ('sound', 'sky'), ('sound-off', 'sky'), ('home', 'tangerine'), ('settings', 'grape'), ('book', 'candy'), ('room', 'lagoon'), ('language', 'sky'),
  ('info', 'grape'), ('lock', 'grape'), ('music', 'lagoon'), ('check', 'leaf'), ('plus', 'leaf'), ('garden', 'leaf'), ('pencil', 'tangerine'), ('print', 'lagoon'), ('bin', 'berry'), ('gift', 'candy'), ('star', 'sun'), ('down', 'sky')]
for icon, col in BUTTONS: round_button('button-'+icon, col, icon)
for col in C: round_button('button-blank-'+col, col, '')
for k, f in ICONS.items():  # one colour with real holes, so that the program can tint it
    b = hull(f('#fff', '#000')); x0, y0, x1, y1 = math.floor(b[0]-1), math.floor(b[1]-1), math.ceil(b[2]+1), math.ceil(b[3]+1)
    save('icon-'+k, f'<mask id="m" maskUnits="userSpaceOnUse" x="{x0}" y="{y0}" width="{x1-x0}" height="{y1-y0}">{f("#fff", "#000")}</mask><rect x="{x0}" y="{y0}" width="{x1-x0}" height="{y1-y0}" fill="{COCOA}" mask="url(#m)"/>', (x0, y0, x1, y1))
save('button-close-calm', circle(0, 2, 30, '#d5e3ea')+circle(0, 0, 30, '#ffffff')+circle(0, 0, 26, '#e3edf2')+g(i_close('#2f4858', ''), 'scale(.62)'), (-31, -31, 31, 33))

save('badge-lock', circle(0, 2, 18, SAND)+circle(0, 0, 18, MILK)+g(i_lock(COCOA, MILK), 'translate(0 1) scale(.58)'), (-19, -19, 19, 21))
save('badge-new', circle(0, 2, 18, SAND)+circle(0, 0, 18, MILK)+circle(0, 0, 14, C['berry'][0])+line('M0 -7L0 1.5', MILK, 5)+circle(0, 8, 2.8, MILK), (-19, -19, 19, 21))
# the Play button: a sunny mane around a green disc
def play(col='leaf', p0='#e8821e', p1='#ffab3d', p2='#ffc83d'):
    def ring(c, tip, turn, dy=0, val=78): return path(tufts(0, dy, [((i+turn)*30, val, tip, .5, .12) for i in range(12)]), c)
    o = f'<g opacity=".14">{ring(BARK, 109, 0, 17)}{ring(BARK, 101, .5, 20, 80)}</g>'
    o += ring('#c9640f', 109, 0, 8)+ring(p0, 109, 0)+ring(p1, 101, .5, 4, 80)+ring(p2, 101, .5, -1, 80)
    o += circle(0, 3, 80, SAND)+circle(0, 0, 80, MILK)+circle(0, 0, 71, C[col][2])+f'<clipPath id="k"><circle cx="0" cy="0" r="71"/></clipPath><g clip-path="url(#k)">{circle(0, -9, 71, C[col][0])}</g>'
    q = 57; a0, a1 = math.radians(206), math.radians(252)
    o += f'<path fill="none" stroke="{C[col][1]}" stroke-width="9" stroke-linecap="round" d="M{n(math.cos(a0)*q)} {n(math.sin(a0)*q-5)}A{q} {q} 0 0 1 {n(math.cos(a1)*q)} {n(math.sin(a1)*q-5)}"/>'
    t = 'M-18 -30L32 0L-18 30Z'
    return o+g(soft(t, C[col][2], 20, transform='translate(0 6)')+soft(t, MILK, 20), 'translate(-2 -4)')
save('button-play', play(), (-112, -112, 112, 124))
