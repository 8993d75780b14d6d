namespace Engine;

/// <summary>Keeps its object on a point attachment of a skeleton, without rotating with it.</summary>
public sealed class PointFollower : Component, ILateStep
{
    public SkeletonPlayer? Player { get; private set; }

    public string Slot { get; set; } = "";

    public string Attachment { get; set; } = "";

    /// <summary>
    /// Starts to follow a skeleton and moves the object there immediately. If the skeleton has no such point, the object stays where
    /// it is.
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
