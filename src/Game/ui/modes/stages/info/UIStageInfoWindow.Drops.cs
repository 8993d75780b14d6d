/*
 * Lists the drops of the selected scene in two grids and the rewards for cleared rounds in a
 * third. RefreshDrops filters and splits the drops, and ShowDrops fills a grid from each half.
 * Both refresh methods depend on the scene, difficulty and progress fields, so Refresh must set
 * clearedRound and clearDifficulty first.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the possible rewards. Rewards that a stage gives every round, or that a dungeon gives only once, are listed separately.</summary>
public sealed partial class UIStageInfoWindow
{
    public Label specialDropText = null!;
    public SceneObject specialDropGrid = null!;
    public SceneObject clearDropGrid = null!;
    public SceneObject roundRewardGrid = null!;

    /// <summary>The scale of a reward slot.</summary>
    public float dropScale = 1;

    private readonly List<UISceneDropSlot> specialDropSlots = [];
    private readonly List<UISceneDropSlot> sceneDropSlots = [];
    private readonly List<UIStageRoundClearRewardSlot> roundClearRewardSlots = [];

    private void RefreshDrops()
    {
        specialDropText.Text = GetText(IsStage ? "DropEachRound" : "DropFirstClear");
        // Stages compare a drop with the world difficulty, dungeons with the difficulty selected
        // in this window. A drop with event id 0 belongs to no event and is always kept, while
        // others need a running event.
        var drops = dataStore.GetSceneDrop(selectedSceneId).Where(drop =>
            (IsStage ? (int)drop.EWorldDifficulty == WorldDifficulty : drop.Difficulty == selectedDifficulty)
            && (drop.EventId == 0 || dataStore.IsProgressDropEvent(drop.EventId))).ToLookup(IsSpecial);
        // A lookup returns an empty sequence for a key it lacks, so a grid without drops needs no
        // special case.
        ShowDrops(specialDropSlots, specialDropGrid, [.. drops[true]]);
        ShowDrops(sceneDropSlots, clearDropGrid, [.. drops[false]]);
    }

    /// <summary>
    /// A stage is cleared once its last round is: with 10 rounds, clearedRound must be at least 10.
    /// A daily dungeon compares difficulties instead, and any other scene type is never cleared.
    /// </summary>
    private bool IsCleared => IsStage ? clearedRound >= RoundCount : IsDailyDungeon && clearDifficulty >= selectedDifficulty;

    /// <summary>
    /// Stages single out rewards given each round, daily dungeons those for the first clear. The
    /// heading set in RefreshDrops follows the same split.
    /// </summary>
    private bool IsSpecial(ClientSceneDrop drop) => IsStage ? drop.IsRoundReward == 1 : IsDailyDungeon && drop.IsFirstReward == 1;

    private void ShowDrops(List<UISceneDropSlot> slots, SceneObject grid, List<ClientSceneDrop> drops)
    {
        UIHelper.CreateSlot(nameof(UISceneDropSlot), slots, grid, dropScale, drops.Count);
        UIHelper.ShowSlots(slots, drops, (slot, drop) =>
        {
            slot.onClickSlot = eventHandler.OnClick_SceneDropSlot;
            slot.SetSlot(drop);
            // Only first-clear rewards can be used up, so other drops stay unmarked even after a
            // clear.
            slot.rewardedObj.IsActive = drop.IsFirstReward != 0 && IsCleared;
        });
    }

    private void RefreshRoundRewards()
    {
        var rewards = dataStore.GetStageRoundRewardData().FindAll(row => row.SceneId == selectedSceneId && row.Difficulty == WorldDifficulty);
        UIHelper.CreateSlot(nameof(UIStageRoundClearRewardSlot), roundClearRewardSlots, roundRewardGrid, 1, rewards.Count);
        UIHelper.ShowSlots(roundClearRewardSlots, rewards, (slot, row) =>
        {
            // A reward has been taken if the server holds an entry with the same scene, difficulty
            // and round.
            var isRewarded = dataStore.GetServerStageRoundReward().Exists(one =>
                (one.sceneId, one.difficulty, one.round) == (row.SceneId, row.Difficulty, row.Round));
            slot.onClickSlot = eventHandler.OnClick_SceneDropSlot;
            slot.onClickReward = round => eventHandler.OnClick_BattleRoundReward(selectedSceneId, WorldDifficulty, round);
            // With clearedRound at 10, the reward for round 5 can be taken until its entry exists,
            // while that for round 15 can't be taken yet.
            slot.SetSlot(row.Round, UIHelper.GetUIRewardInfo(row.ERewardType, row.RewardId, row.RewardCount, dataStore),
                isRewarded, canReward: !isRewarded && clearedRound >= row.Round);
        });
    }
}
