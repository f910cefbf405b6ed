"""Speaks phonemes with full control over pitch, timing and size of the speaker."""
from math import gcd
import numpy as np
from scipy.signal import resample_poly
from model import SYMBOLS, run, style

RATE = 24000
FRAME = 600  # samples for one unit of length
VOWEL = set('AIOQWYaeiouyæɑɐɒɔəɚɛɜɪɤɨɯøœʊʌᵊᵻ')


def round_lengths(d):
    """Whole lengths of at least 1 whose sum stays true to the wished one."""
    out, err = [], 0.0
    for x in d:
        n = max(1, int(round(x + err)))
        err += x - n
        err = min(max(err, -1), 1)
        out.append(float(n))
    return np.array([out], np.float32)


def lengths(ph, spec, at=None):
    t = [SYMBOLS[c] for c in ph if c in SYMBOLS]
    x = {
        'tokens': np.array([[0, *t, 0]], np.int64),
        'style': style(spec)[min(max(at if at is not None else len(t) - 1, 0), 509)].reshape(1, 256).astype(np.float32),
        'speed': np.ones(1, np.float32),
    }
    return x, run('length', x)[0][0]


def speak(
    ph,
    spec,
    size=1.0,
    pitch=None,
    shift=0.0,
    lively=1.0,
    tempo=1.0,
    seconds=None,
    whisper=False,
    edit=None,
    lengths_edit=None,
    before=99,
    after=4,
    loud=1.0,
    at=None,
    force=None,
    clipped=False,
):
    """size: >1 a smaller speaker; pitch: middle pitch in Hz, else that of the voice moved by shift half tones;
    lively: width of the melody; tempo: >1 faster; seconds: whole length; edit(f0, lengths, frames): own melody;
    clipped: the end is short, else a single word that ends in a consonant gets a vowel behind it."""
    ph = ''.join(c for c in ph if c in SYMBOLS)
    x, d = lengths(ph, spec, at)
    d = d.astype(float)
    d[1:-1] = [min(x, 3) if c == 'ʲ' else x for c, x in zip(ph, d[1:-1])]  # a longer one would be an "i"
    if clipped:
        behind = max((i for i, c in enumerate(ph) if c in VOWEL | {'ː'}), default=0) + 1
        d[behind + 1 :] = np.minimum(d[behind + 1 :], 4)
    d[0] = min(d[0], before)
    d[-1] = min(max(d[-1], 1), after)
    d[1:-1] *= size / tempo
    if lengths_edit is not None:
        d = lengths_edit(ph, d)
    if seconds is not None:
        want = seconds * RATE / FRAME * size
        d[1:-1] *= max(0.2, (want - d[0] - d[-1]) / d[1:-1].sum())
    x['dur'] = round_lengths(d)
    f0, n = run('melody', x)
    f = f0.ravel().astype(float)
    voiced = f > 60
    if edit is not None:
        f = edit(f, x['dur'][0], voiced)
    elif voiced.any():
        mid = np.exp(np.median(np.log(f[voiced])))
        want = (pitch or mid) * 2 ** (shift / 12)
        r = np.maximum(f, 1) / mid
        low = np.maximum(r, 0.62)  # glides into silence keep their shape
        g = want * np.clip(low, 0.62, 1.7) ** lively * (r / low)
        f = np.where(voiced, g, f)
    f = np.where(f > 60, f / size, f)
    if whisper:
        f = np.zeros_like(f)
    if force is not None:
        n = force(n.ravel().astype(float), x['dur'][0]).reshape(1, 1, -1)
    x['f0'] = f.reshape(1, 1, -1).astype(np.float32)
    x['n'] = (n * loud).astype(np.float32)
    a = run('sound', x)[0].ravel()
    if size != 1:
        up, down = 100, int(round(100 * size))
        g = gcd(up, down)
        a = resample_poly(a, up // g, down // g)
    return a.astype(np.float32), f


def trim(a, level=0.008, lead=0.02, tail=0.08):
    e = np.sqrt(np.convolve(a * a, np.ones(240) / 240, 'same'))
    m = e.max()
    i = np.where(e > m * level)[0]
    if len(i) == 0:
        return a
    s, t = max(0, i[0] - int(lead * RATE)), min(len(a), i[-1] + int(tail * RATE))
    a = a[s:t].copy()
    k = min(len(a) // 4, 120)
    a[:k] *= np.linspace(0, 1, k)
    k = min(len(a) // 4, int(0.05 * RATE))
    a[-k:] *= np.linspace(1, 0, k) ** 1.5
    return a
