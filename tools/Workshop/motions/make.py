"""Draws the things that characters hold and ride, and writes the motions into content/Resources/Skeletons.
Needs nothing but Python 3:  python3 tools/Workshop/motions/make.py
Clips drawn by hand are safe in clips/by-hand."""
import importlib, sys; sys.dont_write_bytecode = True
import film, skeleton

THEMES = """
idle greet home intro react daily dance
travel enter moves
play shows talk
interludes loading
food stories rooms rides others"""
for theme in THEMES.split(): importlib.import_module(theme)
skeleton.make(); film.write(skeleton.SKELETONS+'/clips', skeleton.ORDERS)
