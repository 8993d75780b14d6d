using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>The small icon of an item that a unit wears.</summary>
public sealed class UIEquipItemSlot : Widget
{
    public Image sprite = null!;

    public void SetIcon(string iconName) => sprite.Sprite = CodeHelper.GetSprite("UI_BattleItem", iconName);
}
