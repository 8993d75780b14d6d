using System.Numerics;
using Engine;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Battle;

/// <summary>The bar over its head.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>What the bar follows in a fight.</summary>
    public SceneObject hpBarPos = null!;

    /// <summary>What it follows before.</summary>
    public SceneObject browPos = null!;

    /// <summary>Where the face of a hero begins and ends, in rows above the feet.</summary>
    private const float FaceBottom = 0.65f, FaceTop = 0.95f;

    /// <summary>How far a bar of scale 1 reaches down and up, in rows.</summary>
    private const float BarBelow = 0.11f, BarAbove = 0.18f;

    /// <summary>A bar rises by no more than this, in rows: rather it covers a tall hat than that it hangs in the air.</summary>
    private const float LongestRise = 0.3f;

    private UIPlayerHPBar? hpBar;
    private Vector3 brow;

    public void SetHPBar(UIPlayerHPBar bar)
    {
        hpBar = bar;
        bar.SetGradeImage(BattleGrade);
    }

    public void EnableHPBar(bool enabled)
    {
        if (!hpBar.Exists()) return;
        hpBar.Object.IsActive = enabled;
        hpBar.ForceUpdatePosition();
    }

    /// <summary>Shows or hides the unit with its bar.</summary>
    public void SetVisible(bool enabled)
    {
        Object.IsActive = enabled;
        EnableHPBar(enabled);
    }

    /// <summary>Over the head, but between the faces of those who stand in the rows behind.</summary>
    private void PlaceBar(SkeletonAnimationInfo figure)
    {
        PlaceBrow(figure.GetBonePos(AnimDirection.FRONT, "brow"));
        var head = figure.GetBonePos(AnimDirection.LEFT, "hpbar");
        if (head == SkeletonAnimationInfo.NoPoint) return;
        hpBarPos.Position = head;
        var place = hpBarPos.LocalPosition;
        hpBarPos.LocalPosition = place with { Y = figurePosition.Y + BetweenFaces(place.Y - figurePosition.Y, CharacterData?.HpBarRate ?? 1) };
    }

    private void PlaceBrow(Vector3 point)
    {
        if (point == SkeletonAnimationInfo.NoPoint) return;
        browPos.Position = point;
        brow = browPos.LocalPosition;
        CarryBrow();
    }

    /// <summary>Who is set down from above at the beginning of a round takes along what lies on the brow.</summary>
    private void CarryBrow() => browPos.LocalPosition = brow + new Vector3(skeletonEffector.Carried, 0);

    /// <param name="height">In rows above the feet, as the result.</param>
    internal static float BetweenFaces(float height, float barScale)
    {
        var (lowest, highest) = (FaceTop - 1 + BarBelow * barScale, FaceBottom - BarAbove * barScale);
        var row = MathF.Floor(height - lowest + LongestRise);
        return Math.Clamp(height, row + lowest, row + highest);
    }
}
