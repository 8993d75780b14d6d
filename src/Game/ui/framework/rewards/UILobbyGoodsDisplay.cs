using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>The goods bar at the top of a window. It shows how much the player has of each currency or item.</summary>
public sealed class UILobbyGoodsDisplay : Widget
{
    /// <summary>The bar's position, relative to the upper right corner. It is beside the close button.</summary>
    private static readonly Vector2 Place = new(-206, -70);

    /// <summary>The parent of the entries.</summary>
    public SceneObject grid = null!;

    [SetByCode]
    public List<UILobbyGoodsInfoSlot> slots = [];

    public void Show(IUICommonEventHandler eventHandler, List<UILobbyGoodsDisplayInfo> displayInfos, ServerAccount account)
    {
        Rect.AnchoredPosition = Place;
        UIHelper.CreateSlot(nameof(UILobbyGoodsInfoSlot), slots, grid, 1, displayInfos.Count);
        UIHelper.ShowSlots(slots, displayInfos, (slot, info) =>
        {
            slot.SetSlot(info.goodsType, info.displayType, info.itemId, eventHandler);
            slot.countText.Text = CodeHelper.GetShortDigit(CountOf(info, account));
            slot.icon.Sprite = info.displayType == UILobbyGoodsDisplayType.Goods
                ? CodeHelper.GetSprite("UI_Common", info.goodsType.GetIconName())
                : CodeHelper.GetSprite(info.atlasName.Length > 0 ? info.atlasName : "UI_Common", info.iconName);
        });
    }

    private static int CountOf(UILobbyGoodsDisplayInfo info, ServerAccount account) => info.goodsType switch
    {
        GoodsType.Gem => account.GetTotalGem(),
        GoodsType.Gold => account.gold,
        GoodsType.EntrancePoint => account.entrancePoint,
        GoodsType.CharacterExp => account.characterExp,
        GoodsType.FriendshipPoint => account.friendshipPoint,
        _ => info.count,
    };
}
