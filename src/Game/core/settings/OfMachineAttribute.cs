namespace Karvex.Global;

/// <summary>Marks a setting that applies to the whole machine. It is copied when the player first connects to another server.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OfMachineAttribute : Attribute
{
    public static bool Marks(string key) => typeof(PlayerPrefabsName).GetField(key)?.IsDefined(typeof(OfMachineAttribute), inherit: false) == true;
}
