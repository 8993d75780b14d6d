namespace Karvex.Global;

/// <summary>Marks a setting that belongs to the machine and not to an account, such as the volume.</summary>
/// <remarks>Each server chosen with "--server" has its own settings. The marked ones are copied when the player first connects to it.</remarks>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OfMachineAttribute : Attribute
{
    public static bool Marks(string key) => typeof(PlayerPrefabsName).GetField(key)?.IsDefined(typeof(OfMachineAttribute), inherit: false) == true;
}
