using System.Diagnostics;
using Engine.Tests;
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Tests;

public sealed partial class DamagedAccountsTests : DataFolderTests
{
    private const int Page = 4096;

    private string Accounts => Path.Combine(folder, "players.db");

    [Theory]
    [InlineData("missing")]
    [InlineData("empty")]
    [InlineData("first page")]
    [InlineData("all other pages")]
    public void The_copy_takes_the_place_of_damaged_accounts(string damage)
    {
        Save("kept");
        Damage(damage);
        using (var vault = new Vault(folder))
        {
            Assert.True(vault.IsRestored);
            Assert.Equal(TextOf("kept"), vault.Read(1, "Text"));
        }

        using var again = new Vault(folder);
        Assert.False(again.IsRestored);
    }

    /// <summary>SQLite would undo in the file what the journal of that name has begun: all.</summary>
    [Fact]
    public void A_copy_that_was_cut_off_does_not_empty_the_one_that_takes_the_place()
    {
        Save("kept");
        File.Delete(Accounts);
        var other = Path.Combine(folder, "other.db");
        using (var cutOff = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={other};Pooling=False"))
        {
            cutOff.Open();
            VaultFile.Run(cutOff, "PRAGMA cache_size = 1; BEGIN; CREATE TABLE state (text); INSERT INTO state SELECT zeroblob(1000000)");
            File.Copy(other + "-journal", Accounts + ".new-journal");
        }

        using var vault = new Vault(folder);
        Assert.Equal(TextOf("kept"), vault.Read(1, "Text"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_a_good_copy_damaged_accounts_are_told_of_and_stay_as_they_are(bool hasCopy)
    {
        Save("kept");
        if (hasCopy) File.WriteAllText(Accounts + ".copy", "No database at all, but long enough to be taken for one by its size.");
        else File.Delete(Accounts + ".copy");
        Damage("all other pages");
        var before = File.ReadAllBytes(Accounts);
        var fault = Assert.Throws<IOException>(() => new Vault(folder));
        Assert.Contains("are damaged, and there is no good copy of them", fault.Message);
        Assert.Equal(before, File.ReadAllBytes(Accounts));
    }

    [Fact]
    public async Task A_damaged_file_leaves_the_good_copy_alone()
    {
        Save("kept");
        var copy = File.ReadAllBytes(Accounts + ".copy");
        using (var vault = new Vault(folder)) await vault.Save([new Row(1, "Text", [1, 2, 3])]);
        Assert.Equal(copy, File.ReadAllBytes(Accounts + ".copy"));
    }

    /// <summary>There is more than SQLite keeps in memory, or it would not see the damage.</summary>
    [Fact]
    public async Task Damage_that_is_found_while_playing_is_told_at_once_and_nothing_more_is_taken()
    {
        using (var vault = new Vault(folder)) await vault.Save([.. Enumerable.Range(1, 200).Select(owner => new Row(owner, "Text", TextOf("kept")))]);
        var told = new TaskCompletionSource<string>();
        using var log = new LogEntries();
        using (var vault = new Vault(folder, copyPause: TimeSpan.Zero) { TellTrouble = key => told.TrySetResult(key) })
        {
            Damage("all other pages");
            await vault.Save([new Row(1, "Text", TextOf("lost"))]);
            Assert.Equal("AccountsDamaged", await told.Task.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken));
            await Assert.ThrowsAsync<Microsoft.Data.Sqlite.SqliteException>(() => vault.Save([new Row(1, "Text", TextOf("never"))]));
            Assert.All(log, static line => Assert.Contains("At the next start a copy", line));
        }

        using var next = new Vault(folder);
        Assert.True(next.IsRestored);
        Assert.Equal(TextOf("kept"), next.Read(1, "Text"));
    }

    /// <summary>SQLite speaks of damage in both cases.</summary>
    [Fact]
    public void A_disk_that_is_back_is_not_taken_for_damage()
    {
        Save("kept");
        using var connection = VaultFile.Open(folder, out _);
        var copy = new VaultCopy(connection, Accounts, TimeSpan.Zero);
        Assert.IsType<IOException>(copy.TryDisk());
        Damage("all other pages");
        Assert.Null(copy.TryDisk());
    }

    [Fact]
    public void A_disk_has_time_to_come_back()
    {
        var looks = 0;
        Assert.Null(VaultFile.LookPatiently(() => _ = ++looks < 3 ? throw new IOException() : looks));
    }

    [Fact]
    public async Task Whoever_plays_while_the_accounts_cannot_be_read_is_still_known()
    {
        var longName = new string('n', 40_000);
        using (var earlier = new Vault(folder))
            await earlier.Save([.. Enumerable.Range(1, 100).Select(id => new Row(id, nameof(Identity), Json.Write(new Identity { nickName = longName + id })))]);
        using var vault = new Vault(folder);
        var players = new PlayerRegister(vault);
        await vault.Save([]);
        Damage("all other pages");
        Assert.Throws<Microsoft.Data.Sqlite.SqliteException>(players.ReadAll);
        Assert.NotNull(players.FindByName(longName + 1));
    }

    /// <summary>It would end the program if it got out of the vault's own thread.</summary>
    [Fact]
    public async Task What_cannot_be_saved_leaves_the_rest_alone()
    {
        using var vault = new Vault(folder);
        await Assert.ThrowsAsync<InvalidOperationException>(() => vault.Save([new Row(1, null!, [1])]));
        await vault.Save([new Row(1, "Text", [2])]);
        Assert.Equal([2], vault.Read(1, "Text"));
    }

    /// <summary>Texts of less than a page, and more of them than SQLite keeps in memory.</summary>
    [Fact]
    public async Task What_a_failing_disk_gave_is_forgotten_when_it_is_back()
    {
        var text = Json.Write(Enumerable.Repeat("kept", 400).ToList());
        using (var earlier = new Vault(folder)) await earlier.Save([.. Enumerable.Range(1, 2000).Select(owner => new Row(owner, "Text", text))]);
        using var vault = new Vault(folder);
        var whole = File.ReadAllBytes(Accounts);
        Damage("all other pages");
        Assert.Throws<Microsoft.Data.Sqlite.SqliteException>(() => vault.Read(1, "Text"));
        File.WriteAllBytes(Accounts, whole);
        Assert.Equal(text, vault.Read(1, "Text"));
    }

    /// <summary>SQLite still writes to such a file, and the copy will take its place. A folder in the way stands for a full disk.</summary>
    [Fact]
    public async Task Damage_counts_also_where_no_copy_can_be_made()
    {
        using (var vault = new Vault(folder)) await vault.Save([.. Enumerable.Range(1, 200).Select(owner => new Row(owner, "Text", TextOf("kept")))]);
        var told = new TaskCompletionSource<string>();
        using (var vault = new Vault(folder, copyPause: TimeSpan.Zero) { TellTrouble = key => told.TrySetResult(key) })
        {
            Directory.CreateDirectory(Accounts + ".new");
            var whole = File.ReadAllBytes(Accounts);
            Damage("some pages");
            await vault.Save([new Row(1, "Text", TextOf("new"))]);
            Assert.Equal("AccountsDamaged", await told.Task.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken));
            for (var i = 0; i < 3; i++)
                await Assert.ThrowsAsync<Microsoft.Data.Sqlite.SqliteException>(() => vault.Save([new Row(1, "Text", TextOf("newer"))]));
            Directory.Delete(Accounts + ".new");
            // Only the disk had failed.
            File.WriteAllBytes(Accounts, whole);
            await vault.Save([new Row(1, "Text", TextOf("newer"))]);
        }
    }

    /// <summary>All have the same text at any moment.</summary>
    [Fact]
    public async Task Accounts_change_while_they_are_copied_and_the_copy_does_not()
    {
        using (var vault = new Vault(folder)) await vault.Save([.. Enumerable.Range(1, 200).Select(owner => new Row(owner, "Text", TextOf("a")))]);
        using var connection = VaultFile.Open(folder, out _);
        var hasChangedMeanwhile = false;
        for (var copies = 0; copies < 3 || !hasChangedMeanwhile; copies++)
        {
            Assert.True(copies < 50, "Changes wait for the copy.");
            File.Delete(Accounts + ".copy");
            // At once, also where the clock has not moved yet.
            var copy = new VaultCopy(connection, Accounts, TimeSpan.FromTicks(-1));
            copy.RenewWhenDue(onDoubt: static () => { });
            Assert.True(SpinWait.SpinUntil(() =>
            {
                lock (connection)
                {
                    hasChangedMeanwhile |= File.Exists(Accounts + ".new");
                    VaultFile.Run(connection, "UPDATE state SET text = iif(instr(text, 'a'), replace(text, 'a', 'b'), replace(text, 'b', 'a'))");
                }

                return File.Exists(Accounts + ".copy");
            }, TimeSpan.FromMinutes(1)));
            using (var still = VaultFile.ConnectToStill(Accounts + ".copy"))
            {
                using var command = still.CreateCommand();
                command.CommandText = "SELECT count(DISTINCT text) FROM state";
                Assert.Equal(1L, command.ExecuteScalar());
            }

            copy.End();
        }
    }

    [Fact]
    public async Task Accounts_are_copied_also_when_their_file_was_deleted_under_the_server()
    {
        if (OperatingSystem.IsWindows()) return; // There nobody can.
        using var vault = new Vault(folder, copyPause: TimeSpan.Zero);
        File.Delete(Accounts);
        await vault.Save([new Row(1, "Text", TextOf("kept"))]);
        var hasCopy = SpinWait.SpinUntil(() => File.Exists(Accounts + ".copy"), TimeSpan.FromSeconds(20));
        Assert.True(hasCopy);
    }

    /// <summary>Whatever else in this program opens and closes the file would give up its lock.</summary>
    [Fact]
    public async Task A_second_program_is_refused_also_after_a_copy()
    {
        var stop = TestContext.Current.CancellationToken;
        using var vault = new Vault(folder, copyPause: TimeSpan.Zero);
        await vault.Save([new Row(1, "Text", TextOf("kept"))]);
        while (!File.Exists(Accounts + ".copy")) await Task.Delay(10, stop);
        string[] start = [typeof(KilledServerTests).Assembly.Location, "serve", folder];
        using var second = Process.Start(new ProcessStartInfo("dotnet", start) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        var address = await second.StandardOutput.ReadLineAsync(stop);
        second.Kill();
        Assert.Null(address);
        Assert.Contains("does the game run already", await second.StandardError.ReadToEndAsync(stop));
    }

    /// <summary>Whoever asks again, since the first answer was lost, brings the same key. It must not get an answer that never came true.</summary>
    [Fact]
    public void What_strangers_were_told_is_forgotten_with_what_could_not_be_saved()
    {
        using var vault = new Vault(null);
        var players = new PlayerRegister(vault);
        players.GivenToStrangers.Keep("key", [1]);
        players.ReadAll();
        Assert.Null(players.GivenToStrangers.Find("key"));
    }

    /// <summary>Else it would be saved as nothing with the next request of its owner.</summary>
    [Fact]
    public void What_could_not_be_read_has_not_changed()
    {
        var chapter = new Chapter<Opinions>(nameof(Opinions), static _ => throw new IOException());
        Assert.Throws<IOException>(() => chapter.Content);
        Assert.Null(chapter.FindChange(owner: 1));
    }

    [Fact]
    public async Task Nobody_sees_what_was_undone_in_a_guild()
    {
        using var vault = new Vault(null);
        var guilds = new GuildRegister(vault);
        guilds.Create("Owls").members.Add(new ServerGuildMember());
        await vault.Save(guilds.FindChanges());
        guilds.ReadAll();
        guilds.Find(1)!.card.exp = 5;
        guilds.Undo();
        Assert.Equal(("Owls", 0), (guilds.CardOf(1).name, guilds.CardOf(1).exp));
    }

    /// <summary>The vault has heard of its end, and the disk has not.</summary>
    [Fact]
    public async Task A_new_guild_has_nothing_of_one_that_is_just_over()
    {
        using var vault = new Vault(null);
        var guilds = new GuildRegister(vault);
        guilds.Create("Owls").members.Add(new ServerGuildMember());
        guilds.TalkOf(1).lines.Add(new ServerChatMessage());
        await vault.Save(guilds.FindChanges());
        guilds.Find(1)!.members.Clear();
        foreach (var row in guilds.FindChanges()) row.OnGiven?.Invoke();
        var next = guilds.Create("Larks");
        Assert.Equal((0, 0), (next.members.Count, guilds.TalkOf(next.card.id).lines.Count));
    }

    /// <summary>As long as some pages.</summary>
    private static byte[] TextOf(string text) => Json.Write(Enumerable.Repeat(text, 5000).ToList());

    private void Save(string text)
    {
        using var vault = new Vault(folder);
        vault.Save([new Row(1, "Text", TextOf(text))]).Wait();
    }

    private void Damage(string what)
    {
        if (what == "missing") File.Delete(Accounts);
        else if (what == "empty") File.WriteAllBytes(Accounts, []);
        else
        {
            var bytes = File.ReadAllBytes(Accounts);
            var (start, length) = what switch
            {
                "first page" => (0, Page),
                "some pages" => (bytes.Length / Page / 2 * Page, 100 * Page),
                _ => (Page, bytes.Length - Page),
            };
            new Random(1).NextBytes(bytes.AsSpan(start, length));
            File.WriteAllBytes(Accounts, bytes);
        }
    }
}
