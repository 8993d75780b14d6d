using System.Runtime.CompilerServices;

namespace Karvex.Content.Tests;

/// <summary>The tool works from the project's root folder.</summary>
internal static class ProjectFolder
{
    [ModuleInitializer]
    internal static void Enter()
    {
        Directory.SetCurrentDirectory(AppContext.BaseDirectory);
        while (!File.Exists("Karvex.slnx")) Directory.SetCurrentDirectory("..");
    }
}
