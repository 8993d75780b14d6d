using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A number that floats up from whoever was hit or healed. It follows the unit sideways and rises by itself.</summary>
public sealed class UIDamageFloater : Widget, ILateStep
{
    private const float NormalSize = 26, CriticalSize = 36;

    private static readonly Color Heal = Color.Parse("#65FF55");

    public Label textMesh = null!;

    private readonly List<Tween> tweens = [];
    private Camera? uiCamera;
    private Camera? characterCamera;
    private SceneObject? followTarget;

    protected override void OnCreate() => Object.CollectComponents(tweens, includeHidden: true);

    public void SetCamera(Camera? uiCamera, Camera? characterCamera) => (this.uiCamera, this.characterCamera) = (uiCamera, characterCamera);

    /// <param name="changeValue">Below 0 for damage. Nothing is shown for 0, unless the kind has a word of its own.</param>
    public void Play(int changeValue, SceneObject target, DamageFloatType damageFloatType)
    {
        if (changeValue == 0 && !damageFloatType.IsShowPlainText()) return;
        followTarget = target;
        Object.IsActive = true;
        Write(changeValue, damageFloatType);
        Object.Position = PlaceOf(target);
        foreach (var tween in tweens) tween.Play();
    }

    public void LateStep()
    {
        if (followTarget.Exists()) Object.Position = Object.Position with { X = PlaceOf(followTarget).X };
    }

    /// <summary>At the end of its flight.</summary>
    public void OnFinish()
    {
        followTarget = null;
        Object.IsActive = false;
    }

    private void Write(int change, DamageFloatType type)
    {
        var amount = $"{Math.Abs((long)change)}";
        var (text, color, size) = type switch
        {
            DamageFloatType.Block or DamageFloatType.Dodge => (TextManagerExtension.GetText("BattleBlock"), Color.White, NormalSize),
            DamageFloatType.Miss => (TextManagerExtension.GetText("BattleMiss"), Color.White, NormalSize),
            _ when change > 0 => (amount, Heal, NormalSize),
            DamageFloatType.PhysicalDamage => (amount, Color.Parse("#FF7575"), NormalSize),
            DamageFloatType.MagicalDamage => (amount, Color.Parse("#93E7FF"), NormalSize),
            DamageFloatType.PhysicalCritical => ("<sprite=0>" + amount, Color.Parse("#F43838"), CriticalSize),
            DamageFloatType.MagicalCritical => ("<sprite=1>" + amount, Color.Parse("#38CAF4"), CriticalSize),
            _ => (amount, Color.White, NormalSize),
        };
        (textMesh.Text, textMesh.Color, textMesh.FontSize) = (text, color, size);
    }

    private System.Numerics.Vector3 PlaceOf(SceneObject target) => CodeHelper.WorldToUIPosition(characterCamera, uiCamera, target.Position);
}
