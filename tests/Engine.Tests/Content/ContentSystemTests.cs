/*
 * Checks how content is found, loaded, cached and released, using real files in a temporary
 * folder. A test writes its files below root/a, builds a ContentIndex over that folder and a
 * ContentSystem over the index, then loads by key. A keys.txt in the folder changes how files are
 * addressed, through lines that start with bare, label or resource. Files are written before the
 * index is built, or the content is refreshed afterwards, because the index is what links keys to
 * files.
 */
namespace Engine.Tests.Content;

public sealed class ContentSystemTests : IDisposable
{
    /// <summary>
    /// xUnit creates an instance of this class per test case and disposes it afterwards, so no case
    /// sees the files of another.
    /// </summary>
    private readonly string root = Directory.CreateTempSubdirectory("content").FullName;
    private readonly World world = new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true });

    public void Dispose() => Directory.Delete(root, true);

    /// <summary>
    /// The "bare" line lets Hall.txt be loaded without its folder. Info.json must match in case and
    /// spelling: a path through ".." is refused although it leads to the same file on disk. The
    /// byte order mark at the start of the file isn't part of the loaded text.
    /// </summary>
    [Theory]
    [InlineData("Assets/Data/Info.json", "written")]
    [InlineData("Assets/Data/info.json", null)]
    [InlineData("Assets/Data/../Data/Info.json", null)]
    [InlineData("/etc/hostname", null)]
    [InlineData("Assets/Sound/hit.wav", null)]
    [InlineData("Hall.txt", "hall")]
    public void Content_is_found_only_by_its_exact_key_and_type(string key, string? text)
    {
        Write("a/keys.txt", "bare Assets/Scenes/");
        Write("a/Assets/Data/Info.json", "\uFEFFwritten");
        Write("a/Assets/Scenes/Hall.txt", "hall");
        Write("a/Assets/Sound/hit.ogg", "");
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        Assert.Equal(text, content.Load<TextAsset>(key)?.Text);
        // The sound is found under its .wav key although the file is an .ogg, so the null for
        // hit.wav above comes from the requested type and not from a missing file.
        Assert.True(content.Index.TryFind("Assets/Sound/hit.wav", out _));
    }

    /// <summary>
    /// Folder b doesn't exist yet when the index is built, which the index has to accept. Until the
    /// refresh, repeated loads return the same object.
    /// </summary>
    [Fact]
    public void A_later_content_folder_overrides_an_earlier_one_after_a_refresh()
    {
        Write("a/Assets/x.txt", "old");
        Write("a/Assets/y.txt", "kept");
        var content = new ContentSystem(world, new ContentIndex(root + "/a", root + "/b"));
        var old = content.Load<TextAsset>("Assets/x.txt");
        Assert.Same(old, content.Load<TextAsset>("Assets/x.txt"));

        Write("b/Assets/x.txt", "new");
        content.Refresh();
        Assert.Equal("new", content.Load<TextAsset>("Assets/x.txt")?.Text);
        // A key that only the earlier folder has must survive the refresh.
        Assert.Equal("kept", content.Load<TextAsset>("Assets/y.txt")?.Text);
    }

    /// <summary>
    /// Release gives up one handle. With no other use left the asset is dropped, so the next load
    /// makes a new object. Load has no handle to release, so it keeps the asset for good, even when
    /// a handle to the same key is released later.
    /// </summary>
    [Fact]
    public void A_released_asset_is_unloaded_unless_it_was_also_loaded_permanently()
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

    /// <summary>
    /// Both prefixes match the UI_ files, but only the longer one counts, so these keys are absent
    /// from "all". The files are written in the order b, a to show that KeysOf sorts its result.
    /// </summary>
    [Fact]
    public void A_content_key_gets_its_label_from_the_longest_matching_prefix()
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
    public void Corrupt_assets_count_as_missing_and_are_logged()
    {
        // A font with a single table, whose offset lies far beyond the end of the file.
        const string Font = "\0\u0001\0\0\0\u0001\0\0\0\0\0\0cmap\0\0\0\0\u007F\0\0\0\0\0\0\u0001";
        // These texts are plain ASCII, so writing them as UTF-8 yields exactly one byte per
        // character, which the offsets in the font depend on.
        foreach (var (name, text) in new[] { ("a.png", "PNG"), ("b.ogg", "OggS"), ("c.wav", "RIFF"), ("d.ttf", Font), ("e.atlas", "size"), ("f.asset", "{") })
            Write("a/Assets/" + name, text);
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        using var log = new LogEntries();
        Assert.Null(content.Load<Texture>("Assets/a.png"));
        // Keys can differ from file names: b.wav finds b.ogg, d.asset finds d.ttf, and e finds
        // e.atlas. A wrong key would also give null, but the log count below shows that the files
        // were really found and rejected.
        Assert.Null(content.Load<AudioClip>("Assets/b.wav"));
        Assert.Null(content.Load<AudioClip>("Assets/c.wav"));
        Assert.Null(content.Load<UI.Font>("Assets/d.asset"));
        Assert.Null(content.Load<Atlas>("Assets/e"));
        Assert.Null(content.Load<SkeletonData>("Assets/f.asset"));
        Assert.Equal(6, log.Count);
    }

    /// <summary>The font library doesn't check offsets, so a corrupt offset would make it read outside the file's memory.</summary>
    [Fact]
    public void A_font_file_with_one_corrupt_byte_is_not_loaded()
    {
        const string Thai = "Assets/Resources_moved/Object/Fonts/NotoSansThai-SemiBold SDF.asset";
        Assert.True(SharedContent.Library.Index.TryFind(Thai, out var whole));
        // Both fonts come from this one array. The intact copy must be written before the byte is
        // changed, because it is the control that shows the font is otherwise loadable.
        var bytes = whole.ReadBytes();
        WriteBytes("whole.ttf", bytes);
        // Adding one changes the byte whatever its value, since 255 wraps around to 0.
        bytes[bytes.Length / 2]++;
        WriteBytes("damaged.ttf", bytes);
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        using var log = new LogEntries();
        Assert.NotNull(content.Load<UI.Font>("Assets/whole.asset"));
        Assert.Null(content.Load<UI.Font>("Assets/damaged.asset"));
        Assert.Single(log);
    }

    [Fact]
    public void A_corrupt_asset_is_logged_once_and_can_be_loaded_after_it_has_been_repaired()
    {
        Write("a/Assets/a.atlas", "size");
        // The old date guarantees that the repaired file gets a different write time, even if both
        // writes happen within the resolution of the file system's clock.
        File.SetLastWriteTimeUtc(root + "/a/Assets/a.atlas", DateTime.UnixEpoch);
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        using var log = new LogEntries();
        for (var use = 0; use < 3; use++) Assert.Null(content.Load<Atlas>("Assets/a"));
        Assert.Single(log);
        // There is no Refresh here: the next load has to notice the changed file by itself.
        Write("a/Assets/a.atlas", "unit 50");
        Assert.NotNull(content.Load<Atlas>("Assets/a"));
    }

    /// <summary>The cases: the picture is truncated, has no data, or was replaced by another one after its header was read.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("\u0008\u0006\0\0\0\0\0\0\0\0\0\0\0IDAT\0\0\0\0")]
    [InlineData("", OnePixel)]
    public void A_corrupt_picture_is_drawn_as_transparent_and_logged_only_once(string end, string? replacement = null)
    {
        // The header gives a width of 2 and a height of 1. That is enough for Load to succeed, as
        // the pixels are only decoded when they are asked for.
        WriteBytes("a.png", PictureOf("\0\0\0\u0002", end));
        var picture = new ContentSystem(world, new ContentIndex(root + "/a")).Load<Texture>("Assets/a.png")!;
        // This must come after Load, so that the header in memory and the file on disk disagree.
        if (replacement != null) WriteBytes("a.png", Convert.FromBase64String(replacement));
        using var log = new LogEntries();
        for (var use = 0; use < 3; use++)
        {
            // 2 x 1 pixels of 4 bytes make 8 zero bytes. The size follows the header that was read
            // first, also when another picture has taken its place.
            Assert.Equal(new byte[8], picture.Pixels);
            // Forgetting the pixels forces another decoding attempt in the next round, which must
            // not log again.
            picture.ForgetPixels();
        }

        Assert.Contains("a.png", Assert.Single(log));
    }

    [Fact]
    public void A_picture_larger_than_any_device_supports_counts_as_corrupt()
    {
        // PNG stores the width with its highest byte first, so these bytes mean 0x01000002, or
        // 16,777,218 pixels. Unlike a truncated picture, this one is already rejected by Load.
        WriteBytes("a.png", PictureOf("\u0001\0\0\u0002"));
        using var log = new LogEntries();
        Assert.Null(new ContentSystem(world, new ContentIndex(root + "/a")).Load<Texture>("Assets/a.png"));
        Assert.Single(log);
    }

    /// <summary>
    /// The "resource" line gives Assets/hit.wav the second name Data/Hit. LoadResource throws for a
    /// wrong type, where Load returns null, but an unknown name still gives null.
    /// </summary>
    [Fact]
    public void Loading_a_resource_as_the_wrong_type_throws()
    {
        Write("a/keys.txt", "resource Data/Hit Assets/hit.wav");
        Write("a/Assets/hit.ogg", "");
        var content = new ContentSystem(world, new ContentIndex(root + "/a"));
        Assert.Throws<InvalidCastException>(() => content.LoadResource<TextAsset>("Data/Hit"));
        Assert.Null(content.LoadResource<TextAsset>("Data/None"));
    }

    [Fact]
    public void A_scene_is_loaded_from_a_file_and_named_after_it()
    {
        Write("a/keys.txt", "bare Assets/Scenes/");
        Write("a/Assets/Scenes/Hall.scene", "<Scene><Object name=\"door\"/></Scene>");
        // The scenes of the world take their files from the content system provided here, so this
        // has to happen before the first load.
        world.Provide(new ContentSystem(world, new ContentIndex(root + "/a")));
        var load = world.Scenes.Load("Hall.scene");
        var missing = world.Scenes.Load("Cellar.scene");
        // Scene loads are carried out during a step. The failed second load must not replace the
        // scene of the first one.
        world.Step(0);
        Assert.Equal((true, false), (load.Succeeded, missing.Succeeded));
        Assert.Equal("Hall", world.Scenes.Active.Name);
        Assert.NotNull(world.Scenes.FindObject("door"));
    }

    private const string OnePixel = "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==";

    /// <summary>Returns a PNG file of a picture that is one pixel high.</summary>
    private static byte[] PictureOf(string width, string end = "") =>
        [137, .. System.Text.Encoding.Latin1.GetBytes($"PNG\r\n\u001A\n\0\0\0\rIHDR{width}\0\0\0\u0001{end}")];

    /// <summary>
    /// The name is relative to a/Assets/. Write runs first because it creates the folder; its empty
    /// file is then overwritten.
    /// </summary>
    private void WriteBytes(string name, byte[] bytes)
    {
        Write("a/Assets/" + name, "");
        File.WriteAllBytes($"{root}/a/Assets/{name}", bytes);
    }

    /// <summary>
    /// Creates missing folders and replaces an existing file. The text is stored as UTF-8 without a
    /// byte order mark, so a test that needs one puts it into the text.
    /// </summary>
    private void Write(string path, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(root, path))!);
        File.WriteAllText(Path.Combine(root, path), text);
    }
}
