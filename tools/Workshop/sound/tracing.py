"""The notes under a finger that follows a way, for the pack of that activity."""
import tone
from score import pitch
from tone import mix, unit

PACK = 'modebundle_34_35_36_38'

# up and down again, so that the round has no seam; D, E, G and A fit every tune
ROUND = 'd5 e5 g5 a5 d6 e6 d6 a5 g5 e5'.split()


def bar(name, seconds=0.7):
    """A wooden bar with a little bell in it."""
    f = 440 * 2 ** ((pitch(name) - 69) / 12)
    return unit(tone.struck(seconds, [(f, 1, seconds), (f * 2, 0.1, 0.5), (f * 3.93, 0.2, 0.15), (f * 9.2, 0.07, 0.04)]))


def run(names, step, seconds):
    return mix(*((bar(name, seconds), i * step, 0) for i, name in enumerate(names.split())))


SOUNDS = {f'Trace_{i}': (lambda name=name: bar(name), 'quiet') for i, name in enumerate(ROUND, 1)}
SOUNDS['Trace_last'] = (lambda: run('g5 a5 d6', 0.09, 0.9), 'gentle')
SOUNDS['Task complet Magic star'] = (lambda: tone.room(run('d5 g5 a5 d6 e6 g6 a6', 0.06, 1.3), 0.2, 0.9), 'gentle')
