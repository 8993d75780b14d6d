using System.Numerics;
using Karvex.Battle;

namespace Karvex.UI;

/// <summary>Where a number may fly: the whole board shares its lanes, so that those of neighbours do not lie on each other either.</summary>
public sealed partial class UIDamageFloater
{
    /// <summary>Units of the canvas; three lanes fill a square of the board.</summary>
    private const float LaneHeight = 36;

    /// <summary>From the lanes beside a unit to those further behind it.</summary>
    private const float ColumnWidth = 48;

    /// <summary>Further away nobody would know whose number it is.</summary>
    private const int MostColumns = 3;

    /// <summary>Of a number for which no lane is free: it finds room between the others, or behind them.</summary>
    private const float CrowdedSize = 0.6f;

    /// <summary>Of the font size: what a digit, and half a line, take up.</summary>
    private const float DigitWidth = 0.6f, HalfLine = 0.38f;

    /// <summary>In digits, between two numbers that lie side by side.</summary>
    private const float Gap = 0.5f;

    /// <summary>One number on another is worse than on all bars that it may meet.</summary>
    private const int NumberWeight = 100;

    /// <summary>Of the mark before a critical hit, in digits.</summary>
    private const float PictureWidth = 1.5f;

    /// <summary>Of health, mana and stars over a head: their middle, counted from the bar, and half of what they cover.</summary>
    private static readonly Vector2 BarMiddle = new(0, 4), BarReach = new(42, 16);

    private static readonly float[] Lanes = [0, 1, -1];
    private static readonly float[] LanesBetween = [0.5f, -0.5f, 1.5f, -1.5f, 0, 1, -1];

    /// <summary>From the unit to where the number comes to rest, and half of what it covers there.</summary>
    private Vector2 offset, reach;

    private float letters;

    private Vector2 Start => new(Object.LocalPosition.X, Object.LocalPosition.Y);

    private void FindPlace(float size, BattlePlayer? unit, Queue<UIDamageFloater>? others)
    {
        var side = unit?.TeamType == TeamType.Red ? 1 : -1;
        // Beside the body, however wide it is.
        var width = Math.Max((unit?.CharacterData?.SpineSize ?? 0) / HeroSize, 1);
        var beside = new Vector2(side * to.X * width, to.Y) * fullScale.X;
        if (!FindLane(Lanes, beside, size, others, out var best))
        {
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

    /// <param name="best">The first free lane, or else the emptiest.</param>
    /// <returns>Whether it is free of numbers.</returns>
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
            // They are the first, below all numbers.
            if (siblings[i].GetComponent<UIPlayerHPBar>() is not { } bar) break;
            if (!bar.Object.IsActive) continue;
            var (at, scale) = (bar.Object.LocalPosition, bar.Object.LocalScale.X);
            if (Meet(new Vector2(at.X, at.Y) + BarMiddle * scale, BarReach * scale, place, room)) count++;
        }

        return count;
    }

    /// <summary>Two boxes, each by its middle and half of its size.</summary>
    private static bool Meet(Vector2 one, Vector2 oneReach, Vector2 other, Vector2 otherReach)
    {
        var (distance, room) = (Vector2.Abs(one - other), oneReach + otherReach);
        return distance.X < room.X && distance.Y < room.Y;
    }
}
