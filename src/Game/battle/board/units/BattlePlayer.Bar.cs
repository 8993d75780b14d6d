using System.Numerics;
using Engine;
using Karvex.Misc;
using Karvex.UI;

namespace Karvex.Battle;

/// <summary>The unit's HP bar, and the points that it follows.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The point that the HP bar follows during a fight.</summary>
    public SceneObject hpBarPos = null!;

    /// <summary>The point that the HP bar follows before a fight and on the bench.</summary>
    public SceneObject browPos = null!;

    /// <summary>The lower and upper edge of a hero's face, in cells above the feet.</summary>
    private const float FaceBottom = 0.65f, FaceTop = 0.95f;

    /// <summary>How far an unscaled HP bar, including its grade, reaches below and above its position, in cells.</summary>
    private const float BarBelow = 0.11f, BarAbove = 0.18f;

    /// <summary>How far an HP bar can move up to avoid covering a face, in cells. If this isn't enough, the bar moves down.</summary>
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

    /// <summary>Shows or hides the unit and its HP bar.</summary>
    public void SetVisible(bool enabled)
    {
        Object.IsActive = enabled;
        EnableHPBar(enabled);
    }

    /// <summary>Places the HP bar above the unit's head, where it doesn't cover the faces of the units behind.</summary>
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

    /// <summary>Moves <see cref="browPos"/> together with the figure, for example while the unit drops onto the board.</summary>
    private void CarryBrow() => browPos.LocalPosition = brow + new Vector3(skeletonEffector.Carried, 0);

    /// <summary>Returns a height at which the HP bar doesn't cover any unit's face. Heights are in cells above the feet.</summary>
    /// <param name="height">The preferred height.</param>
    internal static float BetweenFaces(float height, float barScale)
    {
        var (lowest, highest) = (FaceTop - 1 + BarBelow * barScale, FaceBottom - BarAbove * barScale);
        var row = MathF.Floor(height - lowest + LongestRise);
        return Math.Clamp(height, row + lowest, row + highest);
    }
}
