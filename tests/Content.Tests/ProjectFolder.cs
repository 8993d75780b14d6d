[assembly: AssemblyFixture(typeof(Karvex.Content.Tests.ProjectFolder))]

namespace Karvex.Content.Tests;

/// <summary>The tool works from the project's root folder.</summary>
public sealed class ProjectFolder
{
    public ProjectFolder()
    {
        Directory.SetCurrentDirectory(AppContext.BaseDirectory);
        while (!File.Exists("Karvex.slnx")) Directory.SetCurrentDirectory("..");
    }
}
