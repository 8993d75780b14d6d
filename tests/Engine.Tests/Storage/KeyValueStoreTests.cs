namespace Engine.Tests.Storage;

public sealed class KeyValueStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void ValuesComeBackWithTheirKind()
    {
        var store = Open().Service<KeyValueStore>();
        store.Set("volume", 1f);
        store.Set("step", 3);
        store.Set("name", "Ä\n\"x\"");
        store.Flush();

        var again = Open().Service<KeyValueStore>();
        Assert.Equal((1f, 3, "Ä\n\"x\""), (again.GetFloat("volume"), again.GetInt("step"), again.GetText("name")));
        Assert.Equal(7, again.GetInt("volume", 7));
        Assert.False(again.Has("Volume"));
    }

    [Fact]
    public void UnflushedChangesAreWrittenSoonAndWhenTheProgramEnds()
    {
        var world = Open();
        world.Service<KeyValueStore>().Set("a", 1);
        world.Step(0);
        Assert.Equal(0, Open().Service<KeyValueStore>().GetInt("a"));
        for (var i = 0; i < 11; i++) world.Step(0);
        Assert.Equal(1, Open().Service<KeyValueStore>().GetInt("a"));

        world.Service<KeyValueStore>().Set("a", 2);
        world.Service<Application>().RunQuitCallbacks();
        Assert.Equal(2, Open().Service<KeyValueStore>().GetInt("a"));
    }

    [Theory]
    [InlineData("""{ "Integers": {""")]
    [InlineData("""{ "Integers": null }""")]
    [InlineData("""{ "Texts": { "a": null } }""")]
    public void AnUnreadableFileCountsAsEmptyAndIsKept(string text)
    {
        File.WriteAllText(Path.Combine(folder, "settings.json"), text);
        Assert.False(Open().Service<KeyValueStore>().Has("a"));
        Assert.True(File.Exists(Path.Combine(folder, "settings.json.broken")));
    }

    [Fact]
    public void SecretsLieInAFileThatOnlyTheUserCanRead()
    {
        Open().Service<SecretStore>().Set("guest", "abc");
        Assert.Equal("abc", Open().Service<SecretStore>().Get("guest"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(folder, "secrets.json")));
    }

    private World Open() => new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, DataFolder = folder });
}
