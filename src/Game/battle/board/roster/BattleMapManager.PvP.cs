using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>Long rounds between players become deadlier.</summary>
    public void DamageUpPlayers() => throw new NotImplementedException();

    public int GetPvPTotalWarBattlePhase(TeamType teamType) => throw new NotImplementedException();

    public void IncreasePvPTotalWarBattlePhase(TeamType teamType) => throw new NotImplementedException();
}
