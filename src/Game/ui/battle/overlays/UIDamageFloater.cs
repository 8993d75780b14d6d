using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>
/// A number that floats up beside whoever was hit or healed. It follows the unit sideways and rises by itself: losses behind its
/// back, gains on the side where its enemies stand, so that neither covers its face or the other. Of several at once each has a lane.
/// </summary>
public sealed class UIDamageFloater : Widget, ILateStep
{
    private const float NormalSize = 26, CriticalSize = 36;

    /// <summary>Of the size of a number that tells of nearly nothing.</summary>
    private const float SmallestShare = 0.7f;

    /// <summary>Share of a unit's health from which on its number has its full size.</summary>
    private const float HeavyHit = 0.12f;

    /// <summary>In so many steps: letters are drawn anew for each size.</summary>
    private const int Sizes = 4;

    /// <summary>Of the table.</summary>
    private const float HeroSize = 1.6f;

    /// <summary>The distance from one number to the next above it.</summary>
    private const float LaneHeight = 30;

    /// <summary>Further ones lie on the last.</summary>
    private const int MostLanes = 4;

    /// <summary>Enough for a picture and a number.</summary>
    private const int MostLetters = 32;

    private static readonly Color Heal = Color.Parse("#65FF55");

    public Label textMesh = null!;

    /// <summary>Its ends lie to the right of the unit.</summary>
    public PositionTween flight = null!;

    private readonly List<Tween> tweens = [];
    private Camera? uiCamera;
    private Camera? characterCamera;
    private SceneObject? followTarget;
    private Vector3 fullScale;
    private Vector3 from, to;
    private int lane;
    private bool isLoss;

    protected override void OnCreate()
    {
        Object.CollectComponents(tweens, includeHidden: true);
        (fullScale, from, to) = (Object.LocalScale, flight.From, flight.To);
    }

    public void SetCamera(Camera? uiCamera, Camera? characterCamera) => (this.uiCamera, this.characterCamera) = (uiCamera, characterCamera);

    /// <summary>The lowest lane beside the unit in which no other number flies. It allocates nothing.</summary>
    public static int FindLane(Queue<UIDamageFloater> all, SceneObject target, int changeValue)
    {
        var taken = 0;
        foreach (var one in all)
            if (one.followTarget == target && one.isLoss == changeValue <= 0) taken |= 1 << one.lane;
        return Math.Min(BitOperations.TrailingZeroCount(~taken), MostLanes - 1);
    }

    /// <param name="changeValue">Below 0 for damage. Nothing is shown for 0, unless the kind has a word of its own.</param>
    public void Play(int changeValue, SceneObject target, DamageFloatType damageFloatType, int lane = 0)
    {
        if (changeValue == 0 && !damageFloatType.IsShowPlainText()) return;
        (followTarget, this.lane, isLoss) = (target, lane, changeValue <= 0);
        Object.IsActive = true;
        Write(changeValue, damageFloatType);
        if (target.GetComponentInParents<BattlePlayer>() is { } unit) Fit(changeValue, unit);
        Object.Position = PlaceOf(target);
        foreach (var tween in tweens) tween.Play();
    }

    public void LateStep()
    {
        if (followTarget.Exists()) Object.Position = Object.Position with { X = PlaceOf(followTarget).X };
    }

    /// <summary>Called at the end of its flight.</summary>
    public void OnFinish()
    {
        followTarget = null;
        Object.IsActive = false;
    }

    private void Fit(int change, BattlePlayer unit)
    {
        var share = Math.Min(Math.Abs((float)change) / Math.Max(1, unit.GetActualStatusValue(CharacterStatusType.MaxHp)) / HeavyHit, 1);
        var size = change == 0 ? 1 : SmallestShare + (1 - SmallestShare) * MathF.Round(share * (Sizes - 1)) / (Sizes - 1);
        Object.LocalScale = fullScale * size;
        var side = unit.TeamType == TeamType.Red == change <= 0 ? 1 : -1;
        // One above the first, one below it, and so on: all stay beside the unit.
        var height = LaneHeight / size * (lane % 2 == 0 ? -lane / 2 : lane / 2 + 1);
        // Beside the body, however wide it is.
        var width = Math.Max((unit.CharacterData?.SpineSize ?? 0) / HeroSize, 1) / size;
        flight.From = new(side * from.X * width, from.Y + height, 0);
        flight.To = new(side * to.X * width, to.Y + height, 0);
    }

    private void Write(int change, DamageFloatType type)
    {
        var (word, color, size) = type switch
        {
            DamageFloatType.Block or DamageFloatType.Dodge => (TextManagerExtension.GetText("BattleBlock"), Color.White, NormalSize),
            DamageFloatType.Miss => (TextManagerExtension.GetText("BattleMiss"), Color.White, NormalSize),
            _ when change > 0 => ("", Heal, NormalSize),
            DamageFloatType.PhysicalDamage => ("", Color.Parse("#FF7575"), NormalSize),
            DamageFloatType.MagicalDamage => ("", Color.Parse("#93E7FF"), NormalSize),
            DamageFloatType.PhysicalCritical => ("<sprite=0>", Color.Parse("#F43838"), CriticalSize),
            DamageFloatType.MagicalCritical => ("<sprite=1>", Color.Parse("#38CAF4"), CriticalSize),
            _ => ("", Color.White, NormalSize),
        };
        (textMesh.Color, textMesh.FontSize) = (color, size);
        if (type.IsShowPlainText())
        {
            textMesh.Text = word;
            return;
        }

        Span<char> room = stackalloc char[MostLetters];
        room.TryWrite($"{word}{Math.Abs((long)change)}", out var length);
        textMesh.Write(room[..length]);
    }

    private Vector3 PlaceOf(SceneObject target) => CodeHelper.WorldToUIPosition(characterCamera, uiCamera, target.Position);
}
