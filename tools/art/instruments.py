#!/usr/bin/env python3
"""Records the instruments that play the game's music: every third semitone of each instrument, and the drums.

Run it again to add an instrument or to extend the range of one. It needs the Debian packages fluidsynth, fluid-soundfont-gm,
musescore-general-soundfont-lossless, python3-numpy and python3-soundfile:

    tools/art/instruments.py [INSTRUMENT...]
"""
import subprocess
import sys
import tempfile
from pathlib import Path

import numpy as np
import soundfile

OUTPUT = Path(__file__).parents[2] / "content/art/instruments"
FLUID = "/usr/share/sounds/sf2/FluidR3_GM.sf2"
MUSESCORE = "/usr/share/sounds/sf2/MuseScore_General_Full.sf2"
RATE = 44100

# The longest time in which a note reaches half its loudness, in seconds. Slower notes would sound late.
LONGEST_RISE = 0.03

# The loudness of all notes in decibels. It leaves room for the sharp start of plucked notes.
LOUDNESS = -17

# The lowest and the highest note in semitones above c0, the seconds of each recording, and what plays together: the sound font, the
# General MIDI program, and how hard it plays (up to 127).
INSTRUMENTS = {
    "musicbox": (57, 87, 2.5, [(MUSESCORE, 10, 100)]),
    "timpani": (24, 45, 2.5, [(MUSESCORE, 47, 100)]),
    "guitar": (27, 72, 2.5, [(FLUID, 24, 100)]),
    "dulcimer": (42, 81, 2, [(FLUID, 15, 100)]),
    "accordion": (42, 84, 2.5, [(MUSESCORE, 21, 100)]),
    "harp": (30, 66, 3, [(FLUID, 46, 100)]),
    "harpsichord": (30, 72, 2, [(FLUID, 6, 100)]),
    "marimba": (39, 69, 1, [(FLUID, 12, 100)]),
    "celesta": (60, 84, 2, [(FLUID, 8, 100)]),
    "bell": (57, 84, 2.5, [(FLUID, 11, 100), (FLUID, 10, 90)]),
    "flute": (48, 84, 3.6, [(FLUID, 73, 100)]),
    "horn": (42, 69, 3.2, [(FLUID, 60, 100), (FLUID, 57, 75)]),
    "oboe": (45, 81, 3, [(MUSESCORE, 68, 100)]),
    "clarinet": (39, 81, 3, [(MUSESCORE, 71, 100)]),
    "trumpet": (51, 75, 2.5, [(MUSESCORE, 56, 100)]),
    "trombone": (24, 57, 3, [(MUSESCORE, 57, 100)]),
    "strings": (24, 84, 4.5, [(MUSESCORE, 48, 100), (FLUID, 48, 75)]),
    "cello": (24, 60, 3.5, [(MUSESCORE, 42, 100)]),
    "pizzicato": (24, 78, 1, [(MUSESCORE, 45, 100)]),
    "choir": (27, 66, 4.5, [(FLUID, 52, 100)]),
    "bass": (15, 33, 3, [(FLUID, 32, 100)]),
}

# The sound font, the program, the MIDI note, and the loudness in decibels. Programs from 128 on are drum kits.
DRUMS = {"k": (FLUID, 128 + 48, 36, 0), "s": (FLUID, 128 + 48, 38, -3), "c": (FLUID, 128 + 48, 57, -6), "h": (FLUID, 128, 42, -11),
         "t": (FLUID, 116, 48, 0), "x": (FLUID, 128, 82, -12), "j": (FLUID, 128, 54, -10), "i": (FLUID, 128, 81, -14), "w": (FLUID, 128, 76, -10)}

# Only sound effects use these. Short sounds are quieter, because their peaks would otherwise be cut off.
DRUMS |= {"agogo": (FLUID, 113, 60, -4), "block": (FLUID, 128, 76, -8), "castanet": (FLUID, 128, 85, -10), "cowbell": (FLUID, 128, 56, -8),
          "gunshot": (FLUID, 127, 60, 0), "slap": (FLUID, 128, 39, -5), "splash": (MUSESCORE, 128, 55, 0), "stick": (FLUID, 128, 37, -5),
          "surdo": (FLUID, 128, 86, -5), "triangle": (FLUID, 128, 81, -2)}


def play(font, program, note, force, seconds, cents=0):
    """Returns the sound of one note in stereo."""
    channel = 9 if program >= 128 else 0
    bend = 8192 + round(cents / 200 * 8192)
    track = bytes([0, 0xC0 | channel, program & 127, 0, 0xE0 | channel, bend & 127, bend >> 7, 0, 0x90 | channel, note, force])
    length = round(seconds * 1000)  # A tick lasts a millisecond.
    track += bytes([128 | length >> 7, length & 127, 0x80 | channel, note, 0, 0, 0xFF, 0x2F, 0])
    with tempfile.TemporaryDirectory() as folder:
        score, sound = Path(folder, "note.mid"), Path(folder, "note.wav")
        score.write_bytes(b"MThd" + bytes([0, 0, 0, 6, 0, 0, 0, 1, 500 >> 8, 500 & 255]) + b"MTrk" + len(track).to_bytes(4, "big") + track)
        subprocess.run(["fluidsynth", "-niq", "-R0", "-C0", "-g0.5", f"-r{RATE}", "-Ofloat", "-F", sound, font, score], check=True,
                       stdout=subprocess.DEVNULL)
        return soundfile.read(sound, always_2d=True)[0][:round(seconds * RATE)]


def mistuning(sound, step):
    """Returns how many cents a note is too high on average. Measures its first four partials."""
    spectrum = np.abs(np.fft.rfft(sound.mean(1) * np.hanning(len(sound)))) ** 2
    pitch = np.maximum(np.fft.rfftfreq(len(sound), 1 / RATE), 1)
    heard = [1200 * np.log2(pitch / partial / 440) - 100 * (step - 57) for partial in range(1, 5)]
    near = [np.abs(cents) < 60 for cents in heard]
    return np.average(np.concatenate([cents[k] for cents, k in zip(heard, near)]), weights=np.concatenate([spectrum[k] for k in near]))


def loudness(sound):
    """Returns the perceived loudness of the first 0.7 seconds in decibels, similar to ITU-R BS.1770."""
    sound = sound[:RATE * 7 // 10]
    pitch = np.fft.rfftfreq(len(sound), 1 / RATE)[:, None] ** 2
    heard = np.fft.irfft(np.fft.rfft(sound, axis=0) * pitch / (pitch + 60 ** 2) * (1 + 0.6 * pitch / (pitch + 1500 ** 2)), len(sound), axis=0)
    return 10 * np.log10((heard ** 2).sum() / RATE / 0.7)


def save(path, sound, decibels=0):
    """Saves a recording without the silence at its ends. All notes are equally loud, and none rises for longer than LONGEST_RISE."""
    path.parent.mkdir(parents=True, exist_ok=True)
    loud = np.abs(sound).max(1)
    rise = RATE // 400
    start = max(0, np.argmax(loud > loud.max() / 10) - rise)
    moment = RATE // 50
    energy = np.convolve((sound[:RATE] ** 2).sum(1), np.ones(moment), "valid")
    late = np.argmax(energy > energy.max() / 4) - int(LONGEST_RISE * RATE)
    if late > start:
        start, rise = late, moment
    sound = sound[start:np.flatnonzero(loud > loud.max() / 1000)[-1]]
    fade = np.minimum(np.arange(len(sound)) / rise, np.linspace(10, 0, len(sound)))
    sound = sound * np.minimum(1, fade)[:, None] * 10 ** ((LOUDNESS + decibels - loudness(sound)) / 20)
    soundfile.write(path, sound, RATE, format="OGG", subtype="VORBIS")


for name, (low, high, seconds, layers) in INSTRUMENTS.items():
    if sys.argv[1:] and name not in sys.argv[1:]:
        continue
    for step in range(low, high + 1, 3):
        sounds = []
        for font, program, force in layers:
            cents = -mistuning(play(font, program, step + 12, force, seconds), step)
            sounds.append(play(font, program, step + 12, force, seconds, cents))
        save(OUTPUT / name / f"{step}.ogg", sum(sounds))

if not sys.argv[1:] or "drums" in sys.argv[1:]:
    for name, (font, program, note, decibels) in DRUMS.items():
        save(OUTPUT / "drums" / f"{name}.ogg", play(font, program, note, 100, 2), decibels)
