"""Writes assets/fonts/emojis.woff2, for computers without emojis of their own. Needs fonttools and brotli.

The package's font joins a heart and a flame only with the sign between them that asks for colour (U+FE0F), which
Chromium takes out of the text first. Here it joins them without that sign as well.
"""

from copy import copy
from pathlib import Path

from fontTools.ttLib import TTFont

ROOT = Path(__file__).parent.parent
COLOUR_SIGN = 0xFE0F

font = TTFont(ROOT / "node_modules/twemoji-colr-font/twemoji.woff2")
sign = font.getBestCmap()[COLOUR_SIGN]
for lookup in font["GSUB"].table.LookupList.Lookup:
    for table in lookup.SubTable:
        for ligatures in table.ligatures.values():
            for ligature in [ligature for ligature in ligatures if sign in ligature.Component]:
                plain = copy(ligature)
                plain.Component = [part for part in ligature.Component if part != sign]
                plain.CompCount = len(plain.Component) + 1
                ligatures.append(plain)
            # The first that fits wins.
            ligatures.sort(key=lambda ligature: -len(ligature.Component))

target = ROOT / "assets/fonts/emojis.woff2"
target.parent.mkdir(exist_ok=True)
font.flavor = "woff2"
font.save(target)
