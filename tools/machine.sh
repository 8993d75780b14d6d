# Sourced by ./play and ./check. Checks that the machine has what they need, and installs missing packages if that is allowed.

# The libraries for graphics and sound that don't come with MonoGame.
window_packages=(libgl1 libgl1-mesa-dri libx11-6 libxext6 libxcursor1 libxi6 libxrandr2 libpulse0)
virtual_screen_packages=(xvfb xauth)

stop() { echo "$*" >&2; exit 1; }

need_dotnet() {
  local found=
  command -v dotnet >/dev/null && found=$(dotnet --list-sdks) # Empty if only a runtime is installed.
  grep -q '^10\.' <<<"$found" || stop "The .NET SDK 10 is missing${found:+, found only ${found//$'\n'/, }}: see https://dot.net/download"
}

# Names full disks after a failed build, because the compiler's message for them is unclear or missing. The compiler also writes temporary files, and
# packages in the home folder, which can be on other disks.
tell_full_disk() {
  df -Pk . "${TMPDIR:-/tmp}" ~ 2>/dev/null | awk 'NR > 1 && $4 < 1000 { print "The disk is full: " $6 }' | sort -u >&2
}

# Checks only Debian and related systems. All others are assumed to have the packages.
need_packages() {
  command -v dpkg-query >/dev/null || return 0
  local missing=() package
  for package; do
    dpkg-query -W -f '${db:Status-Status}' "$package" 2>/dev/null | grep -qx installed || missing+=("$package")
  done
  [ ${#missing[@]} -gt 0 ] || return 0

  local as=()
  if [ "$(id -u)" != 0 ]; then
    command -v sudo >/dev/null && sudo -n true 2>/dev/null ||
      stop "System packages are missing. Run: sudo apt-get install ${missing[*]}"
    as=(sudo -n)
  fi
  echo "Installing system packages: ${missing[*]}"
  "${as[@]}" apt-get update -qq </dev/null >/dev/null || echo "The package lists could not be updated; using the old ones." >&2
  local said
  said=$("${as[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" </dev/null 2>&1) ||
    stop "$said"$'\n'"The system packages could not be installed: ${missing[*]}"
}
