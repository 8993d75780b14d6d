using Engine;
using Karvex.UI;

namespace Karvex.Battle;

/// <summary>The bar over its head.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>What the bar follows.</summary>
    public SceneObject hpBarPos = null!;

    private UIPlayerHPBar? hpBar;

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

    /// <summary>With its bar.</summary>
    public void SetVisible(bool enabled)
    {
        Object.IsActive = enabled;
        EnableHPBar(enabled);
    }
}
