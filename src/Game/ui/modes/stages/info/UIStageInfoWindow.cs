/*
 * Keeps the selected scene and the player's progress in it, and runs the refresh of all the
 * window's sections. OpenWindow copies the selection from the data store and chooses a difficulty.
 * Refresh then loads the progress and passes the scene to the methods for difficulty, drops,
 * entry, sweeps, missions and treasures. These share the fields below, so the progress must be
 * loaded before any of them runs.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Opens before a stage or a daily dungeon. Shows the enemies, the possible rewards and the player's squad.</summary>
public sealed partial class UIStageInfoWindow : UISquadWindowBase
{
    public Label nameText = null!;
    public Image bgImage = null!;
    public Label totalRoundText = null!;
    public UIStageMonsterInfo monsterInfo = null!;

    /// <summary>The button for setting up a formation. Visible only for daily dungeons.</summary>
    public Button setFormationBtn = null!;

    /// <summary>The parts that are visible only for stages.</summary>
    public SceneObject stageObj = null!;

    /// <summary>
    /// For a daily dungeon, ChooseDifficulty replaces this with the id of the scene that matches
    /// the dungeon type.
    /// </summary>
    private int selectedSceneId = 1;
    private SceneType selectedSceneType = SceneType.Stage;
    private DailyDungeonType selectedDailyDungeonType = DailyDungeonType.GoldDungeon;

    /// <summary>The highest difficulty that the player has cleared. Only used for daily dungeons.</summary>
    private int clearDifficulty;
    /// <summary>
    /// The last round cleared in a stage at the world difficulty, or 0 without a record. It unlocks
    /// the round rewards and the sweep.
    /// </summary>
    private int clearedRound;

    private bool IsStage => selectedSceneType == SceneType.Stage;

    private bool IsDailyDungeon => selectedSceneType == SceneType.DailyDungeon;

    /// <summary>
    /// Read from the data store each time, so a change made through the drop-down takes effect on
    /// the next refresh.
    /// </summary>
    private int WorldDifficulty => dataStore.GetSelectedWorldDifficulty();

    /// <summary>
    /// The dungeon type keeps a value even when a stage is selected. Without the IsDailyDungeon
    /// guards, a stage with GoldDungeon in that field would use the dungeon's squad instead of the
    /// stage preset.
    /// </summary>
    protected override PresetBattleMode SquadMode => selectedDailyDungeonType switch
    {
        DailyDungeonType.GoldDungeon when IsDailyDungeon => PresetBattleMode.GoldDungeon,
        DailyDungeonType.CharacterDiceDungeon when IsDailyDungeon => PresetBattleMode.CharacterDiceDungeon,
        DailyDungeonType.ExclusiveWeaponDungeon when IsDailyDungeon => PresetBattleMode.ExclusiveWeaponDungeon,
        _ => PresetBattleMode.Stage,
    };

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.StageEnter;

    public override void OpenWindow()
    {
        selectedDailyDungeonType = dataStore.GetSelectedDailyDungeonType();
        selectedSceneId = dataStore.GetSelectedSceneId();
        selectedSceneType = dataStore.GetSelectedSceneType();
        // Needs the scene type and dungeon type set above, and may replace the scene id, so it has
        // to come after all three.
        ChooseDifficulty();
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        // A daily dungeon has one record, stored under difficulty 1, whose clearDifficulty holds
        // the progress. A stage has a record for each world difficulty. Without a record, both
        // values are 0.
        var record = dataStore.GetServerBattleScene(StageBattleMode.NormalMode, selectedSceneId, IsStage ? WorldDifficulty : 1);
        (clearDifficulty, clearedRound) = (record?.clearDifficulty ?? 0, record?.clearedRound ?? 0);
        dataStore.ChangeStageDifficulty(selectedDifficulty);
        // Without scene data the sections below keep their previous content, since most of them
        // need the scene or its id.
        if (dataStore.GetBattleScene(selectedSceneId) is not { } scene) return;
        ShowScene(scene);
        RefreshDifficulty();
        RefreshDrops();
        RefreshRoundRewards();
        RefreshEntry(scene);
        RefreshSweep(scene);
        RefreshMissions();
        RefreshTreasure();
        monsterInfo.Refresh(selectedSceneId, dataStore, eventHandler);
    }

    public override void OnClick_SetFormation() => eventHandler.OnClick_SetDailyDungeonFormationBtn(selectedDailyDungeonType);

    public void OnClick_Character() => eventHandler.OnClick_CharacterBtn();

    private void ShowScene(ClientBattleScene scene)
    {
        nameText.Text = GetText(scene.NameKey);
        bgImage.Sprite = CodeHelper.GetSprite("BG_Lobby", scene.IconName);
        stageObj.IsActive = totalRoundText.Object.IsActive = IsStage;
        setFormationBtn.Object.IsActive = IsDailyDungeon;
        totalRoundText.Text = string.Format(GetText("TotalRoundDesc"), RoundCount);
    }

    /// <summary>
    /// ShowScene prints this number, and IsCleared compares it with clearedRound, so the text and
    /// the clear check agree.
    /// </summary>
    private int RoundCount => dataStore.GetSceneMaxRoundCount(selectedSceneType, WorldDifficulty, selectedSceneId);
}
