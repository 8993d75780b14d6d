using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>
/// The number that floats up when a unit is hit or healed. Appears on the side away from the unit's opponents, to keep its face visible.
/// </summary>
public sealed partial class UIDamageFloater : Widget, ILateStep
{
    private const float NormalSize = 26, CriticalSize = 36;

    /// <summary>The size of the damage number for a tiny HP change, as a fraction of the full size.</summary>
    private const float SmallestShare = 0.75f;

    /// <summary>The HP change at which a damage number reaches its full size, as a fraction of the unit's maximum HP.</summary>
    private const float HeavyHit = 0.12f;

    /// <summary>The number of sizes that <see cref="SizeOf"/> can return: only a few, because glyphs are rasterised again for each size.</summary>
    private const int Sizes = 4;

    /// <summary>The <c>SpineSize</c> (scale of the figure) of heroes in the character table. Giants have a larger value.</summary>
    private const float HeroSize = 1.6f;

    /// <summary>The size of the text buffer in characters. It has room for an image tag and a number.</summary>
    private const int MostLetters = 32;

    private static readonly Color Heal = Color.Parse("#65FF55");

    public Label textMesh = null!;

    /// <summary>The tween that moves the number away from the unit. Mirrored for the player's units, because they face right.</summary>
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

    /// <param name="changeValue">The HP change, negative for damage. If it is 0, nothing is shown, except for words such as "Miss".</param>
    /// <param name="others">All numbers that may be visible at the moment, including this one. The new number avoids them.</param>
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

    /// <summary>Follows the unit, but only horizontally.</summary>
    public void LateStep()
    {
        if (followTarget.Exists()) Object.Position = Object.Position with { X = PlaceOf(followTarget).X };
    }

    /// <summary>Called when the number has finished its flight.</summary>
    public void OnFinish()
    {
        followTarget = null;
        Object.IsActive = false;
    }

    /// <summary>Returns the number's size as a fraction of its full size. It grows with the change relative to the unit's maximum HP.</summary>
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
