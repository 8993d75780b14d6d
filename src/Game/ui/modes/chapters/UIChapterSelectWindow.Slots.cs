/*
 * Builds the mode toggles, difficulty tabs and chapter slots of the window and connects their
 * callbacks. Refresh calls CreateSlotsOnce before it touches the lists, and sets what can change
 * later, such as selection, locks and stars. The slots therefore get just their fixed content
 * here.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UIChapterSelectWindow
{
    private void CreateSlotsOnce()
    {
        // The chapters are added last, so a filled chapter list means that the modes and tabs have
        // been built too.
        if (chapterSelectSlots.Count > 0) return;
        foreach (var mode in Enum.GetValues<StageBattleMode>()) AddMode(mode);
        foreach (var difficulty in Enum.GetValues<WorldDifficulty>().Where(difficulty => difficulty != WorldDifficulty.None)) AddTab(difficulty);
        foreach (var scene in dataStore.GetBattleScene().Where(scene => scene.ESceneType == SceneType.Stage && !scene.IsTutorialScene()))
            AddChapter(scene);
        // Must follow the loop above, because AddChapter puts the UITutorialFocus component on the
        // slot of scene 1.
        AddTutorialFocus();
    }

    private void AddMode(StageBattleMode mode)
    {
        if (UIHelper.CreateSlot(nameof(UIChapterSelectModeSlot), battleModeSlots, modeGrid.Object) is not { } slot) return;
        slot.stageBattleMode = mode;
        slot.nameText.Text = GetText(mode.ToString());
        // The shared group ties the mode toggles together. The difficulty tabs have a separate
        // group, so both choices are independent.
        slot.toggle.Group = modeGrid;
        slot.onValueChanged = OnSelect_Mode;
        slot.contentsOpen.contentsOpenType = mode.GetContentsOpenType();
    }

    private void AddTab(WorldDifficulty difficulty)
    {
        if (UIHelper.CreateSlot(nameof(UIWorldDifficultyTab), difficultyTabs, difficultyGrid.Object) is not { } tab) return;
        tab.SetDifficulty(difficulty);
        tab.toggle.Group = difficultyGrid;
        tab.onValueChanged = OnSelect_Difficulty;
    }

    private void AddChapter(ClientBattleScene scene)
    {
        if (UIHelper.CreateSlot(nameof(UIChapterSelectSlot), chapterSelectSlots, chapterGrid) is not { } slot) return;
        slot.SetScene(scene);
        slot.onClick = eventHandler.OnClick_BattleChapter;
        if (scene.Id == 1)
            slot.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = TutorialFocusTargetType.Lobby_SelectFirstStage);
    }
}
