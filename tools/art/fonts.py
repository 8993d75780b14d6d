#!/usr/bin/env python3
"""Makes the game's four fonts: Baloo 2 for Latin, and the Noto Sans families for the other scripts.

Run it again if a script or weight changes, or if the content check reports a missing character. It needs fontTools and, in
FOLDER/node_modules, the npm packages
@expo-google-fonts/{baloo-2,noto-sans-kr,noto-sans-jp,noto-sans-sc,noto-sans-tc,noto-sans-thai}:

    tools/art/fonts.py FOLDER
"""
import sys
import tempfile
from pathlib import Path

from fontTools.merge import Merger
from fontTools.subset import Options, Subsetter
from fontTools.ttLib import TTFont

ASSETS = Path(__file__).parents[2] / "content/Assets"
OUTPUT = ASSETS / "Resources_moved/Object/Fonts"

# The line height is the same for all languages, with capitals in its middle.
ASCENT, DESCENT = 980, -360

# Outlined letters need more space between words than Baloo 2 has.
SPACE = 260


def codec(name, first=(0x81, 0xFE), second=(0x40, 0xFE)):
    """Returns the characters of a double-byte character set."""
    pairs = (bytes((a, b)) for a in range(first[0], first[1] + 1) for b in range(second[0], second[1] + 1))
    return {ord(text) for pair in pairs if len(text := pair.decode(name, "ignore")) == 1}


def letters(language):
    """Returns the characters that the game's own texts need."""
    head, *rows = [line.split("|") for line in (ASSETS / "DesignData/CSV/TextData.csv").read_text("utf-8").splitlines()]
    return {ord(letter) for row in rows for letter in row[head.index(language)]}


LATIN = {*range(0x20, 0x250), *range(0x1E00, 0x1F00), *range(0x2000, 0x2070), *range(0x20A0, 0x20C0), *range(0x2100, 0x2300)}
SIGNS = {*range(0x2000, 0x2070), *range(0x20A0, 0x20C0), *range(0x2100, 0x2300), *range(0x2460, 0x2500), *range(0x25A0, 0x2700),
         *range(0x3000, 0x3030), *range(0xFF00, 0xFFF0)}
KANA = {*range(0x3040, 0x3100)}
HANGUL = {*range(0x3130, 0x3190), *range(0xAC00, 0xD7A4)}
JAPANESE = codec("shift_jis") | KANA
SIMPLIFIED = codec("gb2312")
TRADITIONAL = codec("big5", first=(0xA1, 0xC6))  # the 5,401 common characters and the symbols
THAI = {*range(0x0E00, 0x0E60)}

FONTS = {
    "GameBase-Bold SDF": [("baloo-2", "800ExtraBold", LATIN), ("noto-sans-kr", "700Bold", HANGUL | SIGNS), ("noto-sans-jp", "700Bold", JAPANESE)],
    "NotoSansSC-Bold SDF": [("baloo-2", "800ExtraBold", LATIN), ("noto-sans-sc", "700Bold", SIMPLIFIED | SIGNS | KANA), ("noto-sans-kr", "700Bold", HANGUL)],
    "NotoSansTC-Bold SDF": [("baloo-2", "800ExtraBold", LATIN), ("noto-sans-tc", "700Bold", TRADITIONAL | SIGNS | KANA | letters("CN_T"))],
    "NotoSansThai-SemiBold SDF": [("baloo-2", "800ExtraBold", LATIN), ("noto-sans-thai", "600SemiBold", THAI), ("noto-sans-kr", "700Bold", SIGNS & letters("TH"))],
}


def subset(source, characters):
    font = TTFont(source)
    characters = characters & font.getBestCmap().keys()
    options = Options(hinting=False, layout_features=["kern", "mark", "mkmk", "ccmp"] if len(characters) < 2000 else [],
                      drop_tables=["STAT", "BASE", "vhea", "vmtx", "gasp", "prep"], notdef_outline=True)
    subsetter = Subsetter(options)
    subsetter.populate(unicodes=characters)
    subsetter.subset(font)
    return font, characters


def make(name, parts, packages, scratch):
    files, taken = [], set()
    for package, weight, characters in parts:
        source = next((packages / package / weight).glob("*.ttf"))
        font, found = subset(source, characters - taken)
        taken |= found
        files.append(scratch / f"{len(files)}.ttf")
        font.save(files[-1])
    font = Merger().merge([str(file) for file in files])
    font["hhea"].ascent, font["hhea"].descent, font["hhea"].lineGap = ASCENT, DESCENT, 0
    font["OS/2"].sTypoAscender, font["OS/2"].sTypoDescender, font["OS/2"].sTypoLineGap = ASCENT, DESCENT, 0
    font["hmtx"][font.getBestCmap()[ord(" ")]] = (SPACE, 0)
    for record in (1, 4, 6):
        font["name"].setName(name.removesuffix(" SDF"), record, 3, 1, 0x409)
    font.save(OUTPUT / f"{name}.ttf")
    print(f"{name}: {len(taken)} characters, {(OUTPUT / (name + '.ttf')).stat().st_size >> 10} KB")


if __name__ == "__main__":
    with tempfile.TemporaryDirectory() as scratch:
        for name, parts in FONTS.items():
            make(name, parts, Path(sys.argv[1]) / "node_modules/@expo-google-fonts", Path(scratch))
