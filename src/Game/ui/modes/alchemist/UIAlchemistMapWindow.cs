/*
 * Draws the dungeon's rooms, whose state follows from a single number, clearNodeId, and decides
 * whether the player can reset the dungeon by watching an advert or by paying gems. Refresh
 * updates the rooms, the advert button, the reset button and the season text in turn from the data
 * store. Both reset buttons end with the same check, RefusalOfReset, after their own limits have
 * been checked. Clicks are passed on to the event handler and change no state in this class.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the rooms of the alchemist's dungeon, which are cleared in order, and the buttons that reset the dungeon.</summary>
public sealed class UIAlchemistMapWindow : UILobbyWindowBase
{
    public SceneObject nodeGrid = null!;
    public Button adsBtn = null!;
    public Label adsBtnText = null!;
    public Button resetBtn = null!;
    public Label resetCostText = null!;
    public Label seasonText = null!;

    private readonly List<UIAlchemistMapNode> mapNodeSlots = [];

    /// <summary>The text key that tells the player that there is nothing to reset yet, or an empty string if the dungeon can be reset.</summary>
    private string RefusalOfReset => AlchemistSquads.HaveBegun(dataStore.GetAlchemistDungeonFormations()) ? "" : "CellarHasNotBegun";

    /// <summary>
    /// Reloading calls the event handler's battle mode method for this dungeon and draws nothing
    /// itself.
    /// </summary>
    public override void ReloadData() => eventHandler.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon);

    public override void Refresh()
    {
        base.Refresh();
        // Rows exist for each difficulty of a room, so keeping a single difficulty stops a room
        // from appearing on the map more than once.
        var nodes = dataStore.GetAlchemistNodeData().FindAll(node => node.EDifficulty == AlchemistDifficultyType.Normal);
        UIHelper.CreateSlot(nameof(UIAlchemistMapNode), mapNodeSlots, nodeGrid, 1, nodes.Count);
        for (var i = 0; i < nodes.Count; i++) ShowNode(mapNodeSlots[i], nodes[i], i);
        RefreshAdverts();
        RefreshReset();
        seasonText.Text = string.Format(GetText("AlchemistDungeonSeasonDesc"), dataStore.GetGameConfigInt("AlchemistDungeonSeason"));
    }

    public void OnClick_EditSquad() => eventHandler.OnClick_AlchemistEditSquad();

    public void OnClick_Shop() => eventHandler.OnClick_AlchemistShopBtn();

    public void OnClick_Ads() => eventHandler.OnClick_AlchemistDungeonResetAdsBtn();

    public void OnClick_Reset() => eventHandler.OnClick_ResetAlchemistDungeon();

    public void OnClick_BuffCard() => eventHandler.OnClick_OpenAlchemistBuffCard();

    private void ShowNode(UIAlchemistMapNode slot, ClientAlchemistNode node, int index)
    {
        // The id of the last cleared room is compared with an index that starts at 0. If it is 2,
        // indexes 0 and 1 are cleared, index 2 is next, and 3 and up are locked. This holds only
        // while the rows are in order and their ids count up from 1.
        var cleared = dataStore.GetAlchemistDungeon().clearNodeId;
        slot.id = node.Id;
        slot.onClickNode = eventHandler.OnClick_AlchemistNode;
        slot.image.Sprite = CodeHelper.GetSprite("UI_Lobby", node.IconName);
        slot.lockBtn.Object.IsActive = index > cleared;
        slot.nextImage.IsActive = index == cleared;
        slot.clearImage.IsActive = index < cleared;
        // The number shown is the position on the map and not the node's id, so the first room is
        // 1.
        slot.nameText.Text = string.Format(GetText("ZoneNumberDesc"), index + 1);
        slot.Rect.AnchoredPosition = new(node.PositionX, node.PositionY);
    }

    private void RefreshAdverts()
    {
        // Without data for this advert, the button keeps its earlier text and state.
        if (dataStore.GetAdvertisementRewardData(AdvertisementCategory.ResetAlchemistDungeon) is not { } advert) return;
        // A missing record counts as no adverts watched. With a maximum of 3, that gives 3/3, and
        // a count of 1 gives 2/3.
        var left = advert.MaxRewardCount - (dataStore.GetAdvertisementReward(advert.Id)?.count ?? 0);
        adsBtnText.Text = AddNote(GetText("WatchAdvertisement"), $"{left}/{advert.MaxRewardCount}");
        // Used-up adverts are reported first, and only then a dungeon that has not begun.
        SetRefusal(adsBtn, left > 0 ? RefusalOfReset : nameof(ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT));
    }

    private void RefreshReset()
    {
        var most = dataStore.GetGameConfigInt("AlchemistDungeonMaxResetCount");
        // The limit comes from the game's configuration, so with a maximum of 5 and 2 resets used,
        // the label shows 3/5.
        var left = most - dataStore.GetAlchemistDungeon().resetCount;
        var (price, held) = (dataStore.Prices.AlchemistReset, dataStore.GetAccount().GetTotalGem());
        resetCostText.Text = AddNote(CodeHelper.GetPriceText(price, held), $"{left}/{most}");
        // A used-up limit is reported before a lack of gems, and that before a dungeon that has
        // not begun. Holding exactly the price is enough.
        SetRefusal(resetBtn, left <= 0 ? nameof(ServerErrorCode.EXCEED_SHOP_BUY_COUNT)
            : held < price ? nameof(ServerErrorCode.NOT_ENOUGH_GEM) : RefusalOfReset);
    }
}
