"""Numbers as they are written into vector files."""
import re

def n(v):
    s = f'{v:.2f}'.rstrip('0').rstrip('.')
    return '0' if s in ('-0', '') else s

def nums(s):
    """rounds every number to 2 decimals. In a path numbers may touch (.998.998), and the flags of an arc what follows them (a5 5 0 01.5.5): they must not melt into one"""
    v = r'-?(?:\d*\.\d+|\d+)'; w = v+r'(?:[\s,]+|(?=[-.]))'
    s = re.sub(r'[aA][-\d\s,.]+', lambda a: re.sub(f'({w}{w}{w}[01][\\s,]*[01])([\\s,]*{w}{v})', lambda f: f[1]+' '*(f[2][0] not in '- ,')+f[2], a[0]), s)
    def one(m):
        old, new = m[0], n(float(m[0])); touches = '.' in (s[m.start()-1:m.start()], s[m.end():m.end()+1])
        return old if touches and old.split('.')[:-1] != new.split('.')[:-1] else new
    return re.sub(r'(?:(?<!\d)-)?\d+\.\d+(?:e[-+]?\d+)?', one, s)
