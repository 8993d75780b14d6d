namespace Engine;

/// <summary>Keeps its object on a point attachment of a figure, without turning with it.</summary>
public sealed class PointFollower : Component, ILateStep
{
    public SkeletonPlayer? Player { get; private set; }

    public string Slot { get; set; } = "";

    public string Attachment { get; set; } = "";

    /// <summary>Goes there at once. A figure without such a point leaves the object where it is.</summary>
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
