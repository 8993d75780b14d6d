using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The class names of the lobby windows that reopen after a battle.</summary>
public sealed partial class ClientLocalDataStore
{
    /// <summary>Windows that don't reopen after a battle, because they depend on the steps that led to them.</summary>
    private static readonly HashSet<string> NotSaved =
    [
        "UIToastMessageWindow", "UICommonConfirmWindow", "UISelectPresetFormationWindow",
        "UIAlchemistEntranceWindow", "UIAlchemistNodeInfoWindow", "UITrialEntranceWindow",
    ];

    /// <summary>The windows that the lobby reopens after a battle, beginning with the one on top of the stack.</summary>
    public Stack<string> SavedWindowTypeStack { get; } = new();

    /// <summary>Whether the lobby must request the data of the reopened windows, because they weren't open before the battle.</summary>
    public bool AreSavedWindowsUnprepared { get; private set; }

    /// <param name="openWindows">The names of the open windows, from front to back.</param>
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

    /// <summary>Makes the lobby reopen the windows that lead to this type of battle, even if the player entered the battle in another way.</summary>
    public void SetWindowStackTo(SceneType type)
    {
        SaveWindowTypeStack([.. WayTo(type), "UIFPSCounterWindow", "UILobbyMainWindow"]);
        AreSavedWindowsUnprepared = true;
    }

    /// <summary>
    /// Returns the windows that lead to this type of battle, from front to back. Leaves out the guild's main window, and windows that need further
    /// data to open.
    /// </summary>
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
