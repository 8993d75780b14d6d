/*
 * Shows what a battle costs and decides which button the player gets. RefreshEntry sets the price
 * and swaps the start button for the advertisement button when a daily dungeon has no attempts
 * left. ShowAds then shows how many advertisements remain, and ShowGoods puts the matching
 * currency on display.
 */
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the price of a battle: entrance points for a stage, or one of the day's attempts for a daily dungeon.</summary>
public sealed partial class UIStageInfoWindow
{
    public Button startBtn = null!;
    public Image entranceIcon = null!;
    public Label entrancePointText = null!;
    public Button adsBtn = null!;
    public Label adsText = null!;

    public void OnClick_Start() => eventHandler.OnClick_StartBattle(selectedSceneId);

    public void OnClick_Ads() => eventHandler.OnClick_DailyDungeonAdsBtn(selectedDailyDungeonType);

    /// <summary>
    /// A dungeon without a record counts as having no attempts.
    /// </summary>
    private int EntranceCount => dataStore.GetDailyDungeon(selectedDailyDungeonType)?.entranceCount ?? 0;

    private void RefreshEntry(ClientBattleScene scene)
    {
        // For a daily dungeon, show one attempt instead of entrance points. The icon beside the number changes accordingly.
        entrancePointText.Text = IsDailyDungeon
            ? CodeHelper.GetPriceText(1, EntranceCount)
            : CodeHelper.GetPriceText(scene.EntrancePoint, dataStore.GetAccount().entrancePoint);
        entranceIcon.Sprite = CodeHelper.GetSprite("UI_Common", scene.EntranceIconName);
        // Only one of the two buttons is visible at a time. Stages never offer advertisements,
        // even when entrance points are short.
        var needsMore = IsDailyDungeon && EntranceCount <= 0;
        startBtn.Object.IsActive = !needsMore;
        adsBtn.Object.IsActive = needsMore;
        if (needsMore) ShowAds();
        // Only stages are checked for entrance points. A dungeon's lack of attempts has already
        // hidden the button above.
        SetStart(startBtn, !IsStage || dataStore.GetAccount().entrancePoint >= scene.EntrancePoint
            ? "" : nameof(ServerErrorCode.NOT_ENOUGH_ENTRANCE_POINT));
        if (IsDailyDungeon) ShowWay(startBtn, setFormationBtn);
        else startBtn.SetGold(true);
        ShowGoods(scene);
    }

    private void ShowAds()
    {
        var max = dataStore.GetAdvertisementRewardData(selectedDailyDungeonType)?.MaxRewardCount ?? 0;
        // With a maximum of 3 and 1 already used, the text shows 2/3. Without a record, nothing
        // has been used, and without a data row the maximum is 0, so the button is refused.
        var remaining = max - (dataStore.GetAdvertisementReward(selectedDailyDungeonType)?.count ?? 0);
        SetRefusal(adsBtn, remaining > 0 ? "" : nameof(ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT));
        adsText.Text = AddNote(GetText("GetAdditionalKey"), $"{remaining}/{max}");
    }

    private void ShowGoods(ClientBattleScene scene)
    {
        // EntriesOf treats its scene as a daily dungeon, so other scene types must leave before
        // that call.
        if (!IsStage && !IsDailyDungeon) return;
        ShowGoodsDisplay([IsStage ? new() { goodsType = GoodsType.EntrancePoint } : EntriesOf(scene)]);
    }

    /// <summary>
    /// Describes the attempts as a currency for the goods display. Dungeon types without a case of
    /// their own use the gold display.
    /// </summary>
    private UILobbyGoodsDisplayInfo EntriesOf(ClientBattleScene scene) => new()
    {
        displayType = selectedDailyDungeonType switch
        {
            DailyDungeonType.CharacterDiceDungeon => UILobbyGoodsDisplayType.EntranceDailyDungeonArtifact,
            DailyDungeonType.ExclusiveWeaponDungeon => UILobbyGoodsDisplayType.EntranceDailyDungeonExclusiveWeapon,
            _ => UILobbyGoodsDisplayType.EntranceDailyDungeonGold,
        },
        count = EntranceCount,
        dailyDungeonType = selectedDailyDungeonType,
        iconName = scene.EntranceIconName,
    };
}
