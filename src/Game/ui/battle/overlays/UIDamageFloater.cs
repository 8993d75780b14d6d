using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>
/// A number that floats up beside whoever was hit or healed: behind its back, so that it covers no face of those who fight. It follows
/// the unit sideways and rises by itself.
/// </summary>
public sealed partial class UIDamageFloater : Widget, ILateStep
{
    private const float NormalSize = 26, CriticalSize = 36;

    /// <summary>Of the size of a number that tells of nearly nothing.</summary>
    private const float SmallestShare = 0.75f;

    /// <summary>Share of a unit's health from which on its number has its full size.</summary>
    private const float HeavyHit = 0.12f;

    /// <summary>In so many steps: letters are drawn anew for each size.</summary>
    private const int Sizes = 4;

    /// <summary>Of the table.</summary>
    private const float HeroSize = 1.6f;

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

    protected override void OnCreate()
    {
        Object.CollectComponents(tweens, includeHidden: true);
        (fullScale, from, to) = (Object.LocalScale, flight.From, flight.To);
    }

    public void SetCamera(Camera? uiCamera, Camera? characterCamera) => (this.uiCamera, this.characterCamera) = (uiCamera, characterCamera);

    /// <param name="changeValue">Below 0 for damage. Nothing is shown for 0, unless the kind has a word of its own.</param>
    /// <param name="others">Those that may be in the air, this one among them.</param>
    public void Play(int changeValue, SceneObject target, DamageFloatType damageFloatType, Queue<UIDamageFloater>? others = null)
    {
        if (changeValue == 0 && !damageFloatType.IsShowPlainText()) return;
        followTarget = target;
        Object.IsActive = true;
        Write(changeValue, damageFloatType);
        Object.Position = PlaceOf(target);
        var unit = target.GetComponentInParents<BattlePlayer>();
        FindPlace(SizeOf(changeValue, unit), unit, others);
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

    /// <summary>Heavy hits are written large.</summary>
    private static float SizeOf(int change, BattlePlayer? unit)
    {
        if (change == 0 || unit == null) return 1;
        var share = Math.Min(Math.Abs((float)change) / Math.Max(1, unit.GetActualStatusValue(CharacterStatusType.MaxHp)) / HeavyHit, 1);
        return SmallestShare + (1 - SmallestShare) * MathF.Round(share * (Sizes - 1)) / (Sizes - 1);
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
            (textMesh.Text, letters) = (word, word.Length);
            return;
        }

        Span<char> room = stackalloc char[MostLetters];
        room.TryWrite($"{word}{Math.Abs((long)change)}", out var length);
        textMesh.Write(room[..length]);
        letters = length - word.Length + (word.Length > 0 ? PictureWidth : 0);
    }

    private Vector3 PlaceOf(SceneObject target) => CodeHelper.WorldToUIPosition(characterCamera, uiCamera, target.Position);
}
