"""English text -> phonemes."""
import json, re, subprocess, functools
from model import dictionary

G = dictionary('us_gold')
S = dictionary('us_silver')
OWN = {'pemko': 'pˈɛmkO', 'zuli': 'zˈuli', 'qavo': 'kˈɑvO', 'korvo': 'kˈɔɹvO'}
E2M = [
    ('ʔˌn\u0329', 'tn'),
    ('ʔn\u0329', 'tn'),
    ('ʔn', 'tn'),
    ('ʔ', 't'),
    ('a^ɪ', 'I'),
    ('a^ʊ', 'W'),
    ('d^ʒ', 'ʤ'),
    ('e^ɪ', 'A'),
    ('e', 'A'),
    ('t^ʃ', 'ʧ'),
    ('ɔ^ɪ', 'Y'),
    ('ə^l', 'ᵊl'),
    ('ʲo', 'jo'),
    ('ʲə', 'jə'),
    ('ʲ', ''),
    ('ɚ', 'əɹ'),
    ('r', 'ɹ'),
    ('x', 'k'),
    ('ç', 'k'),
    ('ɐ', 'ə'),
    ('ɬ', 'l'),
    ('\u0303', ''),
    ('o^ʊ', 'O'),
    ('ɜːɹ', 'ɜɹ'),
    ('ɜː', 'ɜɹ'),
    ('ɪə', 'iə'),
    ('ː', ''),
]
missing = set()


@functools.lru_cache(None)
def espeak(w):
    p = (
        subprocess.run(['espeak-ng', '-q', '--ipa=3', '--tie=^', '-v', 'en-us', w], capture_output=True, text=True)
        .stdout.strip()
        .replace('\u200d', '')
    )
    for a, b in E2M:
        p = p.replace(a, b)
    return p.replace('o', 'ɔ').replace('^', '')


def word(w, pos=None):
    l = w.lower()
    for k in (w, l):
        for d in (OWN, G, S):
            v = d.get(k)
            if isinstance(v, dict):
                v = v.get(pos) or v.get('DEFAULT')
            if v:
                return v
    if l.endswith("'s"):
        b = word(l[:-2])
        return b + ('s' if b[-1] in 'ptkfθ' else 'ᵻz' if b[-1] in 'szʃʒʧʤ' else 'z')
    if l.endswith('s') and (l[:-1] in G):
        b = word(l[:-1])
        return b + ('s' if b[-1] in 'ptkfθ' else 'ᵻz' if b[-1] in 'szʃʒʧʤ' else 'z')
    missing.add(w)
    return espeak(w)


def phonemes(text):
    text = text.replace('...', '…').replace('’', "'").replace('-', ' ')
    parts = re.findall(r"[A-Za-z']+|[^A-Za-z' ]|\s+", text)
    out = []
    words = [(i, p) for i, p in enumerate(parts) if re.match(r"[A-Za-z']", p)]
    nxt = {words[k][0]: words[k + 1][1] for k in range(len(words) - 1)}
    for i, p in enumerate(parts):
        if not re.match(r"[A-Za-z']", p):
            out.append(' ' if p.isspace() else p)
            continue
        l = p.lower()
        n = nxt.get(i)
        follow = word(n) if n else ''
        vowel = bool(follow) and follow.lstrip('ˈˌ')[:1] in 'AIOQWYaeiouæɑɒɔəɛɜɪʊʌᵊᵻ'
        if l == 'the':
            out.append('ði' if vowel else 'ðə')
        elif l == 'a' and len(parts) > 1:
            out.append('ɐ')
        elif l == 'to' and n:
            out.append('tʊ' if vowel else 'tə')
        elif l == 'and' and n:
            out.append('ænd' if vowel else 'ənd')
        elif l == 'of':
            out.append('əv')
        elif l == 'for' and n:
            out.append('fəɹ')
        elif l == 'i':
            out.append('ˌI' if n else 'ˈI')
        else:
            out.append(word(p))
    return ''.join(out).strip()
