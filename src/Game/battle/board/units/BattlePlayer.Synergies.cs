using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>Which synergies it counts for.</summary>
public sealed partial class BattlePlayer
{
    public void SetSynergy(List<SynergyType> synergies) => throw new NotImplementedException();

    public List<SynergyType> GetSynergies() => throw new NotImplementedException();

    public bool ContainSynergy(SynergyType type) => throw new NotImplementedException();

    public void SetSynergyPriority(SynergyType type, int priority) => throw new NotImplementedException();

    public int GetSynergyPriority(SynergyType type) => throw new NotImplementedException();

    public void ClearSynergyCreateInfo() => throw new NotImplementedException();

    public void AddSynergyCreateInfo(BattleSynergyInfo info) => throw new NotImplementedException();

    public void ChangeSynergyCreateInfo(List<BattleSynergyInfo> infos) => throw new NotImplementedException();
}
