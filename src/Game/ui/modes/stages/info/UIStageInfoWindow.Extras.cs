/*
 * Fills the sweep button, the mission stars and the treasure count, and forwards their clicks to
 * the event handler. Stages and daily dungeons share the sweep controls but differ in price,
 * difficulty and the reasons for refusal. The refusals rely on the progress that Refresh loads
 * beforehand.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the controls for sweeps, missions and stage treasures.</summary>
public sealed partial class UIStageInfoWindow
{
    public Button sweepBtn = null!;
    public Image sweepIcon = null!;
    public Label sweepCountText = null!;
    public SceneObject missionStarGrid = null!;
    public SceneObject missionAlarm = null!;
    public Label treasureCountText = null!;

    private readonly List<UICharacterStarSlot> starSlots = [];

    public void OnClick_Sweep()
    {
        // A dungeon is swept at the difficulty selected in this window, a stage at the world
        // difficulty.
        if (IsDailyDungeon) eventHandler.OnClick_SweepDailyDungeon(selectedSceneId, selectedDifficulty);
        else eventHandler.OnClick_SweepStageBtn(selectedSceneId, WorldDifficulty);
    }

    public void OnClick_Mission() => eventHandler.OnClick_StageBattleMissionBtn(selectedSceneId);

    public void OnClick_Treasure() => eventHandler.OnClick_StageTreasureBox();

    public void OnClick_TreasureRates()
    {
        // The rates are looked up by the id of the shop row, so nothing opens if that row doesn't
        // exist.
        if (dataStore.GetShopDataRandomBox(ShopOffers.StageTreasureBox) is { } box) eventHandler.OnClick_RuneBoxRateBtn(box.Id);
    }

    private void RefreshSweep(ClientBattleScene scene)
    {
        sweepBtn.Object.IsActive = selectedSceneType.IsCanSweep();
        // An empty reason allows the sweep. A stage must have all its rounds cleared, but a lack
        // of tickets isn't checked here.
        SetRefusal(sweepBtn, IsDailyDungeon ? RefusalOfDungeon() : IsCleared ? "" : "SweepNotClearedDesc");
        // Dungeons show the attempts left out of the maximum, such as 1/2, while stages show the
        // number of sweep tickets held.
        sweepCountText.Text = IsDailyDungeon
            ? $"{EntranceCount}/{dataStore.GetDailyDungeon(selectedDailyDungeonType)?.entranceCountMax ?? 0}"
            : CodeHelper.GetCommaDigit(dataStore.GetItemStackCount(ItemType.SweepTicket));
        var icon = IsDailyDungeon ? scene.EntranceIconName : dataStore.GetItemDataItemType(ItemType.SweepTicket)?.IconName;
        sweepIcon.Sprite = CodeHelper.GetSprite("UI_Common", icon ?? "");
    }

    private string RefusalOfDungeon()
    {
        // The missing clear is reported first, because attempts are of no use before it: with
        // difficulty 3 cleared and 4 selected, this is the reason even if attempts remain.
        if (clearDifficulty < selectedDifficulty) return "SweepNotClearedDesc";
        return EntranceCount > 0 ? "" : nameof(ServerErrorCode.NOT_ENOUGH_ENTRANCE_COUNT);
    }

    private void RefreshMissions()
    {
        var records = dataStore.GetServerStageBattleMissions(selectedSceneId, WorldDifficulty);
        var succeeded = records.Count(mission => mission.succeed);
        var missions = dataStore.GetStageBattleMissionData(selectedSceneId, WorldDifficulty);
        // The number of stars comes from the mission table and the number of filled ones from the
        // server records, so missions without a record still get a star.
        UIHelper.UpdateStarSlot(starSlots, succeeded, missionStarGrid, 1, missions.Count, 3);
        // The alarm is on while a reward waits to be collected: 3 successes with 2 rewarded turn
        // it on, and a third reward turns it off.
        missionAlarm.IsActive = records.Count(mission => mission.rewarded) < succeeded;
    }

    private void RefreshTreasure() => treasureCountText.Text = CodeHelper.GetCommaDigit(dataStore.GetItemStackCount(ItemType.StageTreasure));
}
