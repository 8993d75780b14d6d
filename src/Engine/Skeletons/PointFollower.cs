namespace Engine;

/// <summary>Keeps its object at a named point of a skeleton. The object doesn't rotate with the skeleton.</summary>
public sealed class PointFollower : Component, ILateStep
{
    public SkeletonPlayer? Player { get; private set; }

    public string Slot { get; set; } = "";

    public string Attachment { get; set; } = "";

    /// <summary>
    /// Starts to follow a point of the skeleton. If the skeleton doesn't have this point, the object doesn't move.
    /// </summary>
    public void Follow(SkeletonPlayer player)
    {
        Player = player;
        LateStep();
    }

    public void LateStep()
    {
        if (Player.OrNone()?.FindPoint(Slot, Attachment) is { } place) Object.Position = place;
    }
}
