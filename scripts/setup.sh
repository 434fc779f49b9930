# Shared by play and test: installs what is missing and builds. Expects to be sourced in the project's folder.

say() { printf '\033[1m%s\033[0m\n' "$*"; }
fail() { printf '\033[31m%s\033[0m\n' "$*" >&2; exit 1; }

as_root() {
  if [ "$(id -u)" = 0 ]; then "$@"; else
    command -v sudo >/dev/null || fail "Packages must be installed, and neither root nor sudo is at hand: $*"
    sudo "$@"
  fi
}

# Packages that are not there, of one part of packages.txt.
missing_packages() {
  for package in $(sed -n "/^## $1/,/^## /{/^#/d;p}" packages.txt); do
    [ "$(dpkg-query -W -f='${db:Status-Status}' "$package" 2>/dev/null)" = installed ] || echo "$package"
  done
}

install() {
  say "Installing" "$@"
  as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null ||
    fail "These packages could not be installed: $*"
}

# What only the content and the game need is large. It comes while the first files compile.
packages=
install_packages() {
  command -v dpkg-query >/dev/null || { say "Not a Debian system: install what packages.txt names yourself."; return; }
  local first later
  first=$(missing_packages first) later=$(missing_packages while)
  [ -n "$first$later" ] || return 0
  as_root apt-get update -qq || fail "The list of packages could not be read."
  # shellcheck disable=SC2086
  [ -z "$first" ] || install $first
  # shellcheck disable=SC2086
  [ -z "$later" ] || { install $later & packages=$!; }
}

# As many as there are cores; but a compiler takes up to 1.5 GB for several files at once.
compilers() {
  local cores rooms
  cores=$(nproc) rooms=$(awk '/MemAvailable/ { print int($2 / 1500000) + 1 }' /proc/meminfo)
  echo $((rooms < cores ? rooms : cores))
}

# build FOLDER "TARGETS" [CMake options]. From nothing several files are compiled as one.
build() {
  local folder=$1 targets=$2
  shift 2
  [ -e "$folder" ] || set -- -DUNITS=ON "$@"
  cmake -S . -B "$folder" -G Ninja "$@" >"$folder.log" 2>&1 || { tail -30 "$folder.log"; fail "CMake found a fault."; }
  # shellcheck disable=SC2086
  ninja -j "$(compilers)" -C "$folder" --quiet $targets || fail "The build failed; the first error stands above."
}

# Pictures, models and sounds, into build/content, while the rest is compiled. Only what has changed is made again.
start_content() {
  build build/game casmora-content
  [ -z "$packages" ] || wait "$packages" || exit 1
  build/game/casmora-content build &
  content=$!
}

finish_content() { wait "$content" || fail "The content has mistakes; they stand above."; }
