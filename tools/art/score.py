#!/usr/bin/env python3
"""Prints a tune bar by bar, for musicians who read it, and lists intervals that often sound wrong.

    tools/art/score.py content/art/music/NAME.tune

A note's length in beats follows it in brackets, unless it is 1. Below the bars: consecutive octaves and fifths between melody and bass, and notes
a semitone apart (or a semitone and octaves) that sound together for half a beat or longer. The first voice in each bar has the melody.
"""
import re
import sys
from itertools import combinations, groupby

STEPS = dict(zip("cdefgab", (0, 2, 4, 5, 7, 9, 11)))


def pitch(note):
    return STEPS[note[0]] + note.count("#") - note[1:].count("b") + 12 * int(note[-1])


def unrolled(text):
    """Returns all words, with "x2 ( ... )" written out and chords such as "[c4 e4]" joined by "+"."""
    words, start, times = [], 0, 1
    for word in re.sub(r"\[([^\]]*)\]", lambda chord: "+".join(chord[1].split()), text).replace("|", " ").split():
        if re.fullmatch(r"x\d+", word):
            times = int(word[1:])
        elif word == "(":
            start = len(words)
        elif word == ")":
            words += words[start:] * (times - 1)
            times = 1
        else:
            words.append(word)
    return words


def read_voice(head, text):
    """Returns an instrument's notes (beat, length, name) and their total length."""
    notes, at, length = [], 0.0, 1.0
    for word in unrolled(text):
        name, colon, beats = word.partition(":")
        length = float(beats) if colon else length
        notes += [(at, length, note) for note in name.split("+") if note != "-"]
        at += length
    return head.split()[0], " ".join(head.split()[1:]), notes, at


def read(path):
    """Returns the parts, each with its name and voices, and the beats per bar."""
    parts, bar = [], 4
    for line in open(path):
        line = line.split("# ")[0].strip()
        word, _, rest = line.partition(" ")
        if word == "bar":
            bar = int(rest)
        elif word == "part":
            parts.append((rest, []))
        elif parts and line:
            head, _, text = line.partition(":")
            parts[-1][1].append(read_voice(head, text))
    return parts, bar


def place(beat, bar):
    return f"{int(beat // bar) + 1}:{beat % bar + 1:g}"


def print_bars(start, end, bar, voices):
    """Prints the bars of a part, and returns its melody."""
    melody = []
    for first in range(start, end, bar):
        heard = [(name, [note for note in notes if first <= note[0] < first + bar]) for name, notes in voices]
        heard = [(name, notes) for name, notes in heard if notes]
        melody += sorted(heard[0][1]) if heard else []
        texts = []
        for name, notes in heard:
            chords = ("+".join(note for _, _, note in chord) + (f"({length:g})" if length != 1 else "")
                      for (_, length), chord in groupby(sorted(notes), lambda note: note[:2]))
            texts.append(f"{name}: {' '.join(chords)}")
        print(f"{first // bar + 1:4}  {'  |  '.join(texts)}")
    return melody


def print_parallels(melody, bass, bar):
    def low(beat):
        return min((pitch(note) for at, length, note in bass if at <= beat < at + length), default=None)

    for (first, _, one), (second, _, other) in zip(melody, melody[1:]):
        if None in (low(first), low(second)) or low(first) == low(second) or one == other or second - first > bar:
            continue
        distance = (pitch(one) - low(first)) % 12
        if distance == (pitch(other) - low(second)) % 12 and distance in (0, 7):
            print(f"{place(second, bar)}: consecutive {'fifths' if distance else 'octaves'} with the bass, {one} to {other}")


def print_rubs(sounding, bar):
    for one, other in combinations(sorted(sounding), 2):
        together = min(one[0] + one[1], other[0] + other[1]) - other[0]
        low, high = sorted((one, other), key=lambda note: pitch(note[2]))
        if together >= 0.5 and (pitch(high[2]) - pitch(low[2])) % 12 == 1:
            print(f"{place(other[0], bar)}: {high[3]} {high[2]} against {low[3]} {low[2]} for {together:g} beats")


def main(path):
    parts, bar = read(path)
    start, melody, bass, sounding = 0, [], [], []
    for name, lines in parts:
        end = start + round(max(beats for *_, beats in lines))
        print(f"\n{name} ({', '.join(' '.join(line[:2]).strip() for line in lines)})")
        voices = [(instrument, [(start + at + turn * beats, length, note) for turn in range(round((end - start) / beats)) for at, length, note in notes])
                  for instrument, _, notes, beats in lines if instrument != "drums"]
        melody += print_bars(start, end, bar, voices)
        bass += [note for instrument, notes in voices if instrument == "bass" for note in notes]
        sounding += [(*note, instrument) for instrument, notes in voices for note in notes]
        start = end
    print()
    print_parallels(melody, bass, bar)
    print_rubs(sounding, bar)


if len(sys.argv) != 2:
    sys.exit(__doc__)
main(sys.argv[1])
