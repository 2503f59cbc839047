# Shared by ./play and ./test: installs what is missing and builds. Sourced, from the project's folder.

# install_missing PACKAGE...
install_missing() {
  local missing=() name
  for name in "$@"; do
    # One line for each copy: some packages are there for 32-bit programs too.
    dpkg-query -W -f='${db:Status-Status}\n' "$name" 2>/dev/null | grep -qx installed || missing+=("$name")
  done
  [ ${#missing[@]} -eq 0 ] && return
  echo "Velmora needs these packages: ${missing[*]}"
  echo "Installing them fetches up to 300 MB and takes up to 1.5 GB of disk."
  local as=(env DEBIAN_FRONTEND=noninteractive)
  [ "$(id -u)" -eq 0 ] || as=(sudo "${as[@]}")
  # The update may fail: a source that none of these packages needs may be broken.
  "${as[@]}" sh -c 'apt-get update -qq; apt-get install -y -qq --no-remove --no-install-recommends "$@" > /dev/null' \
    sh "${missing[@]}" && return
  echo "They could not be installed, for the reason above. Whoever looks after this machine can do it, as root, with"
  echo "  apt-get install --no-install-recommends ${missing[*]}"
  return 1
}

# build FOLDER TARGET CMAKE-OPTION...
build() {
  local folder=$1 target=$2
  shift 2
  # Nothing built where the project lay before can be used.
  [ "$(sed -n 's/^CMAKE_HOME_DIRECTORY:INTERNAL=//p' "$folder/CMakeCache.txt" 2>/dev/null)" -ef . ] || rm -rf "$folder"
  mkdir -p "$folder"
  cmake -S . -B "$folder" -G Ninja "$@" > "$folder.log" 2>&1 || { cat "$folder.log"; return 1; }
  cmake --build "$folder" --target "$target"
}
