using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>The icon of an item at a unit's HP bar. The unit wears the item, or drops it when it dies.</summary>
public sealed class UIBattleItemSlot : Widget
{
    public Image equipIcon = null!;

    public void SetIconName(string iconName) => equipIcon.Sprite = CodeHelper.GetSprite("UI_BattleItem", iconName);
}
