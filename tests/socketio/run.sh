#!/bin/sh
# Runs a script of this folder on Node: run.sh FOLDER SCRIPT [ARGUMENT...]. What it needs is installed into FOLDER once.
set -eu
here=$(cd "$(dirname "$0")" && pwd)
folder=$1
shift
mkdir -p "$folder"
cp "$here"/*.json "$here"/*.mjs "$here"/.npmrc "$folder"
cd "$folder"
cmp -s package-lock.json node_modules/installed || {
    npm ci --silent --no-audit --no-fund >&2
    cp package-lock.json node_modules/installed
}
exec node "$@"
