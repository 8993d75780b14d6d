using Karvex.Battle.AI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>The ways out of a battle.</summary>
public sealed partial class BattleMain
{
    /// <param name="isRetreat">The battle is not over: the player is asked first.</param>
    public void OnClick_BattleReturn(bool isRetreat)
    {
        // A decided run cannot be given up any more: its result comes at once, or it has been shown.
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

    /// <summary>The damage done so far counts, unless it was practice.</summary>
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

    /// <summary>Before every change to another scene. A run that is left in order is not offered again, but its unanswered report is.</summary>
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

    /// <summary>Nothing of a battle outlives its scene, however that is left.</summary>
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
