/*
 * Checks that settings and secrets survive restarts, failed writes and damaged files. Each test
 * has its own temporary folder, and every call of Open creates a new world on it, which acts like
 * a restart of the program because the values must come from disk. KeyValueStore saves after a
 * delay, on Flush or when the program ends, while SecretStore has its value on disk when Set
 * returns. Next to each file there may be ".new" for a write in progress, ".copy" for the backup
 * and ".broken" for a damaged file that was set aside.
 */
namespace Engine.Tests.Storage;

public sealed class KeyValueStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("settings").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void Saved_settings_keep_their_types()
    {
        var store = Open().Service<KeyValueStore>();
        store.Set("volume", 1f);
        store.Set("step", 3);
        store.Set("name", "Ä\n\"x\"");
        store.Flush();

        var again = Open().Service<KeyValueStore>();
        Assert.Equal((1f, 3, "Ä\n\"x\""), (again.GetFloat("volume"), again.GetInt("step"), again.GetText("name")));
        // The value was stored as a float, so asking for an integer gives the fallback. Names also
        // differ by case.
        Assert.Equal(7, again.GetInt("volume", 7));
        Assert.False(again.Has("Volume"));
    }

    [Fact]
    public void Settings_are_saved_shortly_after_a_change_and_when_the_program_ends()
    {
        var world = Open();
        world.Service<KeyValueStore>().Set("a", 1);
        world.Step(0);
        // After one step of 0.1 s nothing is saved yet, so a second store sees the default of 0.
        // The eleven steps that follow bring the total to 1.2 s, by which time the save must have
        // begun.
        Assert.Equal(0, Open().Service<KeyValueStore>().GetInt("a"));
        for (var i = 0; i < 11; i++) world.Step(0);
        // The write finishes in the background, so the test polls for up to ten seconds instead of
        // checking once.
        Assert.True(SpinWait.SpinUntil(() => Open().Service<KeyValueStore>().GetInt("a") == 1, 10_000));

        world.Service<KeyValueStore>().Set("a", 2);
        world.Service<KeyValueStore>().WriteThisFrame();
        world.Step(0);
        // Read the file directly, because another store would repair the backup while the first store is still writing it.
        Assert.True(SpinWait.SpinUntil(() => File.ReadAllText(Path.Combine(folder, "settings.json")).Contains("\"a\": 2"), 10_000));

        world.Service<KeyValueStore>().Set("a", 3);
        world.Service<Application>().RunQuitCallbacks();
        // Read without polling, because the quit callbacks must not return before the value is on
        // disk.
        Assert.Equal(3, Open().Service<KeyValueStore>().GetInt("a"));
    }

    [Fact]
    public void Saving_settings_is_retried_when_the_program_ends_if_an_earlier_attempt_failed()
    {
        var world = Open();
        // A folder that already has the name of the temporary file makes every write fail until it
        // is deleted.
        var blocks = new[] { "settings.json.new", "secrets.json.new" }.Select(name => Directory.CreateDirectory(Path.Combine(folder, name))).ToList();
        using (var log = new LogEntries())
        {
            world.Service<SecretStore>().Set("guest", "abc");
            world.Service<KeyValueStore>().Set("a", 1);
            for (var i = 0; i < 11; i++) world.Step(0);
            // One error is expected from each of the two stores.
            Assert.True(SpinWait.SpinUntil(() => log.Count == 2, 10_000));
        }

        blocks.ForEach(static block => block.Delete());
        world.Service<Application>().RunQuitCallbacks();
        Assert.Equal((1, "abc"), (Open().Service<KeyValueStore>().GetInt("a"), Open().Service<SecretStore>().Get("guest")));
    }

    /// <summary>Saving at the end of the program isn't enough, because the program may be killed long after the disk has recovered.</summary>
    [Fact]
    public void Settings_are_saved_as_soon_as_the_disk_works_again_after_an_error()
    {
        string[] files = ["secrets.json", "settings.json"];
        var world = Open();
        var blocks = files.Select(name => Directory.CreateDirectory(Path.Combine(folder, name + ".new"))).ToList();
        using var log = new LogEntries();
        world.Service<SecretStore>().Set("guest", "abc");
        world.Service<KeyValueStore>().Set("a", 1);
        Assert.True(PlayUntil(() => log.Count == 2, milliseconds: 10_000));
        // Frames go on while the disk is still blocked, so saving is tried again, but the error
        // count must stay at two: repeated failures aren't logged again.
        Assert.False(PlayUntil(IsWritten, milliseconds: 100));
        Assert.Equal(2, log.Count);
        blocks.ForEach(static block => block.Delete());
        Assert.True(PlayUntil(IsWritten, milliseconds: 10_000));
        Assert.Equal((1, "abc"), (Open().Service<KeyValueStore>().GetInt("a"), Open().Service<SecretStore>().Get("guest")));

        // The backups appear only once a write has succeeded, so they show that both stores are
        // done.
        bool IsWritten() => files.All(name => File.Exists(Path.Combine(folder, name + ".copy")));
        // The world is stepped inside the condition, since the delayed saving only moves on with
        // frames.
        bool PlayUntil(Func<bool> isSo, int milliseconds) => SpinWait.SpinUntil(() =>
        {
            world.Step(0);
            return isSo();
        }, milliseconds);
    }

    [Fact]
    public void Settings_are_written_to_disk_only_if_they_have_changed()
    {
        var path = Path.Combine(folder, "settings.json");
        var store = Open().Service<KeyValueStore>();
        Directory.CreateDirectory(path + ".new");
        SetAndFlush();
        Assert.False(File.Exists(path));
        Directory.Delete(path + ".new");
        // The value is the same as before, but it never reached the disk, so it must still count
        // as unsaved.
        SetAndFlush();
        Assert.Equal(1, Open().Service<KeyValueStore>().GetInt("a"));
        var written = File.GetLastWriteTimeUtc(path);
        // Now the value is on disk, and setting it again must leave the time of the last write
        // unchanged.
        SetAndFlush();
        Assert.Equal(written, File.GetLastWriteTimeUtc(path));

        void SetAndFlush()
        {
            store.Set("a", 1);
            store.Flush();
        }
    }

    /// <summary>
    /// The cases are text that breaks off, a missing section, a missing value and, for null, no
    /// file at all.
    /// </summary>
    [Theory]
    [InlineData("""{ "Integers": {""")]
    [InlineData("""{ "Integers": null }""")]
    [InlineData("""{ "Texts": { "a": null } }""")]
    [InlineData(null)]
    public void A_corrupt_or_missing_settings_file_is_restored_from_its_backup(string? damage)
    {
        Open().Service<SecretStore>().Set("guest", "abc");
        // The first round damages the main file, so the value comes from the backup. The second
        // damages the backup, and the value can then only come from the main file, which shows
        // that the first round repaired it.
        foreach (var file in new[] { "secrets.json", "secrets.json.copy" })
        {
            Damage(file, damage);
            Assert.Equal("abc", Open().Service<SecretStore>().Get("guest"));
        }

        // A deleted file leaves nothing to set aside, so there is no ".broken" file to compare in
        // that case.
        if (damage != null) Assert.Equal(damage, File.ReadAllText(Path.Combine(folder, "secrets.json.broken")));
    }

    [Fact]
    public void Corrupt_settings_files_without_a_usable_backup_are_reported_and_preserved()
    {
        Damage("secrets.json", "?");
        Damage("secrets.json.copy", "!");
        // Opening the files must not hide the damage: the next store has to report it as well.
        Assert.Equal(FileCondition.Broken, Open().Service<SecretStore>().Condition);
        var store = Open().Service<SecretStore>();
        Assert.Equal(FileCondition.Broken, store.Condition);
        // The first new value moves both damaged files aside before it writes, after which the
        // store is readable again.
        store.Set("guest", "new");
        Assert.Equal(("?", "!"), (Kept("secrets.json"), Kept("secrets.json.copy")));
        Assert.Equal((FileCondition.Readable, "new"), (store.Condition, Open().Service<SecretStore>().Get("guest")));

        string Kept(string file) => File.ReadAllText(Path.Combine(folder, file + ".broken"));
    }

    [Fact]
    public void Settings_can_be_saved_again_after_a_corrupt_settings_file_is_deleted()
    {
        Damage("secrets.json", "?");
        Damage("secrets.json.copy", "!");
        var store = Open().Service<SecretStore>();
        // The store found a damaged file when it opened, but that file is gone by the time Set
        // wants to move it aside.
        Damage("secrets.json", null);
        store.Set("guest", "new");
        Assert.Equal("new", Open().Service<SecretStore>().Get("guest"));
    }

    [Fact]
    public void A_locked_settings_file_is_never_overwritten()
    {
        // A folder with this name can't be opened, like a file that another program has locked.
        Directory.CreateDirectory(Path.Combine(folder, "secrets.json"));
        var store = Open().Service<SecretStore>();
        Assert.Equal(FileCondition.Locked, store.Condition);
        // While the file is locked its contents are unknown, so the new value must not reach the
        // disk, not even as a backup.
        store.Set("guest", "new");
        Assert.False(File.Exists(Path.Combine(folder, "secrets.json.copy")));

        Directory.Delete(Path.Combine(folder, "secrets.json"));
        Damage("secrets.json", """{ "Texts": { "guest": "abc" } }""");
        // Reading again picks up the file that is now accessible, and its "abc" wins over the
        // "new" that was set in the meantime.
        store.Read();
        Assert.Equal((FileCondition.Readable, "abc"), (store.Condition, store.Get("guest")));
    }

    [Fact]
    public void Secrets_are_stored_in_a_file_that_only_the_user_can_read()
    {
        Open().Service<SecretStore>().Set("guest", "abc");
        Assert.Equal("abc", Open().Service<SecretStore>().Get("guest"));
        // File modes of this kind can't be queried on Windows. Elsewhere the comparison is exact,
        // so any right for the group or for others fails the test.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Path.Combine(folder, "secrets.json")));
    }

    /// <summary>
    /// Replaces a file with the given text, or only removes it if the text is null. Deleting a file
    /// that doesn't exist does nothing, so the helper also works before the first save.
    /// </summary>
    private void Damage(string file, string? text)
    {
        File.Delete(Path.Combine(folder, file));
        if (text != null) File.WriteAllText(Path.Combine(folder, file), text);
    }

    /// <summary>
    /// Worlds opened earlier in a test stay in use, so two stores can work on the same folder at
    /// once.
    /// </summary>
    private World Open() => new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, DataFolder = folder });
}
