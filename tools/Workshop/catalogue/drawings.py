"""Reads the drawings in pictures/, whatever program saved them."""
import os, pathlib, re
import xml.etree.ElementTree as ET
from xml.sax.saxutils import quoteattr
from kit import n
FOLDER = os.path.dirname(os.path.abspath(__file__))+'/pictures'
SVG, LINK = 'http://www.w3.org/2000/svg', 'http://www.w3.org/1999/xlink'
ET.register_namespace('', SVG); ET.register_namespace('xlink', LINK)
SMALL, LARGE, AROUND = 45, 300, 150       # a page of these sizes is measured as it is, with what lies so far around it

def read(name):
    """the inside of a drawing, in its own units"""
    def refuse(why): raise SystemExit(f'catalogue/pictures/{name}.svg: {why}')
    try: text = pathlib.Path(FOLDER, name+'.svg').read_text('utf-8'); root = ET.fromstring(text)
    except FileNotFoundError: refuse('catalogue.csv asks for this drawing, and it isn\'t there')
    except (ET.ParseError, UnicodeDecodeError) as e: refuse(f'this is no SVG picture, or only a part of one ({e})')
    if has_notes(inside(text)): text = ET.tostring(without_notes(root), 'unicode')
    b = inside(text)
    if root.get('viewBox') == '0 0 260 220' and len(root) == 1: b = re.sub(r'^<g transform="translate\([^)]*\) scale\([\d.]+\)">(.*)</g>$', r'\1', b, flags=re.S)      # set on its canvas before
    style = ''.join(f' {k}={quoteattr(v)}' for k, v in root.attrib.items() if re.match('fill|stroke|style|opacity', k))
    return bring_in(f'<g{style}>{b}</g>' if style else b, root)

def inside(text): return re.sub(r'^.*?<svg[^>]*>|</svg>\s*$', '', text, flags=re.S)

def has_notes(b):
    """whether it can't stand without the names that its first element explains"""
    try: ET.fromstring(f'<svg xmlns:xlink="{LINK}">{b}</svg>')
    except ET.ParseError: return True

def without_notes(e):
    """drawing programs keep notes for themselves, in elements and attributes of their own"""
    for child in list(e):
        if child.tag[0] == '{' and not child.tag.startswith(f'{{{SVG}}}'): e.remove(child)
        else: without_notes(child)
    for key in [k for k in e.attrib if k[0] == '{' and not k.startswith(f'{{{LINK}}}')]: del e.attrib[key]
    return e

def bring_in(b, root):
    """makes large pages smaller, and tiny ones larger; by tens, since only two decimals of a number are kept"""
    page = [float(v) for v in re.findall(r'-?[\d.]+', root.get('viewBox') or f"0 0 {root.get('width')} {root.get('height')}")]
    if len(page) != 4: return b
    x, y, w, h = page; size = max(w, h); moves = f'translate({n(-x)} {n(-y)})'
    if SMALL <= size and -AROUND <= min(x, y) and max(x+w, y+h) <= LARGE: return b
    while size > LARGE: moves = 'scale(0.1) '+moves; size /= 10
    while 0 < size < SMALL: moves = 'scale(10) '+moves; size *= 10
    return f'<g transform="{moves}">{b}</g>'
