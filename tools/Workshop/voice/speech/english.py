"""Renders the whole English script."""
import sys, time, traceback
from concurrent.futures import ProcessPoolExecutor
from render import *
from hearing import heard

NUM = {
    str(i): w
    for i, w in enumerate(
        'zero one two three four five six seven eight nine ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen twenty'.split()
    )
}
NUM |= {f'{t}{i}': a + (' ' + NUM[str(i)] if i else '') for t, a in ((2, 'twenty'), (3, 'thirty')) for i in range(10)}


def same(a, b):
    b = re.sub(r'(^|/ )[A-Z][A-Za-z+ ]*:', '', b)
    n = lambda s: re.sub(r'[^a-z0-9 ]', '', re.sub(r'\d+', lambda m: NUM.get(m[0], m[0]), s.lower().replace('-', ' '))).strip()
    return difflib.SequenceMatcher(None, n(a), n(b)).ratio()


def one(x):
    try:
        import render

        spoken = x['group'] not in ('vocal sounds', 'animal sounds', 'egg songs', 'letters') and x['mood'] != 'singing'
        best = None
        for v in [['', 1, 0], ['.', 1, 0], ['', 0.93, 0], ['', 1.06, 0.7], ['.', 0.92, -0.7], ['', 1, 1.2]] if spoken else [['', 1, 0]]:
            render.VARIANT[:] = v
            a, pace = clip(x)
            s = same(heard(a)[0], x['words']) if spoken else 1
            if best is None or s > best[0] + 0.02:
                best = (s, a, pace)
            if s > 0.95:
                break
        a, pace = best[1:]
        f = f"{OUT}/en/{int(x['id']):03d}-{slug(x['clip'])}.opus"
        a = save(a, f)
        h = heard(a)[0] if x['mood'] != 'singing' else ''
        return x['id'], os.path.basename(f), len(a) / RATE, pace, same(h, x['words']), h, ''
    except Exception as e:
        return x['id'], '', 0, 0, 0, '', traceback.format_exc()


if __name__ == '__main__':
    rows = read_table(VOICE / 'script.csv')
    pick = set(sys.argv[1:])
    rows = [r for r in rows if not pick or r['id'] in pick]
    with ProcessPoolExecutor(8) as ex, open('english.tsv' if not pick else 'again.tsv', 'w') as o:
        for r, res in zip(rows, ex.map(one, rows)):
            print(*res[:4], round(res[4], 2), r['speaker'], r['words'], '=>', res[5], res[6], r['length'], sep='\t', file=o, flush=True)
