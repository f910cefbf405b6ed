#!/usr/bin/python3
"""Makes all music and effects anew, then sounds.csv and NOTICE.md, and measures every file.

    tools/Workshop/sound/make.py               all 276: a quarter of an hour
    tools/Workshop/sound/make.py home right-1  only these

SOUNDFONT=FILE takes another sound font, SOUND_CACHE=FOLDER keeps played notes.
"""
import os
import sys
import tempfile
from multiprocessing import Pool

sys.dont_write_bytecode = True
os.environ['OPENBLAS_NUM_THREADS'] = '1'


def make(name):
    import tone
    from sounds import SOUNDS
    sound = SOUNDS[name]
    os.makedirs(os.path.dirname(sound.path), exist_ok=True)
    (tone.save_loop if sound.loop else tone.save)(sound.path, sound.make(), 4, sound.title)
    return name


def main(names):
    try:
        import check
        import report
        from kit import HERE, NotNamed, recordings
        from sounds import SOUNDS
    except ModuleNotFoundError as missing:
        return f'{missing}: sudo apt install $(cat tools/Workshop/sound/packages.txt)'
    unknown = [name for name in names if name not in SOUNDS]
    if unknown:
        return f'there is no sound {", ".join(unknown)}'
    for name, sound in SOUNDS.items():
        for used in sound.recordings:
            if used not in recordings():
                return f'{name} uses the recording "{used}", which has no row in recordings.csv'
            if not os.path.exists(f'{HERE}/recordings/{used}.flac'):
                return f'{name} uses recordings/{used}.flac, which isn\'t there'
    if names:       # sounds.csv lists them all, so those that were never made are made, too
        names += [name for name, sound in SOUNDS.items() if name not in names and not os.path.exists(sound.path)]
    try:
        with Pool() as pool:
            for name in pool.imap_unordered(make, names or SOUNDS):
                print(name, flush=True)
    except NotNamed as fault:
        return fault
    report.main()
    return check.main()


if __name__ == '__main__':
    with tempfile.TemporaryDirectory() as cache:
        os.environ.setdefault('SOUND_CACHE', cache)
        sys.exit(main(sys.argv[1:]))
