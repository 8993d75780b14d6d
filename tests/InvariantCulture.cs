using System.Globalization;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

internal static class InvariantCulture
{
    /// <summary>Editors would run the tests with the language and the decimal comma of whoever sits there.</summary>
    [ModuleInitializer]
    internal static void Use()
    {
        CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        Device.UseInvariantCulture();
    }
}
