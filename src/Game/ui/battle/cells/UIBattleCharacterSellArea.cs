using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Units that are dropped here are sold, summon tickets are used. Shown only while one of them is dragged.</summary>
public sealed class UIBattleCharacterSellArea : Widget
{
    /// <summary>The price with its coin.</summary>
    public SceneObject sellObj = null!;
    public Label sellPriceText = null!;
    public Label nameText = null!;
}
