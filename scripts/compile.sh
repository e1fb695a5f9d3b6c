#!/bin/sh
# Compiles with ccache, which needs to be told that precompiled headers may be kept. While an old one lies where the new
# one goes, ccache takes it for a part of it instead of reading the headers inside, and may hand out one that is out of date.
for word; do
    case $word in
    *.gch) rm -f "$word" ;;
    esac
done
CCACHE_SLOPPINESS=pch_defines,time_macros exec ccache "$@"
