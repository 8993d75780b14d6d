using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The area where the player sells units and uses summon tickets by dropping them. Visible only during such a drag.</summary>
public sealed class UIBattleCharacterSellArea : Widget
{
    /// <summary>The coin beside the price.</summary>
    public SceneObject sellObj = null!;
    public Label sellPriceText = null!;
    public Label nameText = null!;
}
