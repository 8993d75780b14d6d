using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>The synergies that the unit counts towards.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The priority of units without a rank, which come last.</summary>
    private const int NoPriority = 9999;

    private readonly Dictionary<SynergyType, int> synergyPriority = [];
    private List<SynergyType> synergies = [];

    public void SetSynergy(List<SynergyType> types) => synergies = types;

    /// <summary>Returns the unit's synergies. Don't change the list, because it may belong to the table row.</summary>
    public List<SynergyType> GetSynergies() => synergies;

    public bool ContainSynergy(SynergyType type) => synergies.Contains(type);

    /// <summary>Sets the unit's rank for this synergy; 0 for the strongest unit. Some synergies only affect the strongest units.</summary>
    public void SetSynergyPriority(SynergyType type, int priority) => synergyPriority[type] = priority;

    public int GetSynergyPriority(SynergyType type) => synergyPriority.GetValueOrDefault(type, NoPriority);

    // The methods below change the active synergies. The unit's stats change when they are next rebuilt.

    public void ClearSynergyCreateInfo() => CreateInfo.synergyData.Clear();

    public void AddSynergyCreateInfo(BattleSynergyInfo info) => CreateInfo.synergyData.Add(info);

    public void ChangeSynergyCreateInfo(List<BattleSynergyInfo> infos) => CreateInfo.synergyData = infos;
}
