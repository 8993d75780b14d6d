[assembly: AssemblyFixture(typeof(Karvex.Content.Tests.ProjectFolder))]

namespace Karvex.Content.Tests;

/// <summary>Makes the project's root folder the current one, because the content tool works from there.</summary>
public sealed class ProjectFolder
{
    public ProjectFolder()
    {
        Directory.SetCurrentDirectory(AppContext.BaseDirectory);
        while (!File.Exists("Karvex.slnx")) Directory.SetCurrentDirectory("..");
    }
}
