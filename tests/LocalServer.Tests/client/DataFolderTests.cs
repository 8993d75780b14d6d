namespace Karvex.LocalServer.Tests;

/// <summary>What outlives the program lies in a folder of the test's own.</summary>
public abstract class DataFolderTests : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("karvex-test").FullName;

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        Directory.Delete(folder, recursive: true);
    }
}
