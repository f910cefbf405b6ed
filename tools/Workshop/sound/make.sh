#!/bin/bash
# Makes all music and effects anew, then sounds.csv and NOTICE.md, and measures every file.
#   ./make.sh               everything (some minutes)
#   ./make.sh home right-1  only these
# Debian packages: see packages.txt. SOUNDFONT=FILE takes another sound font, SOUND_CACHE=FOLDER keeps played notes.
set -e
cd "$(dirname "$0")"
sounds=../../../content/Resources/Sounds
export PYTHONDONTWRITEBYTECODE=1 OPENBLAS_NUM_THREADS=1
if [ -z "$SOUND_CACHE" ]; then
    SOUND_CACHE=$(mktemp -d)
    export SOUND_CACHE
    trap 'rm -r "$SOUND_CACHE"' EXIT
fi
python=/usr/bin/python3
tunes=() dances=() effects=()
for name in "$@"; do
    if grep -q "^    '$name': (" music.py; then tunes+=("$name")
    elif grep -q "^    '$name': (" music_places.py; then dances+=("$name")
    else effects+=("$name"); fi
done
mkdir -p $sounds/music $sounds/effects $sounds/Sound
if [ $# = 0 ] || [ ${#tunes[@]} -gt 0 ]; then $python music.py $sounds/music "${tunes[@]}"; fi
if [ $# = 0 ] || [ ${#dances[@]} -gt 0 ]; then $python music_places.py $sounds/music "${dances[@]}"; fi
if [ $# = 0 ] || [ ${#effects[@]} -gt 0 ]; then $python effects.py $sounds "${effects[@]}"; fi
if [ $# = 0 ]; then $python tracing.py; fi
$python report.py $sounds
$python check.py $sounds
