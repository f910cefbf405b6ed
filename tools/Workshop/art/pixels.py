"""Pictures to paint by numbers, 14 x 14 hard squares. '.' is empty; rows of 7 are mirrored. A new one is one more entry, and its name in Mode45.scene."""
import os, struct, zlib
from kit import TEXTURES
N = 14
# the last three belong to the dark tones on which the game writes white numbers
INK = dict(R=(238, 59, 54), O=(255, 138, 28), Y=(255, 210, 31), G=(67, 178, 68), B=(23, 162, 230), P=(138, 79, 211), K=(255, 133, 181), T=(32, 191, 174), L=(166, 220, 247), C=(255, 226, 172), N=(132, 59, 19), X=(92, 34, 0))
PICTURES = {
 'heart': '..RRR.. .RRRRR. RRKKRRR RKKRRRR RKRRRRR RRRRRRR .RRRRRR ..RRRRR ...RRRR ....RRR .....RR ......R',
 'apple': '........GG.... ......NGGG.... ......NGG..... ..RRRRNNRRRR.. .RRRRRRRRRRRR. RRKKRRRRRRRRRR RRKRRRRRRRRRRR RRRRRRRRRRRRRR RRRRRRRRRRRRRR RRRRRRRRRRRRRR .RRRRRRRRRRRR. .RRRRRRRRRRRR. ..RRRRRRRRRR.. ...RRR..RRR...',
 'fish': '......YYYY.... .....YYYYY.... ...OOOOOOO...O ..OOOOYOOYO.OO .OOOOOYOOYOOOO OOXXOOYOOYOOOO OOXXOOYOOYOOO. OOOOOOYOOYOOO. KOOOOOYOOYOOOO .OOOOOYOOYOOOO ..OOOOYOOYO.OO ...OOOOOOO...O .....YYYY..... ......YY......',
 'house': '......R .....RR ....RRR ...RRRR ..RRRRR .RRRRRR RRRRRRR .YYYYYY .YBBYYY .YBBYNN .YYYYNN .YYYYNN .YYYYNN GGGGGGG',
 'duck': '...YYYY....... ..YYYYYY...... ..YXYYYY...... OOYYYYYY...... OOYYYYYY.....Y ...YYYYY....YY ...YYYYYYYYYYY ..YYYYYYYYYYYY ..YYYYOOOOOYYY ..YYYYOOOOYYY. ..YYYYYOOYYYY. ...YYYYYYYYY.. BBBBBBBBBBBBBB .BBBBBBBBBBBB.',
 'flower': '...KK.. ..KKKK. ..KKKKK KKKKYYY KKKYYYY KKKYYYY KKKKYYY ..KKKKK ..KKKKG ...KK.G .GG...G .GGG..G ..GGGGG ......G',
 'tree': '......Y .....GG ....GGG ...GGRG ....GGG ...GGGG ..GYGGG ...GGGG ..GGGGR .GGGGGG GGRGGGG GGGGGYG .....NN .....NN',
 'car': '....RRRRRR.... ...RLLRLLRR... ..RLLLRLLLRR.. ..RLLLRLLLLR.. RRRRRRRRRRRRRR YRRRRRRRRRRRRR RRRRRRRRRRRRRR RRXXXRRRRXXXRR ..XLX....XLX.. ..XXX....XXX..',
 'boat': '......N....... .....YNO...... ....YYNOO..... ....YYNOOO.... ...YYYNOOO.... ..YYYYNOOOO... .YYYYYNOOOOO.. .YYYYYNOOOOOO. ......N....... RRRRRRRRRRRRRR .RRRRRRRRRRRR. ..RRRRRRRRRR.. BBBBBBBBBBBBBB BBBBBBBBBBBBBB',
 'mushroom': '....RRR ..RRRRR .RRCCRR .RRCCRR RRRRRRR RCCRRRC RCCRRRC RRRRRRR ...CCCC ...CXCC ...CCCC ...CCCC .G.CCCC GGGGGGG',
 'ice-cream': '.....RR .....RR ...KKKK ..KKKKK ..KKKKK .TTTTTT .TTTTTT .TTTTTT ..OYOYO ..YOYOY ...YOYO ....YOY .....YO ......Y',
 'butterfly': '....X.. .PP..X. PPPP..N PKKPP.N PKKPPPN PPPPPPN .PPPPPN ..OOOON .OOYOON .OYYOON .OOOOON ..OO..N',
 'rocket': '......R .....RR .....RR ....LLL ....LLL ....LBB ....LBB ....LLL ...RLLL ..RRLLL .RRRLLL .RR.RRR .....OO ......Y',
 'cat': 'O...... OO..... OKO.... OKOOOOO OOOOONN OOOOOON OOXXOOO OOXXOOO OOOOOCK NNOOCCC OOOOCXC .OOOOCC ..OOOOO',
 'melon': 'GCRRRRR GCRRXRR GCRRRRR GCRXRRX .GCRRRR .GCRRRR ..GCRXR ...GCRR ....GCC .....GG',
}

def rows(name):
    r = [q+q[::-1] if len(q) == 7 else q for q in PICTURES[name].split()]
    assert len(r) <= N and all(len(q) == N for q in r), (name, [len(q) for q in r])
    top = (N-len(r))//2
    return ['.'*N]*top+r+['.'*N]*(N-len(r)-top)

def png(file, rows):
    """rows: bytes of straight red, green, blue, opacity, from the top"""
    part = lambda name, data: struct.pack('>I', len(data))+name+data+struct.pack('>I', zlib.crc32(name+data))
    head = struct.pack('>IIBBBBB', N, N, 8, 6, 0, 0, 0)
    with open(file, 'wb') as f: f.write(b'\x89PNG\r\n\x1a\n'+part(b'IHDR', head)+part(b'IDAT', zlib.compress(b''.join(b'\0'+r for r in rows), 9))+part(b'IEND', b''))

def make():
    os.makedirs(TEXTURES+'/pixels', exist_ok=True)
    for name in PICTURES: png(f'{TEXTURES}/pixels/{name}.png', [b''.join(bytes((*INK[c], 255)) if c != '.' else bytes(4) for c in r) for r in rows(name)])

if __name__ == '__main__': make()
