namespace Karvex.Global;

/// <summary>A setting that asks nothing of a server or an account: what was chosen at home also holds at the first visit elsewhere.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class OfMachineAttribute : Attribute
{
    public static bool Marks(string key) => typeof(PlayerPrefabsName).GetField(key)?.IsDefined(typeof(OfMachineAttribute), inherit: false) == true;
}
