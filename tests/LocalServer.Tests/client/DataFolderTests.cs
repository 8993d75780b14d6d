namespace Karvex.LocalServer.Tests;

/// <summary>Base class of tests that save files. Each test has a folder of its own.</summary>
public abstract class DataFolderTests : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("karvex-test").FullName;

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        Directory.Delete(folder, recursive: true);
    }
}
