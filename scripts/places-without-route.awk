# Prints the places that no feature has a route for: whoever goes there arrives nowhere, and a test that brings a route of
# its own does not see it. One whose comment says "has no screen" is meant so.
# awk -f scripts/places-without-route.awk $(find src -name '*Places.h') src/composition/features/*.cpp

BEGIN { RS = ";" }

FILENAME ~ /Places\.h$/ {
    if ($0 ~ /constexpr Place</ && $0 !~ /has no screen/ && match($0, /[A-Za-z]+\{[ \n]*u"[^"]*"/)) {
        split(substr($0, RSTART, RLENGTH), place, /\{[ \n]*/)
        paths[place[1]] = place[2]
    }
    next
}

{
    while (match($0, /::[A-Za-z]+/)) {
        name = substr($0, RSTART + 2, RLENGTH - 2)
        if (name in paths)
            isRouted[paths[name]] = 1
        $0 = substr($0, RSTART + RLENGTH)
    }
}

END {
    for (name in paths) {
        if (!(paths[name] in isRouted))
            print name
    }
}
