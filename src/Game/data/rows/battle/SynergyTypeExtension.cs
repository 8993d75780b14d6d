namespace Karvex.Data.Client;

public static class SynergyTypeExtension
{
    /// <summary>Whether only the units with the highest priority get the synergy's stats and skills.</summary>
    public static bool IsCastSkillPriorityPlayer(this SynergyType synergyType) =>
        synergyType is SynergyType.Brave or SynergyType.Knight;
}
