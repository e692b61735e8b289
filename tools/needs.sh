# What the commands need beside the project's own files. Read by them with ".".

need_dotnet() {
    command -v dotnet >/dev/null && return
    echo "The .NET SDK 10 is missing: install it from https://dot.net, then try again." >&2
    exit 1
}

# Installs Debian packages that are missing, where this is a Debian and we may. Says what is missing where it cannot.
need_packages() {
    local missing=() package
    command -v dpkg >/dev/null || { echo "Not a Debian: make sure that these are installed: $*" >&2; return; }
    for package in "$@"; do dpkg -s "$package" >/dev/null 2>&1 || missing+=("$package"); done
    [ ${#missing[@]} -eq 0 ] && return
    if [ "$(id -u)" = 0 ]; then
        echo "Installing ${missing[*]}"
        # Another installation may be running: this one waits for its end.
        { apt-get update; DEBIAN_FRONTEND=noninteractive apt-get -o DPkg::Lock::Timeout=120 install -y --no-install-recommends "${missing[@]}"; } >/dev/null 2>&1 && return
    fi
    echo "Missing, and it could not be installed from here: ${missing[*]}. Try: sudo apt-get install ${missing[*]}" >&2
}

# The ICU library's package carries its version in its name.
need_icu() {
    ldconfig -p 2>/dev/null | grep -q libicuuc && return
    command -v apt-cache >/dev/null || { echo "libicu is missing: real languages and cultures need it." >&2; return; }
    apt-cache pkgnames libicu 2>/dev/null | grep -q . || apt-get update >/dev/null 2>&1
    need_packages "$(apt-cache pkgnames libicu | grep -E '^libicu[0-9]+$' | sort -V | tail -n 1)"
}

# A screen that nobody sees, and a driver that draws without a graphics card.
need_screen() {
    need_packages xvfb xauth libgl1 libgl1-mesa-dri
}
