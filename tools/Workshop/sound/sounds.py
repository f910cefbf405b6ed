"""All sounds by name: the tunes, the effects, and the notes of the activity in which a finger follows a way."""
import os
from typing import Callable, NamedTuple

# effects in the order of sounds.csv
import effects_interface  # noqa: F401
import effects_play  # noqa: F401
import effects_characters  # noqa: F401
import effects_instruments  # noqa: F401
import effects_vehicles  # noqa: F401
import effects_rooms  # noqa: F401
import effects_garden  # noqa: F401
import kit
import music
import music_places
import tracing
from kit import EFFECTS, HERE, file_of, finish

CONTENT = os.path.normpath(f'{HERE}/../../../content')
FOLDER = f'{CONTENT}/Resources/Sounds'


class Sound(NamedTuple):
    path: str
    title: str
    loop: bool
    make: Callable
    use: str = ''           # none: it isn't among the game's own sounds, but in a pack
    kind: str = 'own synthesis'
    sampled: bool = False   # it has notes of the sound font in it
    recordings: tuple = ()


def tunes():
    for name, (make, use, title) in (music.TUNES | music_places.TUNES).items():
        loop = name in music.TUNES and name != 'level-complete'
        yield name, Sound(f'{FOLDER}/music/{name}.ogg', title, loop, make, use, 'own tune', True)


def effects():
    for name, e in EFFECTS.items():
        def make(name=name, e=e):
            kit.made = name
            return finish(e['make'](), e['kind'], e['loop'], e['longest'])
        yield name, Sound(f'{FOLDER}/{file_of(name)}', e['use'], e['loop'], make, e['use'], sampled=e['sampled'], recordings=e['uses'])


def notes():
    for name, (sound, kind) in tracing.SOUNDS.items():
        def make(sound=sound, kind=kind):
            return finish(sound(), kind, False)
        yield name, Sound(f'{CONTENT}/Packs/{tracing.PACK}/Sounds/{tracing.PACK}/{name}.ogg', name, False, make)


SOUNDS = dict([*tunes(), *effects(), *notes()])
