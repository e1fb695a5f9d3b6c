#!/bin/sh
# Runs the conversations: run.sh PROGRAM FOLDER. The client is installed into that folder once.
set -eu
here=$(cd "$(dirname "$0")" && pwd)
mkdir -p "$2"
cp "$here"/*.json "$here"/*.mjs "$2"
cd "$2"
cmp -s package-lock.json node_modules/installed || {
    npm ci --silent --no-audit --no-fund
    cp package-lock.json node_modules/installed
}
STANDIN=$1 exec node --test conversations.test.mjs
