# What ./play and ./check share: the packages they need and the build.

say() { echo "$(basename "$0"): $*" >&2; }
fail() { say "$*"; exit 1; }

packages="g++ cmake ninja-build ccache qt6-base-dev qt6-declarative-dev qt6-websockets-dev qt6-multimedia-dev
qt6-svg-dev nlohmann-json3-dev libssl-dev libgtest-dev libbenchmark-dev
qml6-module-qtquick qml6-module-qtqml-workerscript
fonts-reggae fonts-averia-serif-gwf fonts-lemonada
fonts-noto-color-emoji libharfbuzz-bin"

# Installs what is missing; asks nothing and costs next to nothing when all is there.
install_packages() {
    local missing
    command -v dpkg-query > /dev/null || fail "packages are installed by Debian's tools, and this is no Debian"
    missing=$(for package in $packages; do
        dpkg-query -W -f '${db:Status-Status}\n' "$package" 2> /dev/null | grep -qx installed || echo "$package"
    done)
    # Any Node will do, wherever it came from.
    [ "$1" = play ] || command -v npm > /dev/null || missing="$missing nodejs npm"
    [ -z "$missing" ] && return
    say "installing" $missing
    local as_root=
    if [ "$(id -u)" != 0 ]; then
        command -v sudo > /dev/null || fail "installing packages needs root or sudo"
        as_root=sudo
    fi
    $as_root apt-get update -q > /dev/null || fail "the package lists cannot be fetched"
    $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -q -y --no-install-recommends $missing > /dev/null ||
        fail "some packages cannot be installed"
}

# Builds the given targets; says something only when it takes time or goes wrong.
build() {
    mkdir -p build
    exec 9> build/lock  # two builds at once would spoil each other's files
    flock 9
    if [ ! -f build/build.ninja ]; then
        cmake -S . -B build -G Ninja > build/cmake.log 2>&1 || { tail -n 30 build/cmake.log; fail "cmake failed"; }
    fi
    ninja -C build "$@" > build/ninja.log 2>&1 || { grep -m 60 -v '^\[' build/ninja.log || true; fail "the build failed"; }
    exec 9>&-
}

count_tests() {
    grep -hoE '(PASSED  \]|pass) [0-9]+' build/Testing/Temporary/LastTest.log | awk '{ sum += $NF } END { print sum }'
}
