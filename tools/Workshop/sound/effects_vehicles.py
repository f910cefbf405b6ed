"""What vehicles sound like, for the activity in which a child hears one and finds it. Each must be known by its noise alone."""
import numpy as np

import tone
from effects_play import exhaust
from kit import effect, grains, crackle, hit, puff, recording
from tone import breeze, clock, count, db, fall, line, mix, struck, unit


def engine(seconds, turns, kick=0.0):
    """A motor whose turns a second follow a curve; kick: how much each turn can be told from the next."""
    phase = 2 * np.pi * np.cumsum(turns) / tone.RATE
    x = sum(db(exhaust(k * 48)) * np.sin(k * phase + k * k * 0.7) for k in range(1, 60))
    return unit(x * (1 - kick + kick * (0.5 + 0.5 * np.cos(phase)) ** 2))


def beats(seconds, times, make):
    """The same thing again and again: make(number) gives one of them."""
    return mix(*((make(i), at, 0) for i, at in enumerate(times)), length=seconds)


@effect('Sound/Car_Voice', 'which vehicle is it? A car: beep beep', uses=('car-horn',))
def _():
    return tone.room(unit(tone.low(recording('car-horn'), 3200)), 0.12, 0.4)


@effect('Sound/Police Car_Voice', 'which vehicle is it? A police car: its siren goes up and down')
def _():
    seconds = 3.0
    f = 820 * 2 ** (0.5 * np.sin(2 * np.pi * clock(seconds) / 1.0 - np.pi / 2))
    shape = line(seconds, (0, 0), (0.15, 1), (2.4, 1), (seconds, 0), curve='smooth')
    return tone.room(tone.low(tone.tone(f, seconds, (1, 0.3, 0.22, 0.08, 0.05)), 2600) * shape, 0.2, 0.6, dull=2500)


@effect('Sound/Steam Train_Voice', 'which vehicle is it? A steam train: it puffs and whistles', uses=('steam-whistle',))
def _():
    times = np.cumsum([0, 0.42, 0.38, 0.34, 0.3, 0.27, 0.25, 0.23, 0.22])
    chuffs = beats(3.3, times, lambda i: unit(puff(0.34, (560, 680, 600, 720)[i % 4], 0.8, 60 + i, 0.3, 0.012)) * (1 if i % 2 == 0 else 0.7))
    return mix((chuffs, 0, -1), (unit(tone.low(recording('steam-whistle'), 3500)), 1.1, -2))


@effect('Sound/Bike_Voice', 'which vehicle is it? A bike: its bell rings twice')
def _():
    def bell(number):
        return struck(1.3, [(1560, 1, 1.0), (1573, 0.6, 0.9), (3270, 0.3, 0.5), (4410, 0.12, 0.25)], 0.001) * (0.75, 1)[number % 2]
    times = [start + 0.052 * i for start in (0, 0.62) for i in range(7)]
    return beats(2.1, times, bell)


@effect('Sound/Motorbike_Voice', 'which vehicle is it? A motorbike: vroom, vroom')
def _():
    seconds = 3.0
    turns = line(seconds, (0, 34), (0.3, 36), (0.7, 104), (1.1, 42), (1.35, 44), (1.95, 138), (2.5, 92), (seconds, 60), curve='exp')
    shape = line(seconds, (0, 0), (0.06, 0.6), (0.3, 0.6), (0.6, 1), (1.1, 0.65), (1.8, 1), (2.4, 0.8), (seconds, 0), curve='smooth')
    return mix((engine(seconds, turns, 0.5) * shape, 0, 0), (unit(breeze(seconds, turns * 14, 0.9, 71) * shape), 0, -17))


@effect('Sound/Helicopter_Voice', 'which vehicle is it? A helicopter: its blades beat the air')
def _():
    seconds = 3.0
    shape = line(seconds, (0, 0), (0.9, 1), (2.0, 1), (seconds, 0), curve='smooth')
    blade = beats(seconds, np.arange(0, seconds - 0.1, 1 / 11), lambda i: mix(
        (unit(puff(0.1, 260, 1.0, 80 + i % 4, 0.09, 0.012)), 0, 0), (hit(0.1, [(95, 1, 0.09), (190, 0.5, 0.06)], 0.003), 0, -3)))
    return mix((blade * shape, 0, 0), (unit(tone.tone(420, seconds, (1, 0.3)) + breeze(seconds, 900, 0.7, 85)) * shape, 0, -21))


@effect('Sound/Aeroplane_Voice', 'which vehicle is it? An aeroplane: it takes off', uses=('jet',), longest=3.3)
def _():
    x = unit(tone.low(recording('jet'), 3800))
    return x * line(len(x) / tone.RATE, (0, 0.35), (1.2, 1), (len(x) / tone.RATE, 0.2), curve='smooth')[:len(x)]


@effect('Sound/Rocket_Voice', 'which vehicle is it? A rocket: it hisses, roars and rises')
def _():
    seconds = 3.4
    roar = line(seconds, (0, 0), (0.7, 0.12), (1.0, 1), (2.0, 0.9), (seconds, 0), curve='smooth')
    away = line(seconds, (0, 150), (1.0, 170), (seconds, 520), curve='exp')
    sparks = grains(seconds, 90, 91, lambda random: crackle(random, 500, 2200))[:count(seconds)]
    hiss = breeze(seconds, 2600, 0.6, 92) * line(seconds, (0, 0), (0.1, 1), (0.8, 0.8), (1.2, 0), (seconds, 0), curve='smooth')
    return mix((unit(breeze(seconds, away, 1.0, 93, slope=3) * roar), 0, 0), (unit(sparks * roar), 0, -9), (unit(hiss), 0, -13))


@effect('Sound/Ship_Voice', 'which vehicle is it? A ship: its deep horn', uses=('ship-horn',))
def _():
    return tone.room(unit(tone.low(recording('ship-horn'), 2500)), 0.22, 1.0, dull=1800)


@effect('Sound/Submarine_Voice', 'which vehicle is it? A submarine: ping, and bubbles', uses=('bubbles',))
def _():
    ping = tone.room(tone.tone(line(1.4, (0, 930), (1.4, 915)), 1.4, (1, 0.06)) * fall(1.4, 1.3, 0.006), 0.45, 1.4, dull=1600)
    return mix((unit(ping), 0, 0), (unit(recording('bubbles')), 0.65, -9), (unit(ping), 1.5, -2))


@effect('Sound/Tractor_Voice', 'which vehicle is it? A tractor: putt, putt, putt')
def _():
    seconds = 2.8
    times = np.cumsum([0, 0.3, 0.26, 0.22, 0.18, 0.16] + [0.145] * 9)
    putt = beats(seconds, times, lambda i: mix(
        (hit(0.14, [(88, 1, 0.12), (176, 0.8, 0.09), (350, 0.45, 0.06), (610, 0.2, 0.04)], 0.003), 0, 0),
        (unit(puff(0.1, 480, 0.8, 100 + i % 5, 0.08, 0.004)), 0, -7)))
    motor = engine(seconds, line(seconds, (0, 20), (1.2, 27), (seconds, 27)), 0.6)
    return mix((unit(putt), 0, 0), (motor * line(seconds, (0, 0), (1.2, 1), (2.4, 1), (seconds, 0), curve='smooth'), 0, -12))
