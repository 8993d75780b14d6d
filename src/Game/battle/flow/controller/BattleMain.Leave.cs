using Karvex.Battle.AI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>The ways to leave a battle.</summary>
public sealed partial class BattleMain
{
    /// <param name="isRetreat">Whether the battle isn't over yet. The player must then confirm.</param>
    public void OnClick_BattleReturn(bool isRetreat)
    {
        // The player can't give up a run that is already won or lost. Show its result, unless this has already happened.
        if (phase.State == BattleMainState.Fought) EndRun(report?.isWon ?? false);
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
        _ when selectedSceneData.IsTutorialScene() => ("SkipTutorialConfirmDescAll", SkipFirstNight),
        _ => (SceneType.IsPaidAtStart() ? "RetreatDesc" : "RetreatKeepEntryDesc", GoLobbyProcessRetreat),
    };

    /// <summary>Ends a guild raid. The damage dealt so far counts, except in practice.</summary>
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

    /// <summary>
    /// Ends the battle. Must be called before every change to another scene. The run can't be continued afterwards, but a report without a
    /// response from the server can still be sent again.
    /// </summary>
    private void DeInitialize()
    {
        var isOver = phase.IsRunOver;
        phase.TryGo(BattleMainState.Left);
        CancelAllCalls();
        if (report != null) InterruptedRun.PutOff();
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
