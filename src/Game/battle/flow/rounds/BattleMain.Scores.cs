using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>What fallen and wounded enemies are worth.</summary>
public sealed partial class BattleMain
{
    private const int ScorePerRound = 1000;

    /// <summary>Seconds of game time: a boss is hit too often to write down each blow.</summary>
    private const float DamageKeepingPause = 1;

    /// <summary>Left behind in the present round.</summary>
    private readonly List<ClientBattleItem> dropItems = [];

    private int score;
    private int guildRaidDamage;

    private void OnPlayerDied(CharacterDieInfo death)
    {
        dropItems.AddRange(death.dropItems);
        if (SceneType == SceneType.BattleGround && death.player.TeamType == TeamType.Red) ChangeScore(battleData.GetCurrentRound() * ScorePerRound);
    }

    private void ChangeScore(int value)
    {
        score += value;
        Hud?.SetScore(score);
    }

    private void OnGuildRaidBossChangeHp(int changeValue, float hpRate) => ChangeGuildRaidDamage(Math.Abs(changeValue));

    private void KeepDamage()
    {
        if (phase.IsRunOver) return;
        InterruptedRun.Keep(MakeReport(isWon: false));
        Restart(nameof(KeepDamage), DamageKeepingPause);
    }

    /// <summary>Blows that land after the end are in no report.</summary>
    private void ChangeGuildRaidDamage(int value)
    {
        if (phase.IsRunOver) return;
        guildRaidDamage += value;
        Hud?.SetScore(guildRaidDamage);
    }
}
