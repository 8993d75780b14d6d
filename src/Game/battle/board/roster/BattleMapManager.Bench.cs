using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    private readonly List<BattlePlayer> waitPlayers = [];

    public void AddWaitPlayer(BattlePlayer unit) => throw new NotImplementedException();

    public void RemoveWaitPlayer(BattlePlayer? unit) => throw new NotImplementedException();

    public void RemoveWaitPlayer(int unitId) => throw new NotImplementedException();

    public BattlePlayer? GetWaitPlayer(int unitId) => throw new NotImplementedException();

    public List<BattlePlayer> GetWaitPlayerTeamType(TeamType teamType) => throw new NotImplementedException();
}
