using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>The icon of an item that a unit wears, shown with the unit's HP bar.</summary>
public sealed class UIBattleItemSlot : Widget
{
    public Image equipIcon = null!;

    public void SetIconName(string iconName) => equipIcon.Sprite = CodeHelper.GetSprite("UI_BattleItem", iconName);
}
