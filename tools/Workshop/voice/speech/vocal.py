"""Laughs, cheers and songs: spoken syllables with the timing and melody that people give them."""
import numpy as np
from engine import *
from cast import CAST, MOOD

SONOR = set('lmnŋɹjwvzð')


def spans(ph, dur):
    """First and last melody frame of each phoneme."""
    e = np.cumsum(dur) * 2
    s = e - np.asarray(dur) * 2
    return [(int(a), int(b)) for a, b in zip(s[1:-1], e[1:-1])]


def syllables(ph):
    """Index ranges of the vowels, each with the length marks behind it."""
    out = []
    for i, c in enumerate(ph):
        if c in VOWEL:
            out.append([i, i + 1])
        elif c == 'ː' and out and out[-1][1] == i:
            out[-1][1] = i + 1
    return out


def even(a, most=9):
    """Evens out a long sound that grows weaker."""
    w = int(0.05 * RATE)
    r = np.sqrt(np.convolve(a * a, np.ones(w) / w, 'same')) + 1e-5
    top = np.percentile(r, 90)
    g = np.clip(top / r, 1, 10 ** (most / 20))
    g[r < top * 0.03] = 1
    return a * np.convolve(g, np.ones(w) / w, 'same')


def voice_out(ph, who, vowel_units, tune, up=0, pace=1.0, cons=(2, 4), end=5, start=None):
    """Speaks ph with a length (in 25 ms) and a melody (half tones over the middle pitch, or Hz if over 60) for each vowel."""
    v, size, hz, lively = CAST[who]
    sy = syllables(ph)
    inside = {i: k for k, (s, e) in enumerate(sy) for i in range(s, e)}

    def le(p, d):
        for i, c in enumerate(ph):
            if i in inside:
                k = inside[i]
                s, e = sy[k]
                d[i + 1] = vowel_units[k] / (e - s) * size / pace
            elif c in 'ˈˌ':
                d[i + 1] = 1
            elif c in '!.?…,':
                d[i + 1] = end if i == len(ph) - 1 else min(d[i + 1], 5)
            else:
                d[i + 1] = min(max(d[i + 1], cons[0]), cons[1]) * size
        if start is not None:
            d[0] = start * size
        return d

    hzs = lambda x: x if x > 60 else hz * 2 ** ((up + x) / 12)

    def ed(f, dur, voiced):
        sp = spans(ph, dur)
        g = np.zeros_like(f)
        done = 0
        for k, (s, e) in enumerate(sy):
            a, b = sp[s][0], sp[e - 1][1]
            t = [hzs(x) for x in tune[k]]
            g[a:b] = np.interp(np.linspace(0, len(t) - 1, b - a), range(len(t)), t)
        for i, c in enumerate(ph):  # breath between two vowels stays voiced
            if c == 'h' and i > 1 and (ph[i - 1] in VOWEL or ph[i - 1] == 'ː' or ph[i - 2] == 'ː'):
                a, b = sp[i]
                g[a:b] = np.linspace(
                    g[a - 1] or g[max(0, a - 3)], hzs(tune[min(len(sy) - 1, inside.get(i + 2, inside.get(i + 1, 0)))][0]), b - a
                )
        last = None
        for i, ((a, b), c) in enumerate(zip(sp, ph)):
            if i in inside:
                last = inside[i]
            elif c in SONOR:
                nxt = last + 1 if last is not None else 0
                g[a:b] = (
                    hzs(tune[nxt][0])
                    if nxt < len(sy) and (i + 1 < len(ph) and i < sy[nxt][0]) and (last is None or c in 'jwɹl')
                    else hzs(tune[last or 0][-1])
                )
        return np.where(g > 0, g, np.minimum(f, 20))

    return speak(ph, v, size=size, edit=ed, lengths_edit=le)


def laugh(words, who, up=0, pace=1.0):
    """'hɑ hɑ hɑ': quick, from high to low; the breath between the syllables stays voiced."""
    w = words.split()
    v, size, hz, lively = CAST[who]
    ph = ' '.join(x[0] + 'ˈ' + x[1:] for x in w) + '!'

    def ed(f, dur, voiced):
        on = f > 60
        idx = np.arange(len(f))
        if not on.any():
            return f
        m = np.exp(np.median(np.log(f[on])))
        a, b = idx[on][0], idx[on][-1]
        fall = np.interp(idx, [a, b], [5.5 + up, -1 + up])
        return np.where(on, hz * 2 ** (fall / 12) * (np.maximum(f, 1) / m) ** 1.2, f)

    return speak(ph, v, size=size, edit=ed, tempo=1.3 * pace)


CALL = {  # phonemes, length of each vowel in 25 ms, its melody in half tones
    'whee': ('wˈiːːː', [30], [(-2, 7, 9, 6, 0)]),
    'woo hoo': ('wˈuːhˈuːː', [11, 24], [(0, 3), (5, 9, 7, 0)]),
    'yippee': ('jˈɪpˈiːː', [6, 22], [(3, 4), (8, 7, 0)]),
    'yay': ('jˈAːː', [24], [(0, 6, 7, 3, -1)]),
    'yahoo': ('jˈɑːhˈuːː', [11, 26], [(0, 3), (6, 10, 7, 0)]),
    'whoo': ('wˈuːːː', [26], [(0, 6, 8, 5, 0)]),
    'yeah': ('jˈɛə', [9, 11], [(3, 6), (5, 0)]),
    'wow': ('wˈWː', [22], [(-2, 7, 6, 0, -3)]),
    'whoa': ('wˈOː', [20], [(-2, 5, 5, 0, -3)]),
    'ooh': ('ˈuːː', [20], [(-1, 5, 6, 3)]),
    'oh': ('ˈO', [14], [(3, 5, 1, -2)]),
    'oh?': ('ˈO', [14], [(0, 1, 4, 8)]),
    'aah': ('ˈɑːːː', [26], [(5, 3, 0, -3, -6)]),
    'whoop': ('wˈuːp', [9], [(0, 10)]),
    'hup': ('hˈʌp', [6], [(3, 8)]),
    'hop': ('hˈɑp', [7], [(3, 8)]),
    'boop': ('bˈup', [8], [(7, 4)]),
    'hah': ('hˈɑː', [11], [(7, 3, -2)]),
    'hee yah': ('hˈiːjˈɑː', [8, 13], [(0, 2), (8, 5, -2)]),
    'woo hah': ('wˈuːhˈɑː', [9, 14], [(0, 3), (7, 5, 0)]),
    'peekaboo': ('pˈikəbˈuːː', [6, 4, 18], [(7, 7), (3, 3), (3, 5, 2, 0)]),
    'um': ('ˈʌːm', [16], [(-1, 0, -1)]),
    'um hum': ('ˈʌmhˈʌːm', [9, 18], [(-1, -1), (1, 2, 0)]),
    'ow': ('ˈWː', [15], [(7, 5, 0)]),
    'mew': ('mjˈuː', [14], [(4, 7, 2)]),
    'meow': ('miˈWː', [8, 16], [(2, 6), (7, 4, -1)]),
    'mee yow': ('miːjˈWː', [7, 16], [(4, 8), (10, 7, 0)]),
    'moo': ('mˈuːːː', [32], [(-4, -3, -4, -8)]),
    'bah': ('bˈɑː', [12], [(2, 1, -2)]),
    'choo': ('ʧˈuː', [12], [(8, 4, -1)]),
    'ah': ('ˈɑː', [10], [(0, 3)]),
    'slurp': ('slˈɜːɹp', [14], [(0, 8)]),
    'bleh': ('blˈɛː', [13], [(2, 0, -4)]),
    'haw': ('hˈɔːː', [22], [(-9, -7, -8)]),
    'shoo': ('ʃˈuːː', [18], [(-4, -6, -9)]),
    'tee': ('tˈi', [5], [(8, 7)]),
    'goo': ('ɡˈuː', [11], [(2, 6, 3)]),
}


def call(word, who, up=0, pace=1.0):
    ph, u, t = CALL[word]
    a, f = voice_out(ph + '!', who, u, t, up, pace)
    return even(a), f


NOTE = lambda m: 440 * 2 ** ((m - 69) / 12)


def sing(line, who, beat=0.5, seconds=None):
    """line: (phonemes of a syllable, beats, midi note) ... Syllables start on their beat; the consonants before it take their time from the note before."""
    v, size, hz, lively = CAST[who]
    ph = ''
    owner = []  # phoneme -> note
    for k, (s, b, n) in enumerate(line):
        ph += s
        owner += [k] * len(s)
    ph += '.'
    owner.append(len(line) - 1)
    vow = [i for i, c in enumerate(ph) if c in VOWEL or c == 'ː']
    first = {}
    for i in vow:
        first.setdefault(owner[i], i)
    starts = np.cumsum([0] + [b for _, b, _ in line]) * beat * RATE / FRAME * size  # in units
    lead = 10 * size  # silence before the first beat

    def le(p, d):
        cost = lambda i: 1.0 if ph[i] in 'ˈˌ' else (2 if ph[i] in 'pbtdkɡʧʤ' else 2.6) * size if ph[i] != ' ' else 1.0
        for i, c in enumerate(ph):
            if i not in vow:
                d[i + 1] = cost(i) if c != '.' else 4
        for k in range(len(line)):
            own = [i for i in vow if owner[i] == k]
            stop = first[k + 1] if k + 1 < len(line) else len(ph) - 1
            others = sum(d[i + 1] for i in range(first[k], stop) if i not in own)
            room = starts[k + 1] - starts[k] - others
            for i in own:
                d[i + 1] = max(1.5, room / len(own))
        pre = sum(d[i + 1] for i in range(first[0]))
        d[0] = max(18, lead + pre) - pre + 0
        le.at = d[0] + pre
        return d

    def ed(f, dur, voiced):
        sp = spans(ph, dur)
        g = np.zeros_like(f)
        for i, ((a, b), c) in enumerate(zip(sp, ph)):
            if i in vow or c in SONOR:
                g[a:b] = NOTE(line[owner[i]][2])
        on = g > 0
        idx = np.arange(len(g))
        if on.any():
            s = np.log(np.interp(idx, idx[on], g[on]))
            k = np.hanning(7)
            k /= k.sum()
            s = np.convolve(np.pad(s, 3, 'edge'), k, 'valid')
            for n in range(len(line)):
                a = sp[first[n]][0]
                b = sp[first[n + 1]][0] if n + 1 < len(line) else len(g)
                t = (np.arange(a, b) - a) / 80 / size
                s[a:b] += np.clip((t - 0.25) * 3, 0, 1) * 0.011 * np.sin(2 * np.pi * 5.5 * t)
            g = np.where(on, np.exp(s), 0)
        return np.where(g > 0, g, np.minimum(f, 20))

    a, f = speak(ph, v, size=size, edit=ed, lengths_edit=le)
    a = even(a, 10)
    at = int(le.at / size * FRAME)  # sample of the first beat
    total = int(sum(b for _, b, _ in line) * beat * RATE)
    early = int(0.12 * RATE)  # the first consonant may sound before the beat
    return a, at, total
