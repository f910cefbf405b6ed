"""Writes recordings.csv: which file holds which clip of which pack."""
import csv, subprocess, glob
from model import VOICE, OUT
from render import slug


def seconds(f):
    """Length from the last page of the file."""
    b = f.read_bytes()
    at = b.rfind(b'OggS')
    skip = int.from_bytes(b[b.find(b'OpusHead') + 10 :][:2], 'little')
    return round((int.from_bytes(b[at + 6 : at + 14], 'little') - skip) / 48000, 2)


rows = []
known = set()
script = list(csv.DictReader(open(VOICE / 'script.csv')))
for r in script:
    rows.append(('en', r['from'], r['clip'], f"en/{int(r['id']):03d}-{slug(r['clip'])}.opus"))
    if r['from'] == 'voice pack':
        known.add(r['clip'])
for r in csv.DictReader(open(VOICE / 'names.csv')):
    if r['clip'] not in known:
        rows.append(('en', 'voice pack', r['clip'], f"en/names/{slug(r['clip'])}.opus"))
for f in sorted((VOICE / 'languages').glob('*.csv')):
    for r in csv.DictReader(open(f)):
        rows.append((f.stem.lower(), 'voice pack', r['clip'], f"{f.stem.lower()}/{slug(r['clip'])}.opus"))
missing = [r for r in rows if not (OUT / r[3]).exists()]
with open(OUT / 'recordings.csv', 'w', newline='') as o:
    w = csv.writer(o, lineterminator='\n')
    w.writerow(['language', 'from', 'clip', 'file', 'seconds'])
    for r in rows:
        if r not in missing:
            w.writerow([*r, seconds(OUT / r[3])])
print(len(rows) - len(missing), 'clips;', len(missing), 'missing', missing[:5])
used = {r[3] for r in rows}
for f in [f for f in OUT.rglob('*.opus') if str(f.relative_to(OUT)) not in used]:
    print('no clip uses', f.relative_to(OUT), '- removed')
    f.unlink()
