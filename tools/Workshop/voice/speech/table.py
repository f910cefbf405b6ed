"""Writes recordings.csv: which file holds which clip of which pack."""
import csv, sys
from folders import VOICE, OUT, read_table, slug

TABLE = OUT / 'recordings.csv'


def seconds(f):
    """Length from the last page of the file."""
    b = f.read_bytes()
    at = b.rfind(b'OggS')
    skip = int.from_bytes(b[b.find(b'OpusHead') + 10 :][:2], 'little')
    return round((int.from_bytes(b[at + 6 : at + 14], 'little') - skip) / 48000, 2)


if TABLE.exists() and 'seconds' not in TABLE.read_text(encoding='utf-8', errors='replace').partition('\n')[0]:
    sys.exit(f'{TABLE} was written by somebody else: give it, and its recordings, a folder of their own')
rows = []
known = set()
for r in read_table(VOICE / 'script.csv'):
    rows.append(('en', r['from'], r['clip'], f"en/{int(r['id']):03d}-{slug(r['clip'])}.opus"))
    if r['from'] == 'voice pack':
        known.add(r['clip'])
for r in read_table(VOICE / 'names.csv'):
    if r['clip'] not in known:
        rows.append(('en', 'voice pack', r['clip'], f"en/names/{slug(r['clip'])}.opus"))
for f in sorted((VOICE / 'languages').glob('*.csv')):
    for r in read_table(f):
        rows.append((f.stem.lower(), 'voice pack', r['clip'], f"{f.stem.lower()}/{slug(r['clip'])}.opus"))
OUT.mkdir(exist_ok=True)
missing = [r for r in rows if not (OUT / r[3]).exists()]
with open(TABLE, 'w', encoding='utf-8', newline='') as o:
    w = csv.writer(o, lineterminator='\n')
    w.writerow(['language', 'from', 'clip', 'file', 'seconds'])
    for r in rows:
        if r not in missing:
            w.writerow([*r, seconds(OUT / r[3])])
print(len(rows) - len(missing), 'clips;', len(missing), 'missing', missing[:5])
used = {r[3] for r in rows}
for f in sorted(OUT.rglob('*.opus')):
    if f.relative_to(OUT).as_posix() not in used:
        print('no clip uses', f.relative_to(OUT))
