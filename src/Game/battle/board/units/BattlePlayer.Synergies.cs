using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>Which synergies it counts for.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Behind everybody who has a rank.</summary>
    private const int NoPriority = 9999;

    private readonly Dictionary<SynergyType, int> synergyPriority = [];
    private List<SynergyType> synergies = [];

    public void SetSynergy(List<SynergyType> types) => synergies = types;

    /// <summary>May be the list of its design row: read only.</summary>
    public List<SynergyType> GetSynergies() => synergies;

    public bool ContainSynergy(SynergyType type) => synergies.Contains(type);

    /// <summary>Some synergies reach only the first ones, counted from 0.</summary>
    public void SetSynergyPriority(SynergyType type, int priority) => synergyPriority[type] = priority;

    public int GetSynergyPriority(SynergyType type) => synergyPriority.GetValueOrDefault(type, NoPriority);

    // The active synergies that its stats are built with.

    public void ClearSynergyCreateInfo() => CreateInfo.synergyData.Clear();

    public void AddSynergyCreateInfo(BattleSynergyInfo info) => CreateInfo.synergyData.Add(info);

    public void ChangeSynergyCreateInfo(List<BattleSynergyInfo> infos) => CreateInfo.synergyData = infos;
}
