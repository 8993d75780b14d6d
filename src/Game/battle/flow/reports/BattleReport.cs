using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>
/// The report that tells the server how a run ended. Saved until the player has seen the result, so that no victory is lost.
/// </summary>
public sealed class BattleReport
{
    public ulong accountId;
    public BattleChoices choices = null!;
    public int sceneId;
    public bool isWon;

    /// <summary>Whether this is a provisional report, written during the fight in case the program ends before the fight does.</summary>
    public bool isCutShort;
    public int clearedRound;
    public int currentRound;
    public int killMonsterCount;
    public List<int> achievedMissions = [];
    public int score;
    public int guildRaidDamage;
    public ServerStageBattle stageBattle = new();
    public int towerFloor;

    private static ServerDataStore State => ServerDataStore.Instance;

    /// <summary>Creates a report for the signed-in player. Includes the choices made in the lobby, such as the difficulty.</summary>
    public static BattleReport Begin() => new()
    {
        accountId = State.account.id,
        choices = BattleChoices.GetCurrent(),
        stageBattle = State.StageBattle,
        towerFloor = State.InfiniteTowerBattleFloor,
    };

    /// <summary>
    /// Restores the choices that the player made in the lobby, because the result windows need them after a restart of the program.
    /// </summary>
    public void Restore()
    {
        choices.Restore();
        State.SetStageBattle(stageBattle);
        State.SetInfiniteTowerBattleFloor(towerFloor);
    }
}
