#!/bin/bash
# Makes anew all content that comes from scripts and tables: the same bytes each time, unless a source has changed. Needs Python 3 and the .NET SDK.
#   ./make.sh          everything but sounds and voices (two minutes: it ends by playing boards of every activity)
#   ./make.sh quick    without the picture catalogue
set -e
cd "$(dirname "$0")"
export PYTHONDONTWRITEBYTECODE=1
python3 art/make.py
python3 motions/make.py
dotnet build -c Release -v quiet
for command in ways texts places film icons; do dotnet run -c Release --no-build -- $command; done
if [ "$1" != quick ]; then python3 catalogue/make.py; fi
