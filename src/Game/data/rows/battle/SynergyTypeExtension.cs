namespace Karvex.Data.Client;

public static class SynergyTypeExtension
{
    /// <summary>Only the units of highest priority receive the effect of these synergies.</summary>
    public static bool IsCastSkillPriorityPlayer(this SynergyType synergyType) =>
        synergyType is SynergyType.Brave or SynergyType.Knight;
}
