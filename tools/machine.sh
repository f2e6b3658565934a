# Sourced by the commands beside it: sees to it that this machine has what the game needs.
# need WHAT...   window (graphics and sound), screen (a virtual screen for tests), wine (to run and watch Windows programs)

set -u
# English, because the commands read what dotnet says.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en
cd "$(dirname "${BASH_SOURCE[0]}")/.." || exit 1

packages_for() {
  case $1 in
    sdk) echo libssl3 ca-certificates ;; # what .NET loads at run time and an unpacked SDK does not bring
    window) echo libgl1 libgl1-mesa-dri libx11-6 libxext6 libxrandr2 libxcursor1 libxfixes3 libxi6 libxss1 libxtst6 libasound2 ;;
    screen) echo xvfb xauth ;;
    wine) echo wine wine64 xdotool imagemagick ;;
  esac
}

# Debian renames a library's package when its interface changes; the new one says that it provides the old.
installed() {
  dpkg-query -W -f '${db:Status-Status} ' "$1" "$1t64" 2>/dev/null | grep -qw installed
}

need() {
  command -v dotnet >/dev/null || { echo "Please install the .NET SDK 10, then start this again." >&2; exit 1; }
  command -v npm >/dev/null || { echo "Please install Node.js with npm (it fetches the icons and the type), then start this again." >&2; exit 1; }
  local wanted="" missing="" kind package
  for kind in sdk "$@"; do wanted+=" $(packages_for "$kind")"; done
  if ! command -v apt-get >/dev/null || ! command -v dpkg-query >/dev/null; then
    if ! ldconfig -p 2>/dev/null | grep -q 'libGL\.so\.1' && [ "$(uname)" = Linux ]; then
      echo "This is no Debian system: if the window does not open, install OpenGL 3.3, X11 and ALSA libraries (Debian's names:$wanted)." >&2
    fi
    return
  fi
  for package in $wanted; do installed "$package" || missing+=" $package"; done
  # The SDK knows languages by this library, whose package has its version in its name.
  ldconfig -p | grep -q 'libicuuc\.so' || missing+=" libicu"
  [ -z "$missing" ] && return
  local root=""
  if [ "$(id -u)" != 0 ]; then
    command -v sudo >/dev/null || { echo "Please install as root:$missing" >&2; exit 1; }
    root=sudo
  fi
  echo "Installing what this machine lacks:$missing"
  $root apt-get update -qq >/dev/null
  missing=${missing/ libicu/ $(apt-cache pkgnames libicu | grep -E '^libicu[0-9]+$' | sort -V | tail -1)}
  $root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null \
    || { echo "That failed. Please install by hand:$missing" >&2; exit 1; }
}

build() {
  local log
  log=$(mktemp)
  dotnet build "$1" -c Release -v q -tl:off >"$log" 2>&1 || {
    if grep -qE 'error|warn' "$log"; then grep -E 'error|warn' "$log" | sort -u | head -40; else tail -20 "$log"; fi
    rm -f "$log"
    echo "The build failed." >&2
    exit 1
  }
  rm -f "$log"
}

# Builds a project with its code compiled ahead of time, and prints the folder. The run-time's own compiler would cost the start half a
# second, and every screen a long first frame. Where that compiler's package is not to be had, the plain build serves.
build_native() {
  local folder=out/$(basename "$1")
  if dotnet publish "$1" -c Release --use-current-runtime --self-contained false -p:PublishReadyToRun=true -o "$folder" -v q -tl:off \
    >/dev/null 2>&1; then
    echo "$folder"
  else
    build "$1" >&2
    echo "$1/bin/Release/net10.0"
  fi
}

# The formatter does not wrap lines, so their width is checked separately.
check_format() {
  dotnet format whitespace . --folder --verify-no-changes --exclude '**/bin/**' '**/obj/**' \
    || { echo "To format the code: dotnet format whitespace . --folder" >&2; return 1; }
  if LC_ALL=C.UTF-8 grep -rnE '^.{141}' --include='*.cs' --exclude-dir={bin,obj,node_modules} src tests tools | cut -d: -f1,2 | grep .; then
    echo "These lines are longer than 140 characters." >&2
    return 1
  fi
}

on_a_virtual_screen() { env -u WAYLAND_DISPLAY xvfb-run -a -s "-screen 0 1280x720x24 +extension GLX -noreset" "$@"; }

# Runs a command on the screen that is there, or on a virtual one.
on_a_screen() {
  if [ -n "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; then "$@"; return; fi
  need screen
  on_a_virtual_screen "$@"
}
