# Shared by play and test: installs what is missing and builds. Expects to be sourced in the project's folder.

say() { printf '\033[1m%s\033[0m\n' "$*"; }
fail() { printf '\033[31m%s\033[0m\n' "$*" >&2; exit 1; }

as_root() {
  if [ "$(id -u)" = 0 ]; then "$@"; else
    command -v sudo >/dev/null || fail "Packages must be installed, and neither root nor sudo is at hand: $*"
    sudo "$@"
  fi
}

# Packages of packages.txt that are not there. A node from elsewhere is as good as Debian's.
missing_packages() {
  local wanted
  wanted=$(sed 's/#.*//' packages.txt | tr -s ' \n' ' ')
  for package in $wanted; do
    case $package in nodejs) command -v node >/dev/null && continue ;; esac
    [ "$(dpkg-query -W -f='${db:Status-Status}' "$package" 2>/dev/null)" = installed ] || echo "$package"
  done
}

install_packages() {
  command -v dpkg-query >/dev/null || { say "Not a Debian system: install what packages.txt names yourself."; return; }
  local missing
  missing=$(missing_packages)
  [ -n "$missing" ] || return 0
  say "Installing" $missing
  as_root apt-get update -qq || fail "The list of packages could not be read."
  # shellcheck disable=SC2086
  as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null ||
    fail "These packages could not be installed:" $missing
}

# build FOLDER "TARGETS" [CMake options]. From nothing several files are compiled as one.
build() {
  local folder=$1 targets=$2
  shift 2
  [ -e "$folder" ] || set -- -DUNITS=ON "$@"
  cmake -S . -B "$folder" -G Ninja "$@" >"$folder.log" 2>&1 || { tail -30 "$folder.log"; fail "CMake found a fault."; }
  # shellcheck disable=SC2086
  ninja -C "$folder" --quiet $targets || fail "The build failed; the first error stands above."
}

# Pictures, models and sounds, into build/content. Only what has changed is made again.
build_content() {
  build build/game casmora-content
  build/game/casmora-content build || fail "The content has mistakes; they stand above."
}
