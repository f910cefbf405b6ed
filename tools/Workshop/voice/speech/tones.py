"""Speaks syllables with the melody that their tone digit asks for."""
import re, numpy as np
from engine import *
from model import SYMBOLS as V
from vocal import spans

TONE = {
    'VI': {'1': (1.5, 1.5), '2': (-1.5, -4), '3': (0, 5), '4': (-1, -4, 0), '5': (0, -2, 5), '6': (-2, -6)},
    'TH': {'0': (0.5, 0), '1': (-2, -4), '2': (4, 5, -2), '3': (3, 5), '4': (-3, -4, 2)},
    'YO': {'0': (0, 0), '1': (-3, -4), '3': (3.5, 3.5)},
}


# the four tones of Chinese, and signs without one
SIGNS = {'→': (4, 4), '↗': (-2, 0, 4.5), '↓': (-3, -6, -6, -2), '↘': (5.5, 1, -5), '': (0, -1.5)}
SIGN = re.compile(r'[^aeiouyɤɨəɛʊɚ ,.!?→↗↓↘]*[aeiouyɤɨəɛʊɚ]+([→↗↓↘]?)(?:[nŋ](?![aeiouyɤɨəɛʊɚ]))?')


def speak_signs(ph, voice, size, pitch, shift=0, tempo=1.0):
    """A single Chinese word, in which every tone counts; in sentences the voice has a melody of its own."""
    signs = list(SIGN.finditer(ph))

    def ed(f, dur, voiced):
        sp = spans(ph, dur)
        g = f.copy()
        for k, m in enumerate(signs):
            t = SIGNS[m[1]]
            if m[1] == '↓' and m is not signs[-1]:  # low, and rising before another low one
                t = (2, 4) if signs[k + 1][1] == '↓' else (-3, -6)
            s, e = sp[m.start()][0], sp[m.end() - 1][1]
            v = np.where(voiced[s:e])[0]
            if len(v) < 2:
                continue
            s, e = s + v[0], s + v[-1] + 1
            x = np.interp(np.linspace(0, len(t) - 1, e - s), range(len(t)), t) + shift + 1 - 1.5 * k / len(signs)
            g[s:e] = np.where(voiced[s:e], pitch * 2 ** (x / 12), f[s:e])
        return g

    return speak(ph, voice, size=size, edit=ed, tempo=tempo)[0]


def speak_tones(code, text, voice, size, pitch, shift=0, tempo=1.0, clipped=False):
    ph = ''
    syl = []
    start = 0
    words = re.split(r'(\s+|[.,!?…]+)', text)
    for w in words:
        if not w:
            continue
        if re.fullmatch(r'\s+|[.,!?…]+', w):
            ph += w
            continue
        if code == 'VI':
            d = re.findall(r'\d', w)
            p = re.sub(r'\d', '', w)
            syl.append((len(ph), len(ph) + len(p), d[-1] if d else '1'))
            ph += p
        else:
            for p, d in re.findall(r'([^\d]+)(\d?)', w):
                syl.append((len(ph), len(ph) + len(p), d or '0'))
                ph += p
    assert all(c in V for c in ph), [c for c in ph if c not in V]

    def ed(f, dur, voiced):
        sp = spans(ph, dur)
        g = f.copy()
        n = len(syl)
        for k, (a, b, d) in enumerate(syl):
            if a >= b:
                continue
            s, e = sp[a][0], sp[b - 1][1]
            t = TONE[code].get(d, (0, 0))
            fall = shift + 1 - 2.5 * k / max(1, n)
            x = pitch * 2 ** ((np.interp(np.linspace(0, len(t) - 1, e - s), range(len(t)), t) + fall) / 12)
            g[s:e] = np.where(voiced[s:e], x, f[s:e])
        on = voiced
        idx = np.arange(len(g))
        if on.any():
            l = np.log(np.interp(idx, idx[on], g[on]))
            k = np.hanning(5)
            k /= k.sum()
            g = np.where(on, np.exp(np.convolve(np.pad(l, 2, 'edge'), k, 'valid')), g)
        return g

    return speak(ph, voice, size=size, edit=ed, tempo=tempo, clipped=clipped)[0]
