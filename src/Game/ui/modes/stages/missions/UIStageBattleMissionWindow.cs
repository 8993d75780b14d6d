/*
 * Pairs each mission of the stage in sceneId, at the selected world difficulty, with the player's
 * record of it, and fills a slot from the pair. Refresh reads both lists from the data store again
 * on each run, so sceneId must be set first. A claim passes on only the scene id, not the
 * missions.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the missions of a stage, which are additional goals besides winning it. All earned rewards are claimed at once.</summary>
public sealed class UIStageBattleMissionWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;
    public Button rewardBtn = null!;

    [SetByCode]
    public int sceneId;

    private readonly List<UIStageBattleMissionSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var difficulty = dataStore.GetSelectedWorldDifficulty();
        var rows = dataStore.GetStageBattleMissionData(sceneId, difficulty);
        var records = dataStore.GetServerStageBattleMissions(sceneId, difficulty);
        UIHelper.CreateSlot(nameof(UIStageBattleMissionSlot), slots, grid, 1, rows.Count);
        // A mission without a record passes null, which its slot shows as neither completed nor
        // rewarded.
        UIHelper.ShowSlots(slots, rows, (slot, row) =>
            slot.SetSlot(row, records.Find(record => record.order == row.Order), dataStore, eventHandler));
        // One completed mission whose reward is still unclaimed is enough to avoid the NoReceived
        // refusal.
        SetRefusal(rewardBtn, records.Exists(record => record is { succeed: true, rewarded: false }) ? "" : "NoReceived");
    }

    public void OnClick_Reward() => eventHandler.OnClick_StateBattleMissionReward(sceneId);
}
