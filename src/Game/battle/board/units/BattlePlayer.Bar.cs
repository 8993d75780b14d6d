using Engine;
using Karvex.UI;

namespace Karvex.Battle;

/// <summary>The bar over its head.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>What the bar follows.</summary>
    public SceneObject hpBarPos = null!;

    public void SetHPBar(UIPlayerHPBar bar) => throw new NotImplementedException();

    public void EnableHPBar(bool enabled) => throw new NotImplementedException();

    /// <summary>With its bar.</summary>
    public void SetVisible(bool enabled) => throw new NotImplementedException();
}
