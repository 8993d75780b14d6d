/*
 * Describes one queued input event; Kind decides which properties Input reads, and Position holds
 * notches for Wheel events.
 */
using System.Numerics;

namespace Engine;

internal enum InputKind { Down, Move, Up, Wheel, KeyDown, KeyUp, Text, Compose, LostFocus, EndOfFrame }

internal readonly record struct InputEvent(InputKind Kind)
{
    public int Finger { get; init; }
    public Vector2 Position { get; init; }
    public Key Key { get; init; }
    public string Text { get; init; } = "";
    public int Caret { get; init; }
}
