# What the commands share: the SDK's settings, and getting what the machine lacks. To be sourced.
root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

say() { echo "$*" >&2; }

command -v dotnet >/dev/null || { say "The .NET 10 SDK is missing: https://dotnet.microsoft.com/download"; exit 1; }

can_install() { [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; }

install_packages() {
    local log
    say "Installing $*"
    log=$({ apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "$@"; } 2>&1) ||
        { tail -n 5 <<<"$log" >&2; say "The packages could not be installed"; return 1; }
}

# Arabic and Thai need fonts of the machine. The game is built without them too, and the build then says so.
install_fonts() {
    [ ! -f /usr/share/fonts/truetype/noto/NotoSansThai-Bold.ttf ] && [ -z "${QUORVANE_FONTS:-}" ] && can_install || return 0
    install_packages fonts-noto-core || true
}

# build_if_changed NAME PROJECT PROGRAM INPUT...: builds a project quietly when its program is missing or an input is newer than the last build.
build_if_changed() (
    name=$1 mark="$root/build/$1.stamp" project=$2 program=$3
    shift 3
    mkdir -p "$root/build"
    # One build at a time; the compiler's helpers live on and must not keep the lock.
    if command -v flock >/dev/null; then exec 9>"$root/build/build.lock" && flock 9; fi
    if [ -f "$program" ] && [ -f "$mark" ] &&
        [ -z "$(find "$@" "$root"/Directory.* \( -name bin -o -name obj \) -prune -o -newer "$mark" -print -quit 2>/dev/null)" ]; then exit 0; fi
    if [ ! -f "$program" ]; then
        # The server needs few packages.
        [ "$name" = serve ] || [ -d "${NUGET_PACKAGES:-$HOME/.nuget/packages}/skiasharp" ] || say "Fetching about 330 MB of packages first"
        say "Building for the first time; this takes a minute or two"
    fi
    touch "$mark.new"
    log=$(dotnet build "$project" -c Release -v minimal 2>&1 9>&-) || { grep -m 10 error <<<"$log" >&2 || say "$log"; exit 1; }
    grep -E '^ *(No (font|room) was found|assets/)' <<<"$log" >&2 || true
    mv "$mark.new" "$mark"
)
