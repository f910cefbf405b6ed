"""Draws the characters, the pieces of the screens and the landscapes into content/Resources.
Needs nothing but Python 3:  python3 tools/Workshop/art/make.py"""
import json
import characters, faces, backgrounds, keys, kit, pieces, pixels  # buttons, pieces and keys are drawn when they are imported

characters.make()
faces.make()
backgrounds.make()
pixels.make()
rows = [f' {json.dumps(name)}: {json.dumps(border)}' for name, border in pieces.BORDERS.items()]
with open(kit.TEXTURES+'/ui/borders.json', 'w') as file: file.write('{\n'+',\n'.join(rows)+'\n}\n')
