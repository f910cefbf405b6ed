"""The bare word of every picture, as the narrator says it."""
import sys, re, traceback
from concurrent.futures import ProcessPoolExecutor
from render import *
from hearing import heard
from english import same

CODED = {'UFO': 'jˌuˌɛfˈO', 'X-ray': 'ˈɛksɹˌA', 'Xmas tree': 'kɹˈɪsməs tɹˈi', 't-shirt': 'tˈiʃˌɜɹt', 'yo-yo': 'jˈOjˌO'}


def one(x):
    try:
        w = x['words']
        ph = CODED.get(w) or phonemes(w)
        best = None
        for tempo, end in ((0.93, '.'), (1, '.'), (0.86, '.'), (0.93, '!'), (1, '')):
            a, _ = speak(ph + end, 'af_heart', pitch=208, shift=0.5, lively=1.2, tempo=tempo)
            a = level(trim(a))
            h = heard(a)[0]
            s = same(h, w)
            if best is None or s > best[0] + 0.05:
                best = (s, a, h, tempo)
            if s > 0.95:
                break
        s, a, h, tempo = best
        save(a, f"{OUT}/en/names/{slug(x['clip'])}.opus")
        return x['clip'], w, ph, round(len(a) / RATE, 2), round(s, 2), h, tempo
    except Exception:
        return x['clip'], '', '', 0, 0, '', traceback.format_exc()


if __name__ == '__main__':
    rows = read_table(VOICE / 'names.csv')
    with ProcessPoolExecutor(8) as ex, open('names.tsv', 'w') as o:
        for r in ex.map(one, rows):
            print(*r, sep='\t', file=o, flush=True)
