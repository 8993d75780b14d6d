using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    private readonly List<BattlePlayer> battlePlayers = [];

    public void AddPlayer(BattlePlayer unit) => throw new NotImplementedException();

    /// <summary>Joins the running round at once.</summary>
    public void AddSummonPlayer(BattlePlayer unit) => throw new NotImplementedException();

    public void RemovePlayer(BattlePlayer? unit) => throw new NotImplementedException();

    /// <summary>From the ground and from the bench.</summary>
    public void RemovePlayer(int unitId) => throw new NotImplementedException();

    public BattlePlayer? GetBattlePlayer(int unitId) => throw new NotImplementedException();

    /// <summary>On the ground, else on the bench.</summary>
    public BattlePlayer? GetPlayer(int unitId) => throw new NotImplementedException();

    public List<BattlePlayer> GetPlayers(List<int> characterIds) => throw new NotImplementedException();

    public List<BattlePlayer> GetAlivePlayers() => throw new NotImplementedException();

    public List<BattlePlayer> GetAlivePlayersSameTeam(TeamType teamType) => throw new NotImplementedException();

    public List<BattlePlayer> GetAlivePlayersOpponentTeam(TeamType teamType) => throw new NotImplementedException();

    public bool IsExistBattlePlayers(TeamType teamType) => throw new NotImplementedException();

    public bool IsReadyToBattle() => throw new NotImplementedException();
}
