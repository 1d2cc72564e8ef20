# Shared by ./play, ./test and ./dev: installs what is missing and builds what has changed.

say() { printf '%s\n' "$*" >&2; }

as_root() {
    if [ "$(id -u)" = 0 ]; then "$@"
    elif command -v sudo >/dev/null; then sudo "$@"
    else say "Please run as root: $*"; return 1
    fi
}

# Debian packages whose files are not there yet.
install_packages() {
    local missing=()
    for package in "$@"; do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'install ok' || missing+=("$package")
    done
    [ ${#missing[@]} = 0 ] && return
    say "Installing ${missing[*]} ..."
    as_root apt-get update -qq >&2 || true
    as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >&2
}

has_dotnet() { command -v dotnet >/dev/null && dotnet --list-sdks 2>/dev/null | grep -q '^10\.'; }

find_dotnet() {
    has_dotnet && return
    say "Installing the .NET 10 SDK into ~/.dotnet ..."
    install_packages ca-certificates curl libstdc++6 openssl zlib1g || true
    mkdir -p artifacts
    curl -fsSL https://dot.net/v1/dotnet-install.sh -o artifacts/dotnet-install.sh &&
        bash artifacts/dotnet-install.sh --channel 10.0 --install-dir "$HOME/.dotnet" >&2 || true
    PATH="$HOME/.dotnet:$PATH"
    has_dotnet || { say_if_full; say "That didn't work. Install the package dotnet-sdk-10.0, or the SDK from https://dot.net, and start again."; exit 1; }
}

# Two starts at once would build into each other: the second waits, and then finds everything done.
in_turn() {
    mkdir -p artifacts
    # What the compiler leaves running mustn't keep the lock.
    { ! command -v flock >/dev/null || flock 9; "$@" 9>&-; } 9>artifacts/lock
}

# On a full disk everything complains of something else.
say_if_full() {
    local needed=300 free
    free=$(df -Pm artifacts | awk 'NR == 2 { print $4 }')
    [ "${free:-$needed}" -ge "$needed" ] || say "The disk has $free MB left for $PWD/artifacts, which takes $needed."
}

build() { in_turn build_now "$@"; }
build_content() { in_turn build_content_now; }

# Builds only when a source is newer than the last build, so that a second start is quick; always when the compiler is told more.
build_now() {
    local stamp=artifacts/built
    if [ $# = 0 ] && [ -f "$stamp" ] && [ -z "$(find src bench tests Directory.*.props Pundlewick.slnx -newer "$stamp" -print -quit)" ]; then
        return
    fi
    # dpkg and dotnet are slow to ask, and what they found stays true until something else changes.
    if command -v dpkg-query >/dev/null; then
        install_packages fonts-quicksand fonts-nanum fonts-noto-cjk fonts-symbola || say "Without these fonts some letters will be missing."
        install_packages libegl1 libgl1 libgl1-mesa-dri || say "Without these packages the game is drawn slowly."
        install_packages tzdata || say "Without this package days turn at the wrong hour."
        install_packages libvlc5 vlc-plugin-base || say "Without these packages films can't be shown."
    fi
    find_dotnet
    say "Building ..."
    mkdir -p artifacts
    touch "$stamp.new"
    if ! dotnet build Pundlewick.slnx --nologo -v quiet -clp:NoSummary "$@" >artifacts/build.log 2>&1; then
        grep -w error artifacts/build.log | sort -u | head -40 | grep . >&2 || tail -40 artifacts/build.log >&2
        say_if_full
        exit 1
    fi
    mv "$stamp.new" "$stamp"
}

build_content_now() {
    local stamp=artifacts/content.built whole=artifacts/content.whole
    # What was made may have been damaged or deleted since; then the second search finds something, or fails.
    if [ -f "$stamp" ] && [ ! artifacts/built -nt "$stamp" ] && [ -z "$(find content -newer "$stamp" -print -quit)" ] &&
        [ -z "$(find artifacts/content -newer "$whole" -print -quit 2>&1)" ]; then
        return
    fi
    say "Making the content ..."
    touch "$stamp.new"
    dotnet artifacts/bin/Dev/debug/Dev.dll content >artifacts/content.log 2>&1 || { cat artifacts/content.log >&2; say_if_full; exit 1; }
    mv "$stamp.new" "$stamp"
    touch "$whole"
}

# Starts a program of the house where the caller stands, so that files land where they are wanted.
start() {
    local program=$PWD/$1
    shift
    cd "$OLDPWD"
    # Towns and players' folders hold the keys to accounts.
    umask 077
    # Large pictures go back to the system as soon as they are done with, which saves a quarter of the memory. What
    # each frame needs anew must not: asking for it again would take several times as long as drawing. Threads share
    # two stores, since none could use what lies free in that of another: that was forty megabytes.
    export MALLOC_ARENA_MAX=2 MALLOC_MMAP_THRESHOLD_=1048576 MALLOC_TRIM_THRESHOLD_=16777216 DOTNET_GCgen0size=0x400000
    exec dotnet "$program" "$@"
}

# The compiler would look for ICU, which a small system lacks and the game doesn't need.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
if [ -x "$HOME/.dotnet/dotnet" ]; then PATH="$HOME/.dotnet:$PATH"; fi
