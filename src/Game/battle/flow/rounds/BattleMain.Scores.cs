using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Counts the score for defeated enemies and the damage to raid bosses.</summary>
public sealed partial class BattleMain
{
    private const int ScorePerRound = 1000;

    /// <summary>Seconds of game time between two saves of the damage. A boss is hit too often to save after every hit.</summary>
    private const float DamageKeepingPause = 1;

    /// <summary>The items that enemies have dropped in the current round.</summary>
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

    /// <summary>Adds to the raid damage that is shown and reported.</summary>
    private void ChangeGuildRaidDamage(int value)
    {
        // Later hits don't count, because the report has already been written.
        if (phase.IsRunOver) return;
        guildRaidDamage += value;
        Hud?.SetScore(guildRaidDamage);
    }
}
