"""Renders the voice packs of the other languages: every clip whose file is missing."""
import sys, traceback
from concurrent.futures import ProcessPoolExecutor
from render import *
from tongues import lines
from tones import TONE, speak_signs, speak_tones
from folders import VOICE as HOME

FAMILY = {
    'ES CA EU': 'ef_dora*0.4+if_sara*0.6',
    'FR': 'ff_siwis',
    'IT RO': 'if_sara',
    'PT': 'pf_dora*0.4+if_sara*0.6',
    'HI MR GU PA UR NE BN TA TE KN ML': 'hf_alpha',
    'JA': 'jf_alpha',
    'ZHsi ZHtr': 'zf_xiaoxiao',
    'DE NL AF SV NO DA': 'af_heart',
    'KO': 'jf_alpha*0.4+af_heart*0.6',
    'VI TH': 'zf_xiaoxiao*0.5+hf_alpha*0.5',
    'AR FA IW SO': 'if_sara*0.5+hf_alpha*0.5',
    'IN MS JV FIL SW YO ZU': 'if_sara*0.6+hf_alpha*0.4',
    'BG CS EL ET FI HR HU KK LT PL RU SK SL SQ SR TR UK UZ': 'if_sara*0.6+af_heart*0.4',
}
CLIPPED = 'KO TH VI IN MS FIL'.split()  # they end many words in a consonant that is hardly heard
VOICE = {c: v for k, v in FAMILY.items() for c in k.split()}
script = {}
for r in read_table(HOME / 'script.csv'):
    script.setdefault(r['clip'], r)


def is_there(code, clip):
    pack = 'sound_' + code.lower()
    return (CONTENT / f'Packs/{pack}/Sounds/{pack}/{clip}_{code.lower()}.opus').exists()


def one(k):
    code, name, words, ph = k
    try:
        r = script.get(name, {})
        who = r.get('speaker', 'narrator')
        up, lv, tempo = MOOD[r.get('mood', 'calm')]
        limit = float(r.get('length') or 0)
        size, pitch = (1.15, 290) if who == 'Pemko' else (1.0, 212)
        v = VOICE[code]
        if ph[-1] not in '.!?…,':
            ph += '.'
        short = r.get('group') in ('letters', 'numbers', 'colors')
        clipped = code in CLIPPED and len(words.split()) <= 2
        for pace in (0.86 if short else 0.95, 1, 1.1, 1.2, 1.32, 1.45, 1.6):
            if code in TONE:
                a = speak_tones(code, ph, v, size, pitch, up, tempo * pace, clipped)
            elif code.startswith('ZH') and len(words) <= 4 and words.isalnum():
                a = speak_signs(ph, v, size, pitch, up, tempo * pace)
            else:
                a = speak(ph, v, size=size, pitch=pitch, shift=up, lively=1.1 * lv, tempo=tempo * pace, clipped=clipped)[0]
            a = level(trim(a))
            if not limit or len(a) / RATE <= limit:
                break
        f = f'{OUT}/{code.lower()}/{slug(name)}.opus'
        save(a, f, 24)
        return code, name, os.path.basename(f), round(len(a) / RATE, 2), pace, limit, ph, ''
    except Exception:
        return code, name, '', 0, 0, 0, ph, traceback.format_exc().replace('\n', ' ')[-300:]


if __name__ == '__main__':
    codes = sys.argv[1].split(',') if len(sys.argv) > 1 else list(VOICE)
    with ProcessPoolExecutor(8) as ex:
        jobs = [(c, n, w, p) for c, r in zip(codes, ex.map(lines, codes)) for n, w, p in r]
        seen = {}
        todo = [j for j in jobs if seen.setdefault((j[0], slug(j[1])), j) is j and not is_there(*j[:2])]
        print(len(jobs), len(todo), flush=True)
        with open('others.tsv', 'w') as o:
            for x in ex.map(one, todo, chunksize=4):
                print(*x, sep='\t', file=o, flush=True)
