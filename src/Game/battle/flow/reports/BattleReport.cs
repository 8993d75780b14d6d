using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>
/// What the server is to hear about a run, with what was chosen for it in the lobby. It lies in the settings of this machine from the last
/// blow until the answer, so that neither a lost connection nor the end of the program costs a victory.
/// </summary>
public sealed class BattleReport
{
    public ulong accountId;
    public BattleChoices choices = null!;
    public int sceneId;
    public bool isWon;

    /// <summary>Written before the last blow: the program has ended amid the battle.</summary>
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

    /// <summary>Of the signed-in player's battle, with what is chosen now.</summary>
    public static BattleReport Begin() => new()
    {
        accountId = State.account.id,
        choices = BattleChoices.TakeDown(),
        stageBattle = State.StageBattle,
        towerFloor = State.InfiniteTowerBattleFloor,
    };

    /// <summary>For the screens of the result, after a new start of the program.</summary>
    public void ChooseAgain()
    {
        choices.ChooseAgain();
        State.SetStageBattle(stageBattle);
        State.SetInfiniteTowerBattleFloor(towerFloor);
    }
}
