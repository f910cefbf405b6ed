"""Makes one clip of the English script: speech, laughs, cheers, songs, several speakers."""
import os, re, subprocess, difflib
import numpy as np, soundfile as sf
from scipy.signal import butter, sosfilt, resample_poly
from engine import *
from cast import CAST, MOOD
from vocal import voice_out, laugh, call, sing, CALL, even, VOWEL
from songs import HAPPY, WAVE
from words import phonemes
from folders import CONTENT, VOICE, OUT, read_table, slug

LAUGH = {'ha': 'hɑ', 'hee': 'hi', 'heh': 'hɛ', 'huh': 'hʌ', 'ho': 'hO', 'tee': 'ti', 'mee': 'mi', 'hoo': 'hu'}
_hp = butter(2, 110, 'hp', fs=RATE, output='sos')
_hs = butter(1, 1500, 'hp', fs=RATE, output='sos')


def level(a, db=-19.5, peak=-1.5):
    """Brings speech to one loudness; what rises over the peak is bent, not cut."""
    k = sosfilt(_hp, a)
    k = k + 0.6 * sosfilt(_hs, k)
    w = int(0.1 * RATE)
    n = max(1, len(k) // (w // 2))
    r = np.array([np.sqrt((k[i * w // 2 : i * w // 2 + w] ** 2).mean()) for i in range(n)])
    r = r[r > r.max() * 0.1]
    a = a * 10 ** (db / 20) / np.sqrt((r**2).mean())
    top = 10 ** (peak / 20)
    knee = 0.6 * top
    b = np.abs(a)
    over = b > knee
    b[over] = knee + (top - knee) * np.tanh((b[over] - knee) / (top - knee))
    return np.sign(a) * b


def gap(s):
    return np.zeros(int(s * RATE), np.float32)


VARIANT = ['', 1.0, 0.0]  # other end mark, tempo and pitch, for a second try


def say(text, who, mood, pace=1.0, spoken=None):
    v, size, hz, lively = CAST[who]
    up, lv, tempo = MOOD[mood]
    ph = spoken or phonemes(text)
    if ph[-1] not in '.!?…,':
        ph += '.'
    ph = re.sub(r'ˌ(\w+[.!?])', lambda m: ('ˈ' if 'ˈ' not in m[1] else 'ˌ') + m[1], ph)  # a closing word is stressed
    if VARIANT[0] and ph[-1] == '!':
        ph = ph[:-1] + VARIANT[0]
    pace = pace * VARIANT[1]
    up += VARIANT[2]
    a, _ = speak(ph, v, size=size, pitch=hz, shift=up, lively=lively * lv, tempo=tempo * pace, whisper=mood == 'whispering')
    return trim(a)


def raspberry(n, who='Baby'):
    """Lips that flap: bursts of air 26 times a second."""
    rng = np.random.default_rng(n)
    L = int(n * 0.28 * RATE)
    t = np.arange(L) / RATE
    f = 27 + 4 * np.sin(2 * np.pi * 1.7 * t) + 5 * t
    ph = np.cumsum(f) / RATE
    p = ph % 1
    pulse = np.exp(-p * 9) * (1 + 0.25 * rng.standard_normal(L).cumsum() / 200)
    noise = sosfilt(butter(2, [250, 2600], 'bp', fs=RATE, output='sos'), rng.standard_normal(L))
    low = sosfilt(butter(2, [90, 500], 'bp', fs=RATE, output='sos'), np.where(p < 0.08, 1.0, 0))
    a = noise * pulse * 0.5 + low * 3
    e = np.interp(t, [0, 0.06, t[-1] - 0.15, t[-1]], [0, 1, 0.8, 0])
    return (a * e).astype(np.float32)


def tune(words, who, pace):
    """la la la, cha cha cha"""
    steps = [0, 4, 7, 7, 4, 0, 2, 4]
    w = words.replace(',', '').split()
    ph = ''.join({'la': 'lˈɑː', 'cha': 'ʧˈɑ'}[x] for x in w) + '!'
    return trim(
        even(voice_out(ph, who, [9 if i % 3 < 2 else 13 for i in range(len(w))], [(steps[i % 8],) * 2 for i in range(len(w))], 0, pace)[0])
    )


def chunk(c, who, mood, pace):
    w = re.sub(r"[^a-z' ]", '', c.lower()).strip()
    ws = w.split()
    if len(ws) >= 2 and all(x in LAUGH for x in ws) and w != 'hoo hoo':
        return trim(laugh(' '.join(LAUGH[x] for x in ws), who, MOOD[mood][0] * 0.4, pace)[0])
    if ws and all(x in ('la', 'cha') for x in ws):
        return tune(w, who, pace)
    if ws and all(x == 'thub' for x in ws):
        return raspberry(len(ws))
    if w in CALL:
        return trim(call(w + '?' if w + '?' in CALL and '?' in c else w, who, 0, pace)[0])
    if ws and all(x in ('sniff',) for x in ws):
        return np.concatenate([np.concatenate([say('sniff', who, 'whispering', 1.2 * pace) * 0.5, gap(0.05)]) for _ in ws])
    return None


def line(text, who, mood, pace=1.0):
    """Cheers and laughs one by one, the words between them as one sentence."""
    if text == 'Oh, aah, yum...':  # a yawn
        a, _ = voice_out('hˈɑːːːˈOːː!', who, [40, 26], [(-4, 2, 4, 1), (0, -4, -9)], 0, pace)
        return trim(even(a, 6))
    parts = re.findall(r'[^.!?,…]+[.!?,…]*\s*', text.replace('...', '…'))
    out = []
    words = ''

    def flush():
        nonlocal words
        if words.strip():
            out.append(say(words.strip(), who, mood, pace))
            words = ''

    for p in parts:
        a = chunk(p, who, mood, pace)
        if a is None:
            words += p
        else:
            flush()
            out.append(a)
    flush()
    # a laugh with commas is one laugh
    res = [out[0]]
    for a in out[1:]:
        res += [gap(0.05 / pace), a]
    r = [level(x) if len(x) > 2400 else x for x in res]
    return np.concatenate(r)


def crowd(text, mood, seed=0, pace=1.0):
    rng = np.random.default_rng(seed)
    tracks = []
    for i, (who, up) in enumerate(
        [('Pemko', 0), ('Zuli', 0), ('Qavo', 0), ('Korvo', 0), ('small', 0), ('Mother', 0), ('Zuli', -3), ('Pemko', -2), ('Father', 2)]
    ):
        a = line(text, who, mood, pace * rng.uniform(0.93, 1.07))
        tracks.append((int(rng.uniform(0, 0.12) * RATE), a * rng.uniform(0.6, 1)))
    out = np.zeros(max(s + len(a) for s, a in tracks))
    for s, a in tracks:
        out[s : s + len(a)] += a
    return out / 3


def together(text, names, mood):
    """The same words from several speakers at once, stretched to one length."""
    a = [say(text, n, mood) for n in names]
    L = np.median([len(x) for x in a]) / RATE
    out = []
    for n in names:
        v, size, hz, lively = CAST[n]
        up, lv, t = MOOD[mood]
        ph = phonemes(text)
        out.append(level(trim(speak(ph, v, size=size, pitch=hz, shift=up, lively=lively * lv, seconds=L + 0.1)[0])))
    m = np.zeros(max(map(len, out)))
    for x in out:
        m[: len(x)] += x
    return m / np.sqrt(len(out))


EXACT = {'count123': [('One!', 0.15), ('Two!', 1.45), ('Three!', 2.8)], 'jump': [('Jump!', 0), ('Jump!', 0.59), ('Jump!', 1.18)]}


def backing(length, chords, up=0):
    """Plucked strings under a song."""
    n = int(length * RATE)
    out = np.zeros(n + RATE)
    rng = np.random.default_rng(4)

    def pluck(m, at, g):
        f = 440 * 2 ** ((m - 69) / 12)
        p = int(RATE / f)
        b = rng.uniform(-1, 1, p)
        b = np.convolve(np.r_[b, b[:3]], np.ones(4) / 4, 'valid')[:p]
        L = int(0.9 * RATE)
        y = np.empty(L)
        for s in range(0, L, p):
            e = min(L, s + p)
            y[s:e] = b[: e - s]
            b = 0.996 * 0.5 * (b + np.roll(b, 1))
        s = int(at * RATE)
        y *= np.linspace(1, 0, L)
        e = min(len(out), s + L)
        out[s:e] += g * y[: e - s]

    for i in range(int(length / 0.5)):
        c = chords[i * len(chords) // int(length / 0.5)]
        for k, x in enumerate(c):
            pluck(x + up, i * 0.5 + k * 0.012 + (0.0 if i % 2 == 0 else 0), 0.5 if i % 2 == 0 else 0.3)
        pluck(c[0] + 12 + up, i * 0.5 + 0.25, 0.22)
    return out[:n]


C, F_, G, AM = (48, 64, 67, 72), (53, 65, 69, 72), (55, 62, 67, 71), (57, 64, 69, 72)
CHORDS = [[C, C, G, C], [C, C, F_, G], [C, C, F_, G], [C, F_, G, C], [C, C, G, G], [C, C, G, C]]


def song(clip, who):
    up = 0 if who == 'Pemko' else 5
    if 'Wave' in clip:
        l, ch = WAVE, [C, C, F_, G, C, F_, G, C]
    else:
        k = int(clip[-1]) - 1
        l, ch = HAPPY[k], CHORDS[k]
    a, at, total = sing([(s, b, n + up) for s, b, n in l], who)
    early = int(0.07 * RATE)  # the first consonant sounds before the beat, so the voice starts a hair late
    a = level(a, -18)[max(0, at - early) :][:total]
    out = np.zeros(total)
    out[: len(a)] = a
    b = backing(total / RATE, ch, up)
    b = b / (np.abs(b).max() + 1e-6) * 0.16
    out = out + b
    k = int(0.03 * RATE)
    out[-k:] *= np.linspace(1, 0, k)
    return out


ANIMAL = {
    'cow': 'animal-cow',
    'sheep': 'animal-sheep',
    'lion': 'animal-lion',
    'monkey': 'animal-monkeys',
    'horse': 'animal-horse',
    'dog': 'animal-dog',
    'bee': 'animal-bee',
    'owl': 'animal-owl',
    'cricket': 'animal-cricket',
    'bird': 'animal-bird-1',
}


def clip(x):
    """One row of the script -> sound."""
    text, who, mood, name = x['words'], x['speaker'], x['mood'], x['clip']
    limit = float(x['length'] or 0)
    if mood == 'singing':
        return song(name, who), None
    if name.startswith('Animal sounds/') and name[14:-2] in ANIMAL:
        return ('file', f"{CONTENT}/Resources/Sounds/effects/{ANIMAL[name[14:-2]]}.ogg"), None
    if name in EXACT:
        out = np.zeros(int((3.4 if name == 'count123' else 1.7) * RATE))
        for t, at in EXACT[name]:
            a = level(say(t, who, mood, 1.05))
            s = int(at * RATE)
            a = a[: len(out) - s]
            out[s : s + len(a)] += a
        return out, None
    if who == 'narrator' and x['group'] in ('vocal sounds', 'animal sounds', 'egg songs'):
        who = 'small'
    if name.startswith('Animal sounds/') and name[14:-2] in ('bear', 'tiger', 'gorilla', 'hippopotamus', 'crocodile', 'wolf', 'camel'):
        who = 'Korvo'
    if x['group'] == 'letters':
        return level(say(text, 'letters', mood, 0.95, phonemes(text).replace('i', 'iː') + '!')), 1
    slow = 0.84 if x['group'] in ('numbers', 'colors', 'shapes') and len(text) < 12 else 1
    for pace in (slow, 1, 1.1, 1.2, 1.32, 1.45, 1.6, 1.8):
        if ' / ' in text or ':' in text and '+' in who:
            out = []
            for part in text.split(' / '):
                names, words = part.split(': ', 1)
                names = [n.strip() for n in names.split('+')]
                a = together(words, names, mood) if len(names) > 1 else level(say(words, names[0], mood, pace))
                out += [a, gap(0.16)]
            a = np.concatenate(out[:-1])
        elif who == 'crowd':
            a = crowd(text, mood, int(x['id']), pace)
        else:
            a = line(text, who, mood, pace)
        if not limit or len(a) / RATE <= limit:
            break
    if limit and len(a) / RATE > limit:
        a = a[: int(limit * RATE)]
        a[-1200:] *= np.linspace(1, 0, 1200)
    quiet = {'whispering': -1, 'sleepy': -4}.get(mood, 0)
    return level(a, -19.5 + quiet), pace


def save(a, path, bitrate=32):
    os.makedirs(os.path.dirname(path), exist_ok=True)
    if isinstance(a, tuple):
        b, r = sf.read(a[1])
        b = b if b.ndim == 1 else b.mean(1)
        a = resample_poly(b, RATE, r)
        a = level(a, -20)
    a = np.asarray(a, np.float32)
    sf.write(path + '.wav', a, RATE, subtype='PCM_16')
    # the last two options tell our recordings from those of people, see VoicesCommand.cs
    subprocess.run(
        ['opusenc', '--quiet', '--bitrate', str(bitrate), '--comp', '10', '--discard-comments', '--serial', '1', path + '.wav', path],
        check=True,
    )
    os.remove(path + '.wav')
    return a
