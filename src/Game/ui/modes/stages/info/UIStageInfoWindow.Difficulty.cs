using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Shows the controls for choosing the difficulty. Stages use the world difficulties, but daily dungeons have their own.</summary>
public sealed partial class UIStageInfoWindow
{
    public DropDown dropDown = null!;
    public SceneObject difficultyObj = null!;
    public Label difficultyText = null!;
    public Button minusBtn = null!;
    public Button plusBtn = null!;

    /// <summary>The difficulty that the player has selected for a daily dungeon.</summary>
    private int selectedDifficulty = 1;
    private int maxDailyDungeonDifficulty;

    private bool CanGoDown => selectedDifficulty > 1;

    private bool CanGoUp => selectedDifficulty < clearDifficulty + 1 && selectedDifficulty < maxDailyDungeonDifficulty;

    public void OnClick_Minus()
    {
        if (CanGoDown) ChangeDifficulty(-1);
    }

    public void OnClick_Plus()
    {
        if (CanGoUp) ChangeDifficulty(1);
    }

    public void OnChange_DropDown(int index)
    {
        if (IsStage) StageDifficultyChoice.Change(dropDown, index, StageBattleMode.NormalMode, selectedSceneId, dataStore, eventHandler, Refresh);
    }

    /// <summary>Selects the highest unlocked difficulty of a daily dungeon. For a stage, the world difficulty stays the same.</summary>
    private void ChooseDifficulty()
    {
        difficultyObj.IsActive = IsDailyDungeon;
        if (!IsStage) selectedDifficulty = 0;
        if (!IsDailyDungeon || dataStore.GetBattleScene().Find(row =>
                row.ESceneType == SceneType.DailyDungeon && row.EDailyDungeonType == selectedDailyDungeonType) is not { } scene) return;
        (selectedSceneId, maxDailyDungeonDifficulty) = (scene.Id, scene.MaxDifficulty);
        var record = dataStore.GetServerBattleScene(StageBattleMode.NormalMode, scene.Id, 1);
        selectedDifficulty = Math.Min(scene.MaxDifficulty, (record?.clearDifficulty ?? 0) + 1);
    }

    private void ChangeDifficulty(int step)
    {
        selectedDifficulty += step;
        Refresh();
    }

    private void RefreshDifficulty()
    {
        difficultyText.Text = selectedDifficulty.ToString();
        minusBtn.SetEnable(CanGoDown);
        SetRefusal(plusBtn, CanGoUp ? "" : selectedDifficulty < maxDailyDungeonDifficulty ? "SweepNotClearedDesc" : "MaxLevel");
        UIHelper.SetStageDifficultyDropDown(dropDown, dataStore, StageBattleMode.NormalMode, selectedSceneType, selectedSceneId);
    }
}
