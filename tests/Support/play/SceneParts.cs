using System.Runtime.CompilerServices;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.Tests.Play;

/// <summary>Gives access to private fields of scene controllers.</summary>
internal static class SceneParts
{
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "windowController")]
    public static extern ref UIWindowController WindowsOf(GameMain main);
}
