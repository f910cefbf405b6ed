"""Who speaks, and how a mood sounds."""
CAST = {  # voice, size of the speaker (1 = as recorded), middle pitch in Hz, liveliness
    'narrator': ('af_heart', 1.0, 205, 1.15),
    'letters': ('af_heart*0.5+af_bella*0.5', 1.0, 208, 1.1),  # the narrator, with the clearest letters
    'Pemko': ('af_sarah*0.5+af_jessica*0.5', 1.14, 285, 1.2),
    'Zuli': ('af_jessica*0.7+bf_lily*0.3', 1.26, 360, 1.2),
    'Qavo': ('bf_emma*0.5+bf_lily*0.5', 1.02, 225, 1.2),
    'Korvo': ('am_fenrir*0.5+am_liam*0.5', 0.88, 110, 1.25),
    'Father': ('am_puck', 0.96, 118, 1.2),
    'Mother': ('af_aoede', 1.0, 205, 1.15),
    'Baby': ('af_jessica*0.5+af_river*0.5', 1.42, 440, 1.2),
    'founder': ('am_michael', 1.0, 112, 1.15),
    'small': ('af_heart*0.4+af_river*0.6', 1.34, 420, 1.25),  # egg, family cat, little animals and shapes
}
MOOD = {  # half tones up, liveliness, tempo
    'calm': (0, 1.0, 0.94),
    'cheerful': (1, 1.12, 0.98),
    'excited': (2.2, 1.2, 1.0),
    'playful': (1.2, 1.2, 0.98),
    'laughing': (1.5, 1.15, 1.0),
    'gentle': (0, 1.0, 0.93),
    'proud': (0.8, 1.12, 0.97),
    'curious': (0.8, 1.2, 0.97),
    'surprised': (2.5, 1.25, 0.97),
    'singing': (0, 1, 1),
    'whispering': (0, 1, 0.92),
    'dizzy': (0, 1.2, 0.85),
    'pleading': (1, 1.2, 0.85),
    'sleepy': (-2, 1.1, 0.75),
}
