using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The steps from the start button to the fight.</summary>
public sealed partial class BattleMain
{
    private const float ManaTutorialDelay = 4;
    private const float PetSkillTutorialDelay = 4;
    private const float SpeedUpTutorialDelay = 2;

    public bool OnClick_BattleStart()
    {
        // Don't start while the player may still receive a reward on the preparation screen.
        if (phase.State != BattleMainState.Start) return false;
        var questions = FindReminders().ToList();
        // If the player can prepare again before the next round, one reminder is enough.
        if (!SceneType.IsPreparedOnce() && questions.Count > 1) questions.RemoveRange(1, questions.Count - 1);
        if (battleData.IsExistNoEquipItem()) WaitingWindow?.ShowFreeEquipment();
        StartAfter(questions);
        return questions.Count == 0;
    }

    /// <summary>Returns the text keys of reminders about things that the player may have forgotten, the most important first.</summary>
    private IEnumerable<string> FindReminders()
    {
        var isReady = battleData.IsReadyToBattle();
        if (isReady && battleData.IsPlaceLeftForBench()) yield return "PlaceLeftToBattleStartDesc";
        // Suggest a larger squad only after a lost round. Before that, the player may be saving the gold on purpose.
        if (isReady && battleData.IsTryingAgain && battleData.CanMakeRoomForBench()) yield return "RoomLeftToBattleStartDesc";
        if (isReady && SceneType.IsPreparedOnce() && battleData.CanGrow) yield return "GoldLeftToBattleStartDesc";
        if (battleData.GetAutoPromotion() != null) yield return "NotReadyToBattleStartDesc";
        if (battleData.IsExistNoEquipItem()) yield return "EquipmentLeftToBattleStartDesc";
    }

    private void StartAfter(List<string> questions)
    {
        if (questions is [var first, .. var others]) Confirm(first, () => StartAfter(others));
        else BattleStartProcess();
    }

    private void BattleStartProcess()
    {
        windowController.OnClick_TutorialFocusTarget();
        if (!battleData.IsReadyToBattle())
        {
            ReportUnreadyBoard();
            return;
        }

        if (!Board.IsReady()) return;
        if (characterCameraTween.IsOpen) characterCameraTween.Close();
        StartProcess();
    }

    private void ReportUnreadyBoard()
    {
        if (!SceneType.IsPvPBattle()) windowController.OpenMessageClientError(ClientErrorCode.ERROR_Message_No_Battle_Character);
        else EndRun(isWon: Board.IsExistBattlePlayers(TeamType.Blue));
    }

    private void StartProcess()
    {
        dropItems.Clear();
        windowController.RefreshWindow();
        ResetTimeScale();
        battleUI.mapGrid.IsActive = false;
        battleUI.mapAllGrid.IsActive = Device.ShowBattleGrid;
        StartBattle();
        CastMapSkills();
        if (SceneType.IsPvPBattle()) CountDownPetSkills();
        ScheduleTutorials();
    }

    /// <summary>Starts a fight. Every fight begins here, including fights that follow another fight without time to prepare.</summary>
    private void StartBattle()
    {
        PlaySound(UISoundEffectType.Button_BattleStart);
        phase.TryGo(BattleMainState.Start);
        StartBattleTimer();
        SaveBattleDataLocal();
        Board.StartBattle();
        WaitingWindow?.StartBattle();
        if (IsRun) InterruptedRun.UseEntry();
        if (IsRun && !SceneType.IsSaveBattleType() && !phase.IsRunOver) PrepareForEndOfProgram();

        RefreshUserSpeedUp();
        InvokeDamageSpeedUp();
        LogRound("round_start");
        // End the fight now if a side has no units, because this is otherwise only checked when a unit dies.
        Board.EndDecidedFight();
    }

    /// <summary>Saves the outcome of the battle in case the program ends during the fight.</summary>
    private void PrepareForEndOfProgram()
    {
        if (!SceneType.IsPvPBattle() && SceneType != SceneType.GuildRaidBoss)
        {
            // Don't save a report for the server. After a restart, the player is only told that the battle was interrupted.
            InterruptedRun.KeepLost(selectedSceneData.Id);
            return;
        }

        // An interrupted duel counts as lost. An interrupted raid keeps the damage dealt so far.
        InterruptedRun.Decide(MakeReport(isWon: false));
        if (SceneType == SceneType.GuildRaidBoss) Restart(nameof(KeepDamage), DamageKeepingPause);
    }

    private void CastMapSkills()
    {
        var own = Loadout.Own;
        CastArtifactMapSkill(own.PresetId, own.Side, TeamType.Blue);
        if (SceneType.IsPvPBattle()) CastArtifactMapSkill(own.PresetId, BattleSpawnType.PvPOpponent, TeamType.Red);
    }

    private void CountDownPetSkills()
    {
        WaitingWindow?.CountdownPetSkill(GameFixedConfig.PVP_AUTO_PET_SKILL_DURATION);
        Restart(nameof(CastAutoPetSkill), GameFixedConfig.PVP_AUTO_PET_SKILL_DURATION);
    }

    private void ScheduleTutorials()
    {
        if (isBattleManaTutorial) Restart(nameof(SetBattleTutorialCharacterMp), ManaTutorialDelay);
        if (isBattlePetSkillTutorial) Restart(nameof(SetBattleTutorialPetSkill), PetSkillTutorialDelay);
        if (!isBattleSpeedUpTutorial) return;
        Hud?.ShowBtns(true);
        Restart(nameof(SetBattleTutorialSpeedUp), SpeedUpTutorialDelay);
    }

    private void LogRound(string name) => AnalyticsManager.Instance.LogRoundInfo(name, selectedSceneData.Id, stageLevel, battleData);

    /// <summary>Calls a method after a delay in game time. Replaces an earlier call of the method that is still pending.</summary>
    private void Restart(string method, float delay)
    {
        CancelCalls(method);
        CallLater(method, delay);
    }
}
