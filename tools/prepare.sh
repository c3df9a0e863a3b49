# Sourced by ./play and ./test: finds the SDK and the system libraries that a window needs.

fail() { echo "$*" >&2; exit 1; }

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1
command -v dotnet >/dev/null || fail "The .NET 10 SDK is missing: install it and make sure that 'dotnet' is on the PATH."
dotnet --list-sdks | grep -q '^10\.' || fail "This needs the .NET 10 SDK; 'dotnet --list-sdks' names: $(dotnet --list-sdks | tr '\n' ' ')"

# need PACKAGE... : installs what is missing on Debian and Ubuntu, and names it elsewhere.
need() {
  [ "$(uname)" = Linux ] || return 0
  if ! command -v dpkg-query >/dev/null; then
    ldconfig -p 2>/dev/null | grep -q 'libGL\.so' || echo "If no window opens, install OpenGL and X11 libraries (on Debian they are called: $*)." >&2
    return 0
  fi
  local missing=() package
  for package in "$@"; do
    dpkg-query -W -f='${Status}\n' "$package" "${package}t64" 2>/dev/null | grep -q 'install ok installed' || missing+=("$package")
  done
  [ ${#missing[@]} = 0 ] && return 0
  local admin=()
  if [ "$(id -u)" != 0 ]; then
    sudo -n true 2>/dev/null || fail "Please install these packages and try again: ${missing[*]}"
    admin=(sudo -n)
  fi
  echo "Installing ${missing[*]} ..."
  "${admin[@]}" apt-get update -q >/dev/null || fail "The list of packages could not be fetched. Needed: ${missing[*]}"
  local i
  for i in "${!missing[@]}"; do # newer releases have renamed some libraries
    [ -z "$(apt-cache show "${missing[i]}t64" 2>/dev/null)" ] || missing[i]+=t64
  done
  "${admin[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -yq --no-install-recommends "${missing[@]}" >/dev/null \
    || fail "These packages could not be installed: ${missing[*]}"
}

window_libraries=(libgl1 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6 libasound2)
