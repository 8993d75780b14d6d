using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows an item that the player has just received.</summary>
public sealed class UIBattleItemGetResultSlot : Widget
{
    public Image itemIcon = null!;
    public Label nameText = null!;
    public Label descText = null!;
}
