using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    public List<BattlePlayer> GetBattleSynergyPlayers(TeamType teamType, SynergyType synergyType) => throw new NotImplementedException();

    public List<BattlePlayer> GetBattleSynergyPlayers(List<SynergyType> synergyTypes) => throw new NotImplementedException();

    public void CastSkillSynergyType(TeamType teamType, SynergyType synergyType, int skillId) => throw new NotImplementedException();

    public void RemovePlayerProjectiles(SynergyType synergyType) => throw new NotImplementedException();

    /// <summary>Also those of the bench.</summary>
    public void RemovePlayerProjectilesSynergyType(TeamType teamType, SynergyType synergyType) => throw new NotImplementedException();

    public void RemovePlayerAuraProjectilesSynergyType(TeamType teamType, SynergyType synergyType) => throw new NotImplementedException();

    public void RemoveAllAttachedWaitPlayerProjectiles() => throw new NotImplementedException();
}
