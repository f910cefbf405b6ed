"""Where the studio's files lie, how it names them, and how it reads the tables that people keep."""
import csv, pathlib, re

HERE = pathlib.Path(__file__).parent
VOICE = HERE.parent  # the folder with script.csv
CONTENT = VOICE.parents[2] / 'content'
OUT = VOICE / 'recordings'


def read_table(file):
    with open(file, encoding='utf-8-sig', newline='') as f:  # spreadsheets put a mark before the first letter
        return list(csv.DictReader(f))


def slug(s):
    return re.sub(r'[^a-z0-9]+', '-', s.lower()).strip('-')
