using Karvex.Data;

namespace Karvex.Misc;

/// <summary>Rules for weapons that only one hero can use.</summary>
public static class ExclusiveWeapons
{
    public static int OpenGrade(ClientDataStore data) => data.GetGameConfigValueInt("ExclusiveWeaponOpenGrade");

    /// <summary>Whether the weapon can be enhanced. Runes can be equipped even before that.</summary>
    public static bool AreOpen(ClientDataStore data, int heroGrade) => heroGrade >= OpenGrade(data);
}
