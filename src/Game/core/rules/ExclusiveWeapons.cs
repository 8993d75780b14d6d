using Karvex.Data;

namespace Karvex.Misc;

/// <summary>The weapons that only one hero can carry.</summary>
public static class ExclusiveWeapons
{
    public static int OpenGrade(ClientDataStore data) => data.GetGameConfigValueInt("ExclusiveWeaponOpenGrade");

    /// <summary>To enhancement; runes can be worn before.</summary>
    public static bool AreOpen(ClientDataStore data, int heroGrade) => heroGrade >= OpenGrade(data);
}
