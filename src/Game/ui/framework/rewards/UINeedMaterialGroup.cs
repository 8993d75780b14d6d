using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows what an action costs. If the object is also a button, it is disabled while the player can't pay.</summary>
public sealed class UINeedMaterialGroup : Widget
{
    /// <summary>The parent of the entries.</summary>
    public SceneObject grid = null!;

    [SetByCode]
    public List<UINeedMaterialSlot> slots = [];

    public void Show(List<UINeedMaterialInfo> displayInfos)
    {
        Object.IsActive = true;
        var needed = displayInfos.FindAll(info => info.needCount > 0);
        UIHelper.CreateSlot(nameof(UINeedMaterialSlot), slots, grid, 1, needed.Count);
        UIHelper.ShowSlots(slots, needed, (slot, info) =>
        {
            var iconName = info.displayType == UILobbyGoodsDisplayType.Goods ? info.goodsType.GetIconName() : info.iconName;
            slot.icon.Sprite = CodeHelper.GetSprite("UI_Common", iconName);
            slot.countText.Text = CodeHelper.GetPriceText(info.needCount, info.curCount);
        });
        GetComponent<Button>()?.SetEnable(!needed.Exists(IsShort));
    }

    private static bool IsShort(UINeedMaterialInfo info) => info.curCount < info.needCount;
}
