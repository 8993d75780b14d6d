using System.Numerics;

namespace Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>One finger in this frame; the mouse is touch 0. Screen pixels with y upward.</summary>
public readonly record struct Touch(int Id, TouchPhase Phase, Vector2 Position, Vector2 Movement)
{
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}
