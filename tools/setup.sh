# Sourced by ./play and ./test: makes sure that the machine has what they need.

GAME_PACKAGES=(libegl1 libgl1 libgl1-mesa-dri libfontconfig1 fonts-noto-core fonts-noto-cjk)
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

if ! command -v dotnet >/dev/null; then
  echo "Brimzel needs the .NET 10 SDK, but 'dotnet' is not on the PATH." >&2
  exit 1
fi

# Installs the named Debian packages that are missing; where that is not allowed, names them and fails.
ensure_packages() {
  command -v apt-get >/dev/null || return 0

  local package missing=() as_root=()
  for package in "$@"; do
    [[ $(dpkg-query -W -f='${Status}' "$package" 2>/dev/null) == *"ok installed"* ]] || missing+=("$package")
  done
  ((${#missing[@]})) || return 0

  ((EUID == 0)) || as_root=(sudo -n)
  if "${as_root[@]}" true 2>/dev/null; then
    echo "Installing ${missing[*]}" >&2
    "${as_root[@]}" apt-get update -qq >&2 || true
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq "${missing[@]}" >/dev/null && return 0
  fi

  echo "Some system packages are missing. Install them with: sudo apt-get install ${missing[*]}" >&2
  return 1
}
