using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The machine the program runs on.</summary>
public sealed class Device(World world)
{
    private const string IdKey = "DeviceId";

    /// <summary>The language the person has chosen for the system.</summary>
    public static CultureInfo Culture { get; private set; } = CultureInfo.CurrentUICulture;

    /// <summary>Made at random once per installation; says nothing about the hardware.</summary>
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

    /// <summary>Such as "Ubuntu 24.04.1 LTS".</summary>
    public string System => RuntimeInformation.OSDescription;

    public string Platform =>
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "Mac" : "Linux";

    public string Model => $"{Platform} {RuntimeInformation.OSArchitecture}";

    /// <summary>To be the first line of the program: from then on numbers and dates look and read alike on every machine.</summary>
    public static void UseInvariantCulture()
    {
        Culture = CultureInfo.CurrentUICulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
    }
}
