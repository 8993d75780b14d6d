/*
 * Keeps the chapter window in step with the mode and difficulty in dataStore, which is where the
 * selection lives; the fields here hold just grids and slots. Refresh reads both values once and
 * passes them to the tabs and chapters. A click on a toggle changes the stored selection and calls
 * Refresh again, so the display follows the store and not the click.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows all stages in the selected mode and difficulty. The selection is saved on this machine.</summary>
public sealed partial class UIChapterSelectWindow : UILobbyWindowBase
{
    public ToggleGroup modeGrid = null!;
    public ToggleGroup difficultyGrid = null!;
    public SceneObject chapterGrid = null!;

    private readonly List<UIChapterSelectModeSlot> battleModeSlots = [];
    private readonly List<UIChapterSelectSlot> chapterSelectSlots = [];
    private readonly List<UIWorldDifficultyTab> difficultyTabs = [];

    public override void Refresh()
    {
        CreateSlotsOnce();
        base.Refresh();
        var (mode, difficulty) = (dataStore.GetStageBattleMode(), dataStore.GetSelectedWorldDifficulty());
        // Set silently, because OnSelect_Mode calls Refresh, and a reported change would lead back
        // here.
        foreach (var slot in battleModeSlots) slot.toggle.SetSilently(slot.stageBattleMode == mode);
        foreach (var tab in difficultyTabs) RefreshTab(tab, mode, difficulty);
        foreach (var slot in chapterSelectSlots) RefreshChapter(slot, mode, difficulty);
    }

    private void RefreshTab(UIWorldDifficultyTab tab, StageBattleMode mode, int selected)
    {
        var difficulty = (int)tab.worldDifficulty;
        tab.toggle.SetSilently(difficulty == selected);
        // Whether a difficulty is open depends on the mode, so the locks are computed again when
        // the mode changes.
        tab.SetLock(!dataStore.IsOpenStageDifficulty(mode, difficulty));
        // Rewards for rounds and missions can only be claimed in normal mode.
        tab.contentsAlarm.Object.IsActive = mode == StageBattleMode.NormalMode
            && (dataStore.CheckStageRoundRewardDifficulty(difficulty) || dataStore.CheckStageBattleMissionAlarmDifficulty(difficulty));
    }

    private void RefreshChapter(UIChapterSelectSlot slot, StageBattleMode mode, int difficulty)
    {
        var sceneId = slot.sceneId;
        var isOpen = CodeHelper.CheckSceneOpenStageInfo(mode, sceneId, (WorldDifficulty)difficulty, out var desc);
        slot.contentsOpen.SetOpen(isOpen, desc);
        slot.alarmImage.Object.IsActive = mode == StageBattleMode.NormalMode
            && (dataStore.CheckStageRoundReward(sceneId, difficulty) || dataStore.CheckStageBattleMissionAlarm(sceneId, difficulty));
        // Hidden first, because slots are reused between modes. ShowStars turns the grid on again
        // in normal mode.
        slot.starGrid.IsActive = false;
        // The first number counts the completed missions and the second all missions of the stage:
        // 2 completed out of 3 gives ShowStars(2, 3).
        if (mode == StageBattleMode.NormalMode)
            slot.ShowStars(dataStore.GetServerStageBattleMissions(sceneId, difficulty).Count(mission => mission.succeed),
                dataStore.GetStageBattleMissionData(sceneId, difficulty).Count);
        // Outside normal mode, the clear image takes the place of the stars. A stage without a
        // server record doesn't match the pattern and counts as not cleared.
        slot.clearImage.Object.IsActive =
            mode != StageBattleMode.NormalMode && dataStore.GetServerBattleScene(mode, sceneId, difficulty) is { rewarded: true };
        var next = dataStore.GetNextBattleStageSceneId();
        slot.nextBattleIcon.IsActive = next.sceneId == sceneId && next.worldDifficulty == difficulty;
    }

    private void OnSelect_Mode(StageBattleMode mode, bool isOn)
    {
        if (!isOn) return;
        // The stored difficulty may be locked in the new mode. If 3 is stored and 1 is the highest
        // open one, the loop below steps through 2 to 1 before Refresh shows the result.
        eventHandler.OnClick_StageBattleMode(mode);
        // Go down to the highest open difficulty. The loop always ends, because the lowest difficulty is always open.
        while (!dataStore.IsOpenStageDifficulty(mode, dataStore.GetSelectedWorldDifficulty()))
            dataStore.SetSelectedWorldDifficulty(dataStore.GetSelectedWorldDifficulty() - 1);
        Refresh();
    }

    private void OnSelect_Difficulty(WorldDifficulty difficulty, bool isOn)
    {
        // Skips the toggle that goes off, and a difficulty that is already stored, since neither
        // changes the selection.
        if (!isOn || (int)difficulty == dataStore.GetSelectedWorldDifficulty()) return;
        dataStore.SetSelectedWorldDifficulty((int)difficulty);
        Refresh();
    }
}
