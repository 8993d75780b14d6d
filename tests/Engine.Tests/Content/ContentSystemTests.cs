namespace Engine.Tests.Content;

public sealed class ContentSystemTests : IDisposable
{
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });

    public void Dispose() => Directory.Delete(root, true);

    [Theory]
    [InlineData("Assets/Data/Info.json", "written")]
    [InlineData("Assets/Data/info.json", null)]
    [InlineData("Assets/Data/../Data/Info.json", null)]
    [InlineData("/etc/hostname", null)]
    [InlineData("Assets/Sound/hit.wav", null)]
    [InlineData("Hall.txt", "hall")]
    public void KeysAreExactAndTyped(string key, string? text)
    {
        Write("a/keys.txt", "bare Assets/Scenes/");
        Write("a/Assets/Data/Info.json", "\uFEFFwritten");
        Write("a/Assets/Scenes/Hall.txt", "hall");
        Write("a/Assets/Sound/hit.ogg", "");
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        Assert.Equal(text, content.Load<TextAsset>(key)?.Text);
        Assert.True(content.Index.TryFind("Assets/Sound/hit.wav", out _));
    }

    [Fact]
    public void AFolderLaidOverAnotherWinsAndChangesAreSeenAfterRefresh()
    {
        Write("a/Assets/x.txt", "old");
        Write("a/Assets/y.txt", "kept");
        var content = new ContentSystem(world, new ContentIndex(root + "/a", root + "/b"));
        var old = content.Load<TextAsset>("Assets/x.txt");
        Assert.Same(old, content.Load<TextAsset>("Assets/x.txt"));

        Write("b/Assets/x.txt", "new");
        content.Refresh();
        Assert.Equal("new", content.Load<TextAsset>("Assets/x.txt")?.Text);
        Assert.Equal("kept", content.Load<TextAsset>("Assets/y.txt")?.Text);
    }

    [Fact]
    public void ABorrowedAssetGoesUnlessSomebodyHasLoadedItToStay()
    {
        Write("a/Assets/x.txt", "");
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        var first = content.LoadAsync<TextAsset>("Assets/x.txt");
        var asset = first.Result;
        first.Release();
        Assert.False(first.IsValid);
        var second = content.LoadAsync<TextAsset>("Assets/x.txt");
        Assert.NotSame(asset, second.Result);

        var kept = content.Load<TextAsset>("Assets/x.txt");
        second.Release();
        Assert.Same(kept, content.Load<TextAsset>("Assets/x.txt"));
    }

    [Fact]
    public void TheLongestStartGivesTheLabel()
    {
        Write("a/keys.txt", "label all Assets/\nlabel ui Assets/Images/UI_");
        Write("a/Assets/Images/UI_b.txt", "");
        Write("a/Assets/Images/UI_a.txt", "");
        Write("a/Assets/Images/BG.txt", "");
        var index = new ContentIndex(root + "/a");
        Assert.Equal(["Assets/Images/UI_a.txt", "Assets/Images/UI_b.txt"], index.KeysOf("ui"));
        Assert.Equal(["Assets/Images/BG.txt"], index.KeysOf("all"));
    }

    [Fact]
    public void WhatIsDamagedIsMissing()
    {
        // One table, far behind the end.
        const string Font = "\0\u0001\0\0\0\u0001\0\0\0\0\0\0cmap\0\0\0\0\u007F\0\0\0\0\0\0\u0001";
        foreach (var (name, text) in new[] { ("a.png", "PNG"), ("b.ogg", "OggS"), ("c.wav", "RIFF"), ("d.ttf", Font), ("e.atlas", "size"), ("f.asset", "{") })
            Write("a/Assets/" + name, text);
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        using var log = new LogEntries();
        Assert.Null(content.Load<Texture>("Assets/a.png"));
        Assert.Null(content.Load<AudioClip>("Assets/b.wav"));
        Assert.Null(content.Load<AudioClip>("Assets/c.wav"));
        Assert.Null(content.Load<UI.Font>("Assets/d.asset"));
        Assert.Null(content.Load<Atlas>("Assets/e"));
        Assert.Null(content.Load<SkeletonData>("Assets/f.asset"));
        Assert.Equal(6, log.Count);
    }

    [Fact]
    public void APictureThatBreaksOffIsNotSeen()
    {
        Write("a/Assets/a.png", "");
        File.WriteAllBytes(root + "/a/Assets/a.png", [137, .. "PNG\r\n\u001A\n\0\0\0\rIHDR\0\0\0\u0002\0\0\0\u0001"u8]);
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        using var log = new LogEntries();
        Assert.Equal(new byte[8], content.Load<Texture>("Assets/a.png")?.Pixels);
        Assert.Contains("a.png", Assert.Single(log));
    }

    [Fact]
    public void AResourceOfAnotherKindIsAFailure()
    {
        Write("a/keys.txt", "resource Data/Hit Assets/hit.wav");
        Write("a/Assets/hit.ogg", "");
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        Assert.Throws<InvalidCastException>(() => content.LoadResource<TextAsset>("Data/Hit"));
        Assert.Null(content.LoadResource<TextAsset>("Data/None"));
    }

    [Fact]
    public void ASceneIsMadeFromContentAndBearsItsPlainName()
    {
        Write("a/keys.txt", "bare Assets/Scenes/");
        Write("a/Assets/Scenes/Hall.scene", "<Scene><Object name=\"door\"/></Scene>");
        world.Provide(new ContentSystem(world, new ContentIndex(root + "/a")));
        var load = world.Scenes.Load("Hall.scene");
        var missing = world.Scenes.Load("Cellar.scene");
        world.Step(0);
        Assert.Equal((true, false), (load.Succeeded, missing.Succeeded));
        Assert.Equal("Hall", world.Scenes.Active.Name);
        Assert.NotNull(world.Scenes.FindObject("door"));
    }

    private void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(root, path))!);
        File.WriteAllText(Path.Combine(root, path), text);
    }
}
