using System.Numerics;
using Karvex.Battle;

namespace Karvex.UI;

/// <summary>Places each damage number beside its unit, if possible where it doesn't overlap other numbers.</summary>
public sealed partial class UIDamageFloater
{
    /// <summary>The height of a lane (the space for one damage number), in canvas units. A board cell has three lanes.</summary>
    private const float LaneHeight = 36;

    /// <summary>The horizontal distance between two columns of damage numbers, in canvas units. The first column is closest to the unit.</summary>
    private const float ColumnWidth = 48;

    /// <summary>The maximum number of columns. If a damage number were further away, it wouldn't be clear which unit it belongs to.</summary>
    private const int MostColumns = 3;

    /// <summary>The maximum size of a damage number if the space beside the unit is crowded, as a fraction of the full size.</summary>
    private const float CrowdedSize = 0.6f;

    /// <summary>The width of a digit and half the height of a line, as fractions of the font size.</summary>
    private const float DigitWidth = 0.6f, HalfLine = 0.38f;

    /// <summary>The space between two damage numbers that are side by side, as a multiple of the width of a digit.</summary>
    private const float Gap = 0.5f;

    /// <summary>The penalty for placing a damage number where it covers another one. The penalty for covering an HP bar is 1.</summary>
    private const int NumberWeight = 100;

    /// <summary>The width of the icon before the number of a critical hit, as a multiple of the width of a digit.</summary>
    private const float PictureWidth = 1.5f;

    /// <summary>The area of an HP bar with MP and stars, in canvas units: its centre and half its size.</summary>
    private static readonly Vector2 BarMiddle = new(0, 4), BarReach = new(42, 16);

    private static readonly float[] Lanes = [0, 1, -1];
    private static readonly float[] LanesBetween = [0.5f, -0.5f, 1.5f, -1.5f, 0, 1, -1];

    /// <summary>The area that the number covers after its flight: its centre relative to the unit, and half its size.</summary>
    private Vector2 offset, reach;

    private float letters;

    private Vector2 Start => new(Object.LocalPosition.X, Object.LocalPosition.Y);

    private void FindPlace(float size, BattlePlayer? unit, Queue<UIDamageFloater>? others)
    {
        var side = unit?.TeamType == TeamType.Red ? 1 : -1;
        // The number is placed beside the body, so the distance grows with the body's width.
        var width = Math.Max((unit?.CharacterData?.SpineSize ?? 0) / HeroSize, 1);
        var beside = new Vector2(side * to.X * width, to.Y) * fullScale.X;
        if (!FindLane(Lanes, beside, size, others, out var best))
        {
            // If no lane is free, make the damage number smaller, and also try places between the lanes and further away from the unit.
            size = Math.Min(size, CrowdedSize);
            for (var column = 0; column < MostColumns; column++)
                if (FindLane(LanesBetween, beside with { X = beside.X + side * column * ColumnWidth }, size, others, out best)) break;
        }

        (offset, reach) = (best, ReachAt(size));
        Object.LocalScale = fullScale * size;
        var end = offset / (fullScale.X * size);
        flight.To = new(end, 0);
        flight.From = new(end.X - side * (to.X - from.X), end.Y - (to.Y - from.Y), 0);
    }

    private Vector2 ReachAt(float size) =>
        new Vector2((letters + Gap) * DigitWidth / 2, HalfLine) * textMesh.FontSize * fullScale.X * size;

    /// <summary>Finds the lane where the number overlaps other damage numbers and HP bars the least.</summary>
    /// <param name="best">The position in this lane.</param>
    /// <returns>True if the number overlaps no other damage number in this lane.</returns>
    private bool FindLane(float[] lanes, Vector2 beside, float size, Queue<UIDamageFloater>? others, out Vector2 best)
    {
        var room = ReachAt(size);
        (best, var fewest) = (beside, int.MaxValue);
        foreach (var lane in lanes)
        {
            var place = beside with { Y = beside.Y + lane * LaneHeight };
            var count = CountCovered(Start + place, room, others) * NumberWeight + CountCoveredBars(Start + place, room);
            if (count < fewest) (best, fewest) = (place, count);
            if (count == 0) break;
        }

        return fewest < NumberWeight;
    }

    private int CountCovered(Vector2 place, Vector2 room, Queue<UIDamageFloater>? others)
    {
        var count = 0;
        if (others == null) return 0;
        foreach (var other in others)
            if (other != this && other.followTarget != null && Meet(other.Start + other.offset, other.reach, place, room)) count++;
        return count;
    }

    private int CountCoveredBars(Vector2 place, Vector2 room)
    {
        var (count, siblings) = (0, Object.Parent!.Children);
        for (var i = 0; i < siblings.Count; i++)
        {
            // Stop at the first sibling that isn't an HP bar, because HP bars come first in the draw order.
            if (siblings[i].GetComponent<UIPlayerHPBar>() is not { } bar) break;
            if (!bar.Object.IsActive) continue;
            var (at, scale) = (bar.Object.LocalPosition, bar.Object.LocalScale.X);
            if (Meet(new Vector2(at.X, at.Y) + BarMiddle * scale, BarReach * scale, place, room)) count++;
        }

        return count;
    }

    /// <summary>Whether two boxes overlap. Each box is given by its centre and half its size.</summary>
    private static bool Meet(Vector2 one, Vector2 oneReach, Vector2 other, Vector2 otherReach)
    {
        var (distance, room) = (Vector2.Abs(one - other), oneReach + otherReach);
        return distance.X < room.X && distance.Y < room.Y;
    }
}
