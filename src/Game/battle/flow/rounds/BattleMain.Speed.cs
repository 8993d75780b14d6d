using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>How fast the battle runs, and what happens in rounds that last long.</summary>
public sealed partial class BattleMain
{
    private const int RoundsWithoutSpeedUpInTutorial = 2;

    /// <summary>Seconds of game time. Hardly any fight lasts half as long.</summary>
    private const float StalemateTime = 90;

    /// <summary>Seconds of game time. Shots of the fallen hurt nobody, but a guardian may still strike: in a duel it comes so late.</summary>
    private const float TimeForGuardians = GameFixedConfig.PVP_AUTO_PET_SKILL_DURATION + 3;

    /// <summary>The fight lasts long, and runs faster than any player's choice.</summary>
    private bool isHurried;

    public void OnChangeSpeedUp() => RefreshUserSpeedUp();

    private static float SpeedOfPlayer => Device.BattleSpeedUpStep switch
    {
        2 => GameFixedConfig.USER_SPEED_UP_BATTLE_TIME_SCALE,
        3 => GameFixedConfig.USER_SPEED_UP_BATTLE_TIME_SCALE_BY_AD,
        _ => GameFixedConfig.DEFAULT_BATTLE_TIME_SCALE,
    };

    private bool IsUserCanSpeedUp()
    {
        if (!SceneType.IsUserCanSpeedUp()) return false;
        if (SceneType != SceneType.Stage || !selectedSceneData.IsTutorialScene()) return true;
        if (battleData.GetCurrentRound() <= RoundsWithoutSpeedUpInTutorial) return false;
        Hud?.ShowUserSpeedUp(true);
        return true;
    }

    private void RefreshUserSpeedUp()
    {
        if (IsUserCanSpeedUp() && Board.IsStartBattle() && !isHurried) World.Clock.TimeScale = SpeedOfPlayer;
    }

    /// <summary>Back to the speed between rounds.</summary>
    private void ResetTimeScale()
    {
        CancelCalls(nameof(SpeedUpBattleForLong));
        isHurried = false;
        Hud?.ShowSpeedUpUI(false);
        Hud?.leftTimeObj.IsActive = false;
        roundLimitTimer.Stop();
        World.Clock.TimeScale = isBattleSpeedUpTutorial ? SpeedOfPlayer : GameFixedConfig.DEFAULT_BATTLE_TIME_SCALE;
    }

    /// <summary>What hurries a fight that lasts long.</summary>
    private void InvokeDamageSpeedUp()
    {
        Restart(nameof(SpeedUpBattleForLong), GameFixedConfig.SPEED_UP_BATTLE_TIME);
        ScheduleFirstDamageUp();
    }

    private void SpeedUpBattleForLong()
    {
        isHurried = true;
        Hud?.ShowSpeedUpUI(true);
        World.Clock.TimeScale = GameFixedConfig.SPEED_UP_BATTLE_TIME_SCALE;
    }

    /// <summary>Duels are decided soon. Elsewhere two sides that shield and heal faster than they wound would fight for ever; where a round
    /// has a time limit, that ends it.</summary>
    private void ScheduleFirstDamageUp()
    {
        if (SceneType.IsLongTimeDamageUp()) ScheduleDamageUp(GameFixedConfig.DAMAGE_UP_PVP_LIMIT_TIME_FIRST);
        else if (!selectedSceneData.IsApplyRoundLimitTimer()) ScheduleDamageUp(StalemateTime);
    }

    private void ScheduleDamageUp(float delay) => Restart(nameof(DamageUpPvPLongTime), delay);

    private void DamageUpPvPLongTime()
    {
        Board.DamageUpPlayers();
        ScheduleDamageUp(GameFixedConfig.DAMAGE_UP_PVP_LIMIT_TIME_REPEAT);
    }

    private void OnStandstill() => Restart(nameof(EndStandstill), TimeForGuardians);

    /// <summary>As if both sides had fallen.</summary>
    private void EndStandstill()
    {
        if (Board.IsStartBattle() && !Board.HasFighter) Board.RemoveAllPlayers(TeamType.Blue);
    }

    private void InitRoundLimit()
    {
        roundLimitTimer.Period = selectedSceneData.RoundLimitTimeSeconds > 0 ? selectedSceneData.RoundLimitTimeSeconds
            : SceneType == SceneType.GuildRaidBoss ? GameFixedConfig.GUILD_RAID_GAME_OVER_TIME
            : GameFixedConfig.BATTLE_GAME_OVER_TIME;
        if (!selectedSceneData.IsApplyRoundLimitTimer()) return;
        roundLimitTimer.onTimeOver += () => OnFailStage(false);
        roundLimitTimer.onUpdateTime += (_, remaining) => Hud?.SetGameOverRemainTime(remaining);
    }

    private void StartBattleTimer()
    {
        if (!selectedSceneData.IsApplyRoundLimitTimer()) return;
        roundLimitTimer.Start();
        Hud?.leftTimeObj.IsActive = true;
    }
}
