using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Controls the speed of the battle, and makes sure that every round ends.</summary>
public sealed partial class BattleMain
{
    private const int RoundsWithoutSpeedUpInTutorial = 2;

    /// <summary>Seconds of game time until damage increases to end a stalemate. Almost all fights are over in half this time.</summary>
    private const float StalemateTime = 90;

    /// <summary>
    /// The time after which a fight ends if only scarecrows are left, in seconds of game time. Until then, pets can still decide the fight.
    /// </summary>
    private const float TimeForPets = GameFixedConfig.PVP_AUTO_PET_SKILL_DURATION + 3;

    /// <summary>Whether the fight has been sped up because it takes too long. The speed that the player has chosen then has no effect.</summary>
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

    /// <summary>Resets the game speed to the speed between fights, and stops the round's time limit.</summary>
    private void ResetTimeScale()
    {
        CancelCalls(nameof(SpeedUpBattleForLong));
        isHurried = false;
        Hud?.ShowSpeedUpUI(false);
        Hud?.leftTimeObj.IsActive = false;
        roundLimitTimer.Stop();
        World.Clock.TimeScale = isBattleSpeedUpTutorial ? SpeedOfPlayer : GameFixedConfig.DEFAULT_BATTLE_TIME_SCALE;
    }

    /// <summary>Schedules the measures that shorten a long fight: a higher speed and more damage.</summary>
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

    /// <summary>Schedules the first damage increase.</summary>
    private void ScheduleFirstDamageUp()
    {
        if (SceneType.IsLongTimeDamageUp()) ScheduleDamageUp(GameFixedConfig.DAMAGE_UP_PVP_LIMIT_TIME_FIRST);
        // Without a time limit, a fight would never end if both sides heal faster than they deal damage.
        else if (!selectedSceneData.IsApplyRoundLimitTimer()) ScheduleDamageUp(StalemateTime);
    }

    private void ScheduleDamageUp(float delay) => Restart(nameof(DamageUpPvPLongTime), delay);

    private void DamageUpPvPLongTime()
    {
        Board.DamageUpPlayers();
        ScheduleDamageUp(GameFixedConfig.DAMAGE_UP_PVP_LIMIT_TIME_REPEAT);
    }

    private void OnStandstill() => Restart(nameof(EndStandstill), TimeForPets);

    /// <summary>Ends a fight in which only scarecrows are left. The player's side loses such a fight.</summary>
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
