using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>What the synergies on the board do to a unit.</summary>
public sealed class SynergyApplier
{
    public List<ChangeStatusInfo> GetChangeStatusInfos(BattlePlayer unit, BattleSynergyInfo info) => throw new NotImplementedException();

    public void Apply(BattlePlayer unit, List<BattleSynergyInfo> infos) => throw new NotImplementedException();
}
