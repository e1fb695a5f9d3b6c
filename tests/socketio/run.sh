#!/bin/sh
# Runs a script on Node with the official socket.io at hand: run.sh FOLDER SCRIPT [ARGUMENT...]. The packages are
# installed into FOLDER once; without a script that is all.
set -eu
here=$(cd "$(dirname "$0")" && pwd)
mkdir -p "$1"
cd "$1"
shift
(
    flock 9
    cmp -s "$here/package-lock.json" installed || {
        cp "$here"/package.json "$here"/package-lock.json "$here"/.npmrc .
        npm ci --loglevel error --no-audit --no-fund >&2
        cp package-lock.json installed
    }
    cp -u "$here"/*.mjs "$here"/../backend/official/*.mjs .
) 9> lock
[ $# = 0 ] || exec node "$@"
