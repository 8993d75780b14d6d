using Karvex.Data;

namespace Karvex.Misc;

/// <summary>Rules for weapons that only one hero can use.</summary>
public static class ExclusiveWeapons
{
    public static int OpenGrade(ClientDataStore data) => data.GetGameConfigValueInt("ExclusiveWeaponOpenGrade");

    /// <summary>Whether a hero of this grade can have its weapon enhanced. Runes can already be equipped at lower grades.</summary>
    public static bool AreOpen(ClientDataStore data, int heroGrade) => heroGrade >= OpenGrade(data);
}
