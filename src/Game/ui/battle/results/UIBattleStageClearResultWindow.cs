using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UIBattleStageClearResultWindow : UIBattleStageResultWindow
{
    public Button nextFloorBtn = null!;
    public Button nextDailyDungeonBtn = null!;

    /// <summary>The icon of the key for the next difficulty. Starting the dungeon doesn't use up the key, but winning does.</summary>
    public Image dungeonKeyImage = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        nextFloorBtn.Object.IsActive = nextDailyDungeonBtn.Object.IsActive = false;
    }

    public override void Refresh()
    {
        base.Refresh();
        starGrid.IsActive = false;
        if (SceneType == SceneType.Stage) RefreshStars();
    }

    public void OnClick_NextInfiniteTowerFloor() => iuiBattleEventHandler.OnClick_NextInfiniteTowerFloor();

    public void OnClick_NextDailyDungeonDifficulty() => iuiBattleEventHandler.OnClick_NextDailyDungeonDifficulty();

    protected override void EndClearedRewardSlotDiction()
    {
        base.EndClearedRewardSlotDiction();
        nextDailyDungeonBtn.Object.IsActive = SceneType == SceneType.DailyDungeon && IsFormationKnown && HasNextDifficulty();
        dungeonKeyImage.Sprite = CodeHelper.GetSprite("UI_Common", Scene?.EntranceIconName ?? "");
        nextFloorBtn.Object.IsActive = SceneType == SceneType.InfiniteTower && IsFormationKnown && HasNextFloor();
    }

    protected override string Remark => IsOutdatedVictory ? GetText("RunIsOver") : "";

    /// <summary>Whether the victory no longer counts, because a new week began during the battle and reset the mode.</summary>
    private bool IsOutdatedVictory => SceneType switch
    {
        SceneType.TrialDungeon => commonDataStore.GetTrialDungeon().clearedStageId < ClientLocalDataStore.Instance.SelectedTrialStageId,
        SceneType.AlchemistDungeon => commonDataStore.GetAlchemistDungeon().clearNodeId < ClientLocalDataStore.Instance.SelectedAlchemistNodeId,
        _ => false,
    };

    /// <summary>Whether the next battle's formation is known. After a restart, it is unknown until the player opens the mode in the lobby.</summary>
    private bool IsFormationKnown => Scene is { } scene
        && commonDataStore.GetSavedFormationPreset((SavedFormationBattleMode)SavedFormationModes.Of(scene)[0], isOther: false).Count > 0;

    private bool HasNextFloor() => commonDataStore.GetInfiniteTowerData().Exists(row => row.Floor == commonDataStore.GetInfiniteTower().floor + 1);

    private bool HasNextDifficulty()
    {
        var cleared = commonDataStore.GetServerBattleScene(StageBattleMode.NormalMode, battleDataStore.GetBattleSceneId(), 1)?.clearDifficulty ?? 0;
        return Scene is { } scene && scene.MaxDifficulty > cleared
            && commonDataStore.GetDailyDungeon(scene.EDailyDungeonType) is { entranceCount: > 0 };
    }
}
