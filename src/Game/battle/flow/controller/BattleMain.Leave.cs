using Karvex.Battle.AI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Handles the ways to leave a battle.</summary>
public sealed partial class BattleMain
{
    /// <param name="isRetreat">Whether the player leaves through the options window. The player must then confirm, unless the run is over.</param>
    public void OnClick_BattleReturn(bool isRetreat)
    {
        // A run that is already won or lost can't be given up. Don't show the result immediately, because the player may still click where the
        // confirmation dialog usually is, and would dismiss the result unseen.
        if (phase.State == BattleMainState.Fought) Close<UIBattleOptionWindow>();
        else if (!isRetreat || phase.IsRunOver) GoLobbyProcess();
        else
        {
            var (text, leave) = Retreat();
            Confirm(text, leave);
        }
    }

    private (string Text, Action Leave) Retreat() => SceneType switch
    {
        _ when pvpTotalWarFormationCharacters.Count > 0 => ("RetreatTotalWarFormationDesc", GoLobbyProcess),
        SceneType.InfiniteTowerFormation => ("RetreatSetInfiniteTowerFormationDesc", GoLobbyProcess),
        SceneType.DailyDungeonFormation => ("RetreatDailyDungeonDesc", GoLobbyProcess),
        _ when SceneType.IsFormation() => ("RetreatSetPvPFormationDesc", GoLobbyProcess),
        SceneType.GuildRaidBoss => (isPractice ? "RetreatPracticeDesc" : "RetreatGuildRaidDesc", EndGuildRaid),
        SceneType.PvPBattleNormal => ("RetreatPvPBattleDesc", () => LoseBattle(false)),
        SceneType.PvPBattleTotalWar => ("RetreatPvPBattleDesc", () => LoseBattle(true)),
        SceneType.BattleGround => ("RetreatBattleGroundDesc", GoLobbyProcessRetreat),
        SceneType.AlchemistDungeon => ("RetreatAlchemistDungeonDesc", GoLobbyProcessRetreat),
        _ when selectedSceneData.IsTutorialScene() => ("SkipTutorialConfirmDescAll", SkipTutorialBattle),
        _ => (SceneType.IsPaidAtStart() ? "RetreatDesc" : "RetreatKeepEntryDesc", GoLobbyProcessRetreat),
    };

    /// <summary>Ends a guild raid. The damage dealt so far counts, unless this was only practice.</summary>
    private void EndGuildRaid()
    {
        StopRound(winners: null);
        EndRun(isWon: false);
    }

    private void LoseBattle(bool isForce)
    {
        OnFailStage(isForce);
        Close<UIBattleOptionWindow>();
    }

    private void GoLobbyProcessRetreat()
    {
        AnalyticsManager.Instance.LogStageGiveUp(selectedSceneData.Id, stageLevel, battleData.BattleMode);
        GoLobbyProcess();
    }

    private void GoLobbyProcess()
    {
        if (phase.State == BattleMainState.Left) return;
        DeInitialize();
        commonObject.LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
    }

    /// <summary>Ends the battle for good. Must be called before every change to another scene.</summary>
    private void DeInitialize()
    {
        var isOver = phase.IsRunOver;
        phase.TryGo(BattleMainState.Left);
        CancelAllCalls();
        // Keep a report that the server hasn't accepted, so that it can be sent again later.
        if (report != null) InterruptedRun.PostponeReport();
        else if (IsRun && isOver) InterruptedRun.Forget();
        else if (IsRun) InterruptedRun.GiveUp();
        World.Clock.TimeScale = 1;
        Board.Reset();
    }

    /// <summary>Clears everything that belongs to the battle, regardless of how the player has left the scene.</summary>
    protected override void OnDestroy()
    {
        base.OnDestroy();
        BattleObjectPool.Instance.Finalize();
        BattleObjectPool.Destroy();
        BattleMapManager.Destroy();
        MessageDispatcher.Instance.ClearPlayers();
        BattleIdIssuer.Destroy();
        SoundFactory.Destroy();
        ResourceLoadCache.Clear();
    }
}
