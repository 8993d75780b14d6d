using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>What an item is and does.</summary>
public sealed class UIBattleEquipmentListSlot : Widget
{
    public Image itemIcon = null!;
    public Label nameText = null!;
    public Label descText = null!;
}
