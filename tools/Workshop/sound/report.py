"""Writes sounds.csv (every file, what it is for, its length, licence and source) and NOTICE.md (credits)."""
import csv
import os

import tone
from kit import recordings
from sounds import FOLDER, SOUNDS

FONT = 'notes played by the sound font MuseScore_General (MIT)'

TEXT = """# Credits for the sounds

All tunes, their melodies and arrangements, and all effects were made for this game. They contain sampled instruments and, in
some effects, recordings by others.

## Sampled instruments: MIT

MuseScore_General SoundFont, adapted by S. Christian Collins, copyright (c) 2018-2021; after Fluid (R3) Mono GM SoundFont,
copyright (c) 2014-2017 Michael Cowgill, and Fluid (R3) GM SoundFont, copyright (c) 2000-2002, 2008 Frank Wen. Temple blocks
copyright (c) 2002 Ethan Winer; drumline cymbals copyright (c) 2016 Michael Schorsch. Parts of it are in the public domain or CC0.

> Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated documentation
> files (the "Software"), to deal in the Software without restriction, including without limitation the rights to use, copy,
> modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit persons to whom the Software
> is furnished to do so, subject to the following conditions:
>
> The above copyright notice and this permission notice shall be included in all copies or substantial portions of the Software.
>
> THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE
> WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR COPYRIGHT
> HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR OTHERWISE, ARISING
> FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.

## Recordings: Creative Commons Attribution 3.0

License: <https://creativecommons.org/licenses/by/3.0/>. All were changed: cut, filtered, brought to a common loudness, and most
of them mixed with other sounds. These credits must be shown with the game.

| recording | by | used in |
| --- | --- | --- |
{by}

## Recordings: CC0 1.0

No credit is required; thanks all the same.

| recording | by | used in |
| --- | --- | --- |
{zero}

## Where the recordings come from

From the Debian packages `openclonk-data`, `openttd-opensfx` and `sonic-pi-samples`, which state author and license for each
file. The collection in `openttd-opensfx` as a whole is offered under
CC-BY-SA-3.0; only such files were taken from it whose own entry says CC0 1.0 or CC-BY-3.0.
"""


def main():
    rows = []
    for sound in SOUNDS.values():
        if not sound.use:
            continue
        used = [recordings()[u] for u in sound.recordings]
        licences = ['own'] + ['MIT'] * sound.sampled + sorted({u['licence'] for u in used})
        source = [sound.kind] + [FONT] * sound.sampled + sorted({f'recording by {u["author"]} ({u["licence"]})' for u in used})
        seconds = len(tone.read(sound.path)) / tone.RATE
        rows.append((os.path.relpath(sound.path, FOLDER), sound.use, f'{seconds:.2f}', 'yes' if sound.loop else 'no', '; '.join(dict.fromkeys(licences)), '; '.join(source)))
    with open(f'{FOLDER}/sounds.csv', 'w', newline='', encoding='utf-8') as f:
        csv.writer(f, lineterminator='\n').writerows([('file', 'use', 'seconds', 'loop', 'licence', 'source'), *rows])

    def credits(licence):
        lines = {}
        for key, r in recordings().items():
            files = [n for n, sound in SOUNDS.items() if key in sound.recordings]
            if r['licence'] == licence and files:
                title = f'[{r["original"]}]({r["address"]})' if r['address'] else r['original']
                lines.setdefault((title, r['author']), []).extend(f for f in files if f not in lines.get((title, r['author']), []))
        return '\n'.join(f'| {title} | {author} | {", ".join(files)} |' for (title, author), files in lines.items())

    with open(f'{FOLDER}/NOTICE.md', 'w', encoding='utf-8') as f:
        f.write(TEXT.format(by=credits('CC-BY-3.0'), zero=credits('CC0-1.0')))
    unused = set(recordings()) - {u for sound in SOUNDS.values() for u in sound.recordings}
    if unused:
        print('recordings without use:', ', '.join(sorted(unused)))
