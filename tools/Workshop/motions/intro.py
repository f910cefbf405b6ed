"""the two greetings while the game loads. All friends hear the same recording, so everyone knows whose words are coming: times are those of the voices"""
from film import *
from gestures import *
LENGTH = 8.6
BEAT = .5                        # of the tune that goes with them
ARMS = (112, 16, 0)

def hooray(late=0, high=42):
    """the last words are everybody's: up into the air, then they dance for joy until the game is there"""
    def play(c, t, until):
        c(t-.2, 'quad-out', hips=(0, 8), torso=0, look=0, turn=0, nod=.3, both=(24, -40, 0), eyes='usual', hl='usual', hr='usual', brows='up')
        jump(c, t+late, high, both=ARMS, hl='open', hr='open', head=(0, 0, -3), nod=-.5, eyes='happy', mouth='laugh')
        for i in range(4):
            k, t = -1 if i % 2 else 1, 6.4+i*BEAT
            c(t, 'quad-out', hips=(k*10, 6, k*4), torso=-k*4, head=(k*9, 0, 0), nod=.1, L=(60+k*26, 50, 0), R=(60-k*26, 50, 0))
            if i < 3: c(t+BEAT/2, hips=(k*5, -3, k*2), head=(k*5, 0, -2), nod=-.2, L=(84+k*22, 34, 0), R=(84-k*22, 34, 0))
    return play

def friend(name, *words, talk=(), **last):
    """words: (second, gesture); talk: the lines that are this friend's own"""
    last = dict(late=0, high=42) | last
    speech(name, LENGTH, *words, (5.6, hooray(**last)), talk=[*talk, (5.6, 6.25)] if last.get('high') else talk)

# "Hi! I'm Pemko!" - "And I'm Zuli!" - "Hooray, you are here!" - "Come in, come in!" - "Let's play!"   Qavo, Pemko, Zuli, Korvo stand there
friend('greet-1-pemko', (.25, 'wave'), (.78, 'me'), (1.5, 'look'), (2.85, 'joy'), (4.2, 'look'), talk=[(0, .95), (2.65, 3.8)])
friend('greet-1-zuli', (.3, '<look'), (1.35, 'wave'), (1.95, 'me'), (2.95, '<look'), (4.25, 'come'), talk=[(1.2, 2.4), (4.0, 5.3)], late=.06, high=50)
friend('greet-1-qavo', (.42, 'look'), (2.0, 'listen'), (3.1, 'joy'), (4.4, 'look'), late=.1, high=46)
friend('greet-1-korvo', (.5, '<look'), (1.7, 'belly'), (3.2, '<look'), (4.5, '<wave'), late=.13, high=26)

# "Hello! I'm Korvo!" - "And I'm Qavo!" - "Who wants to play?" - "Me!" - "Me too!" - "Let's go!"   Zuli, Qavo, Korvo, Pemko stand there
friend('greet-2-korvo', (.25, 'wave'), (.82, 'me'), (1.55, '<look'), (2.95, 'ask'), (4.15, '<look'), talk=[(0, .95), (2.6, 3.65)], high=26)
friend('greet-2-qavo', (.4, 'look'), (1.4, '<wave'), (1.95, 'me'), (2.95, 'look'), (4.15, '<look'), (4.95, 'look'), talk=[(1.2, 2.3)], late=.05, high=46)
friend('greet-2-zuli', (.45, 'look'), (2.1, 'listen'), (4.0, 'up'), talk=[(3.85, 4.4)], late=.1, high=50)
friend('greet-2-pemko', (.5, '<look'), (1.7, '<listen'), (3.05, '<look'), (4.85, '<up'), talk=[(4.65, 5.4)], late=.02)
