using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>From the start button to the fight.</summary>
public sealed partial class BattleMain
{
    private const float ManaTutorialDelay = 4;
    private const float PetSkillTutorialDelay = 4;
    private const float SpeedUpTutorialDelay = 2;

    public bool OnClick_BattleStart()
    {
        // On the way to the waiting room, where something may be due.
        if (phase.State != BattleMainState.Start) return false;
        var questions = WhatIsForgotten().ToList();
        // Before the next round there is time again: one reminder is enough.
        if (!SceneType.IsPreparedOnce() && questions.Count > 1) questions.RemoveRange(1, questions.Count - 1);
        if (battleData.IsExistNoEquipItem()) WaitingWindow?.ShowFreeEquipment();
        StartAfter(questions);
        return questions.Count == 0;
    }

    /// <summary>First what costs most: a round fought with one hero too few.</summary>
    private IEnumerable<string> WhatIsForgotten()
    {
        var isReady = battleData.IsReadyToBattle();
        if (isReady && battleData.IsPlaceLeftForBench()) yield return "PlaceLeftToBattleStartDesc";
        // Until a round is lost the gold may be saved on purpose.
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

    /// <summary>Every fight begins here, also one that follows another without a time to prepare.</summary>
    private void StartBattle()
    {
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
        // Where nobody could fall any more, nothing else would ever end it.
        Board.EndDecidedFight();
    }

    /// <summary>It counts like a retreat: a duel is lost, and of a raid the damage so far stays. Other battles are only told of.</summary>
    private void PrepareForEndOfProgram()
    {
        if (!SceneType.IsPvPBattle() && SceneType != SceneType.GuildRaidBoss)
        {
            InterruptedRun.KeepLost(selectedSceneData.Id);
            return;
        }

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

    /// <summary>Calls a method later, in scaled game time, and only once however often it was asked for.</summary>
    private void Restart(string method, float delay)
    {
        CancelCalls(method);
        CallLater(method, delay);
    }
}
