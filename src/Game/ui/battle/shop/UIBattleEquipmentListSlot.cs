using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows an item with its name and description.</summary>
public sealed class UIBattleEquipmentListSlot : Widget
{
    public Image itemIcon = null!;
    public Label nameText = null!;
    public Label descText = null!;
}
