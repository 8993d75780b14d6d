using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The lobby windows to open again after a battle, by the names of their classes.</summary>
public sealed partial class ClientLocalDataStore
{
    /// <summary>These make no sense without what led to them.</summary>
    private static readonly HashSet<string> NotSaved =
    [
        "UIToastMessageWindow", "UICommonConfirmWindow", "UISelectPresetFormationWindow",
        "UIAlchemistEntranceWindow", "UIAlchemistNodeInfoWindow", "UITrialEntranceWindow",
    ];

    /// <summary>The first to be opened lies on top.</summary>
    public Stack<string> SavedWindowTypeStack { get; } = new();

    /// <summary>The player has not come through these windows: what they show is still to be asked for.</summary>
    public bool AreSavedWindowsUnprepared { get; private set; }

    /// <param name="openWindows">From the front window to the one at the back.</param>
    public void SaveWindowTypeStack(IEnumerable<string> openWindows)
    {
        ClearSavedWindowTypeStack();
        foreach (var window in openWindows)
            if (!NotSaved.Contains(window)) PushWindowTypeStack(window);
    }

    public void PushWindowTypeStack(string window) => SavedWindowTypeStack.Push(window);

    public void ClearSavedWindowTypeStack()
    {
        SavedWindowTypeStack.Clear();
        AreSavedWindowsUnprepared = false;
    }

    public void SetWindowStackStage() => SetWindowStackTo(SceneType.Stage);

    /// <summary>For a battle that is entered without the windows that usually lead to it.</summary>
    public void SetWindowStackTo(SceneType type)
    {
        SaveWindowTypeStack([.. WayTo(type), "UIFPSCounterWindow", "UILobbyMainWindow"]);
        AreSavedWindowsUnprepared = true;
    }

    /// <summary>Only windows that the lobby can open by themselves.</summary>
    private string[] WayTo(SceneType type) => type switch
    {
        SceneType.Stage => [StageWindow, "UIChapterSelectWindow", "UIBattleModeWindow"],
        SceneType.DailyDungeon => ["UIDailyDungeonSelectWindow", "UIBattleModeWindow"],
        SceneType.InfiniteTower => ["UIInfiniteTowerWindow", "UIBattleModeWindow"],
        SceneType.BattleGround => ["UIBattleGroundWindow", "UIBattleModeWindow"],
        SceneType.TrialDungeon => ["UITrialMapWindow", "UIBattleModeWindow"],
        SceneType.AlchemistDungeon => ["UIAlchemistMapWindow", "UIBattleModeWindow"],
        SceneType.EventBossDungeon or SceneType.EventHeroDungeon or SceneType.EventScarecrowDungeon => ["UIEventBossDungeonWindow"],
        SceneType.PvPBattleNormal or SceneType.PvPBattleTotalWar => ["UIPvPInfoWindow", "UIPvPModeWindow"],
        SceneType.GuildRaidBoss => ["UIGuildRaidBossSelectWindow"],
        _ => [],
    };

    private string StageWindow => StageBattleMode switch
    {
        StageBattleMode.TwoXMode => "UIStageInfoTwoXWindow",
        StageBattleMode.TotalWarMode => "UIStageInfoTotalWarWindow",
        _ => "UIStageInfoWindow",
    };
}
