using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The machine on which the program runs.</summary>
public sealed class Device(World world)
{
    private const string IdKey = "DeviceId";

    /// <summary>The language that the user has chosen for the operating system.</summary>
    public static CultureInfo Culture { get; private set; } = CultureInfo.CurrentUICulture;

    /// <summary>A random id that is created on first use and saved with the settings. Doesn't depend on the hardware.</summary>
    public string Id
    {
        get
        {
            var store = world.Service<KeyValueStore>();
            if (store.GetText(IdKey) is { Length: > 0 } known) return known;
            store.Set(IdKey, Guid.NewGuid().ToString("N"));
            store.Flush();
            return store.GetText(IdKey);
        }
    }

    /// <summary>The name and version of the operating system, such as "Ubuntu 24.04.1 LTS".</summary>
    public string System => RuntimeInformation.OSDescription;

    public string Platform =>
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "Mac" : "Linux";

    public string Model => $"{Platform} {RuntimeInformation.OSArchitecture}";

    /// <summary>Makes the program use the same format for numbers and dates on every machine. Must be the program's first call.</summary>
    public static void UseInvariantCulture()
    {
        Culture = CultureInfo.CurrentUICulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
    }
}
