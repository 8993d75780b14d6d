using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>Shows an item that the player can choose.</summary>
public sealed class UIBattleItemSelectSlot : Widget
{
    public Image itemIcon = null!;
    public Label nameText = null!;
    public Label descText = null!;

    /// <summary>The button that replaces the item with a different item.</summary>
    public Button changeBtn = null!;
    public Label refreshCountText = null!;

    [SetByCode]
    public int itemId;

    [SetByCode]
    public Action<int>? onClickSlot;

    [SetByCode]
    public Action<int>? onClickChange;

    public void OnClick_Slot() => onClickSlot?.Invoke(itemId);

    public void OnClickChange() => onClickChange?.Invoke(itemId);
}
