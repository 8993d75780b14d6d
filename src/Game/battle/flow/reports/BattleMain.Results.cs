using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Opens the result window and handles its buttons.</summary>
public sealed partial class BattleMain
{
    /// <summary>
    /// The difficulty of the next daily dungeon. It becomes the selected difficulty when the server has started that dungeon.
    /// </summary>
    private int nextDifficulty;

    private void ShowClearResultWindow(bool isCleared)
    {
        if (isCleared) ShowResult<UIBattleStageClearResultWindow>(isWon: true);
        else ShowResult<UIBattleStageFailResultWindow>(isWon: false);
    }

    private void ShowGuildRaidResult(int damage, bool isCutShort = false)
    {
        State.SetLastGuildRaidDamage(damage);
        ShowResult<UIGuildRaidClearResultWindow>(isWon: true, window => (window.isPractice, window.isCutShort) = (isPractice, isCutShort));
    }

    /// <summary>Opens a result window and plays the music for a victory or a defeat.</summary>
    private void ShowResult<T>(bool isWon, Action<T>? prepare = null) where T : UIWindowBase
    {
        // Hide the units and the preparation screen, because the result window shows the heroes and a title of its own.
        Board.HideUnits();
        battleUI.uiCanvas.Object.IsActive = false;
        soundPlayer.PlayBGM(uiAudioBGMSource, isWon ? victoryBGMName : loseBGMName, loop: false);
        windowController.OpenWindowType(prepare);
    }

    /// <summary>Called when the rewards have been shown.</summary>
    public void OnEnd_ClearResultDirection()
    {
        if (IsRun) InterruptedRun.Forget();
        const int levelUp = (int)ChangeHavingReasonType.AccountLevelUpReward;
        if (commonDataStore.GetChangeHavingResult().Exists(static result => result is { reason: levelUp, reasonId: 0 }))
            windowController.OpenWindowType<UIAccountLevelUpWindow>();
    }

    public void OnClick_ReplayStageBattleBtn() => Server.StartStageBattle(selectedSceneData.Id, isContinue: false, isRetry: true);

    public void OnClick_NextStageBattleBtn()
    {
        if (Data.GetNextBattleScene(selectedSceneData.Id) is { } next) Server.StartStageBattle(next.Id, isContinue: false, isRetry: true);
    }

    public void OnClick_NextInfiniteTowerFloor() => Server.StartInfiniteTower();

    public void OnClick_NextDailyDungeonDifficulty()
    {
        nextDifficulty = Data.SelectedStageDifficulty + 1;
        if (nextDifficulty <= selectedSceneData.MaxDifficulty) Server.StartDailyDungeon(selectedSceneData.EDailyDungeonType, nextDifficulty);
    }

    public override void OnStartStageBattle(StartStageBattleResponse response)
    {
        DeInitialize();
        base.OnStartStageBattle(response);
    }

    public override void OnStartInfiniteTower(StartInfiniteTowerResponse response)
    {
        DeInitialize();
        base.OnStartInfiniteTower(response);
    }

    public override void OnStartDailyDungeon(StartDailyDungeonResponse response)
    {
        DeInitialize();
        Data.SelectedStageDifficulty = nextDifficulty;
        base.OnStartDailyDungeon(response);
    }
}
