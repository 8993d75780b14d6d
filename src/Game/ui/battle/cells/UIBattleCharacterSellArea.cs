using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>
/// The area where the player drops a unit to sell it, or a summon ticket to use it. Visible only while one of these is being dragged.
/// </summary>
public sealed class UIBattleCharacterSellArea : Widget
{
    /// <summary>The coin beside the price.</summary>
    public SceneObject sellObj = null!;
    public Label sellPriceText = null!;
    public Label nameText = null!;
}
