using System.Globalization;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

internal static class InvariantCulture
{
    /// <summary>Uses the invariant culture, because editors would run the tests with the user's language and decimal separator.</summary>
    [ModuleInitializer]
    internal static void Use()
    {
        CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        Device.UseInvariantCulture();
    }
}
