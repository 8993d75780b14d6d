/*
 * Turns a tap on a currency or an item into a request for its tooltip. SetSlot stores the handler
 * and translates the goods into a reward, and OnClick_GoodsInfoBtn passes that reward on with the
 * slot's position. SetSlot doesn't touch the icon or the count, so the caller has to fill them.
 */
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Shows how much the player has of a currency or an item. A tap opens a tooltip, except for friendship points.</summary>
public sealed class UILobbyGoodsInfoSlot : Widget
{
    public Image icon = null!;
    public Label countText = null!;
    public Button btn = null!;

    private RewardItemTooltipInfo tooltipInfo = new();
    private IUICommonEventHandler? eventHandler;

    public void SetSlot(GoodsType goodsType, UILobbyGoodsDisplayType displayType, int rewardItemId, IUICommonEventHandler eventHandler)
    {
        this.eventHandler = eventHandler;
        // Only items are told apart by an id. For other goods the reward type is enough, and
        // rewardItemId is ignored.
        tooltipInfo = new()
        {
            rewardType = RewardTypeOf(goodsType, displayType),
            rewardId = displayType == UILobbyGoodsDisplayType.Item ? rewardItemId : 0,
        };
    }

    public void OnClick_GoodsInfoBtn()
    {
        // Before the first SetSlot there is no handler, so a tap does nothing.
        if (tooltipInfo.rewardType != RewardType.None) eventHandler?.OnClick_SceneDropSlot(Object.Position, tooltipInfo);
    }

    /// <summary>
    /// The display type takes precedence: Item gives RewardType.Item even if goodsType is Gold.
    /// Goods that aren't listed become None, which turns off the tooltip.
    /// </summary>
    private static RewardType RewardTypeOf(GoodsType goodsType, UILobbyGoodsDisplayType displayType) => displayType switch
    {
        UILobbyGoodsDisplayType.Item => RewardType.Item,
        UILobbyGoodsDisplayType.EntranceDailyDungeonGold => RewardType.DailyEntrancePointGold,
        UILobbyGoodsDisplayType.EntranceDailyDungeonArtifact => RewardType.DailyEntrancePointArtifact,
        UILobbyGoodsDisplayType.EntranceDailyDungeonExclusiveWeapon => RewardType.DailyEntrancePointExclusiveWeapon,
        _ => goodsType switch
        {
            GoodsType.Gem => RewardType.Gem,
            GoodsType.Gold => RewardType.Gold,
            GoodsType.EntrancePoint => RewardType.EntrancePoint,
            GoodsType.CharacterExp => RewardType.CharacterExp,
            GoodsType.CharacterCard => RewardType.CharacterCard,
            GoodsType.PetCard => RewardType.PetCard,
            _ => RewardType.None,
        },
    };
}
