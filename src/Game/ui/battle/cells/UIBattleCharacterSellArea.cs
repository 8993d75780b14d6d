using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The area where dropped units are sold and dropped summon tickets are used. Visible only during such a drag.</summary>
public sealed class UIBattleCharacterSellArea : Widget
{
    /// <summary>The coin beside the price.</summary>
    public SceneObject sellObj = null!;
    public Label sellPriceText = null!;
    public Label nameText = null!;
}
