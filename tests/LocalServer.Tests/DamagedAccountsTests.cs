/*
 * Tests what happens to the accounts in players.db when the file is corrupt, missing or unreadable
 * for a while, and when a save fails. Most tests write rows through a vault, spoil the file with
 * Damage, and then open a vault again or go on with the open one. Closing a vault leaves a backup
 * beside the database, with the ending .copy, from which the next vault restores it. A new backup
 * is first written with the ending .new. Other tests use a vault without a folder to check what
 * the registers of players and guilds keep or forget.
 */
using System.Diagnostics;
using Engine.Tests;
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Tests;

public sealed partial class DamagedAccountsTests : DataFolderTests
{
    /// <summary>
    /// SQLite's usual page size in bytes, by which Damage finds the page borders.
    /// </summary>
    private const int Page = 4096;

    private string Accounts => Path.Combine(folder, "players.db");

    [Theory]
    [InlineData("missing")]
    [InlineData("empty")]
    [InlineData("first page")]
    [InlineData("all other pages")]
    public void A_corrupt_or_missing_account_database_is_restored_from_its_backup(string damage)
    {
        Save("kept");
        Damage(damage);
        using (var vault = new Vault(folder))
        {
            Assert.True(vault.IsRestored);
            Assert.Equal(TextOf("kept"), vault.Read(1, "Text"));
        }

        // The restored database has been written back to the disk, so the second opening finds it
        // whole and restores nothing.
        using var again = new Vault(folder);
        Assert.False(again.IsRestored);
    }

    /// <summary>SQLite would apply a leftover journal with that name to the restored database, and so empty it.</summary>
    [Fact]
    public void The_leftover_journal_of_an_interrupted_backup_does_not_erase_a_restored_database()
    {
        Save("kept");
        File.Delete(Accounts);
        var other = Path.Combine(folder, "other.db");
        // Without pooling, disposing the connection really closes the file.
        using (var cutOff = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={other};Pooling=False"))
        {
            cutOff.Open();
            // The transaction stays open, and the blob of a million bytes doesn't fit into a cache
            // of one page. SQLite must therefore write to the file before any commit, and for that
            // it needs a journal on the disk.
            VaultFile.Run(cutOff, "PRAGMA cache_size = 1; BEGIN; CREATE TABLE state (text); INSERT INTO state SELECT zeroblob(1000000)");
            // SQLite finds a journal by the database's name plus "-journal", so this one seems to
            // belong to the .new file.
            File.Copy(other + "-journal", Accounts + ".new-journal");
        }

        using var vault = new Vault(folder);
        Assert.Equal(TextOf("kept"), vault.Read(1, "Text"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_corrupt_account_database_without_a_valid_backup_is_reported_and_left_unchanged(bool hasBackup)
    {
        Save("kept");
        if (hasBackup) File.WriteAllText(Accounts + ".copy", "No database at all, but long enough to be taken for one by its size.");
        else File.Delete(Accounts + ".copy");
        Damage("all other pages");
        // A start that fails must not touch the file, since it is all that is left of the
        // accounts.
        var before = File.ReadAllBytes(Accounts);
        var fault = Assert.Throws<IOException>(() => new Vault(folder));
        Assert.Contains("are damaged, and there is no good copy of them", fault.Message);
        Assert.Equal(before, File.ReadAllBytes(Accounts));
    }

    [Fact]
    public async Task A_corrupt_database_does_not_overwrite_the_last_good_backup()
    {
        Save("kept");
        var copy = File.ReadAllBytes(Accounts + ".copy");
        // These three bytes are not JSON, unlike the texts of the other rows. They are saved, but
        // a database that contains them must not become the new backup when the vault is closed.
        using (var vault = new Vault(folder)) await vault.Save([new Row(1, "Text", [1, 2, 3])]);
        Assert.Equal(copy, File.ReadAllBytes(Accounts + ".copy"));
    }

    /// <summary>The database must contain several accounts, because saving the only one would replace all corrupt pages.</summary>
    [Fact]
    public async Task Database_corruption_found_during_play_is_reported_immediately_and_stops_all_saving()
    {
        using (var vault = new Vault(folder)) await vault.Save([.. Enumerable.Range(1, 20).Select(owner => new Row(owner, "Text", TextOf("kept")))]);
        // The report can come from another thread and more than once, so the first one is kept and
        // later ones are ignored.
        var told = new TaskCompletionSource<string>();
        using var log = new LogEntries();
        // With a pause of zero a backup is due at once. The next save therefore leads to a copy
        // attempt, which finds the damage.
        using (var vault = new Vault(folder, backupPause: TimeSpan.Zero) { TellTrouble = key => told.TrySetResult(key) })
        {
            Damage("all other pages");
            // This save still succeeds, because nobody has noticed the damage yet. Its text is
            // lost with the file, as the last check shows.
            await vault.Save([new Row(1, "Text", TextOf("lost"))]);
            Assert.Equal("AccountsDamaged", await told.Task.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken));
            // After the report saving must fail, or players would go on with progress that the
            // restored backup doesn't contain.
            await Assert.ThrowsAsync<Microsoft.Data.Sqlite.SqliteException>(() => vault.Save([new Row(1, "Text", TextOf("never"))]));
            Assert.All(log, static line => Assert.Contains("At the next start a copy", line));
        }

        using var next = new Vault(folder);
        Assert.True(next.IsRestored);
        Assert.Equal(TextOf("kept"), next.Read(1, "Text"));
    }

    /// <summary>SQLite reports a corrupt database in both cases, so only a test of the disk can tell them apart.</summary>
    [Fact]
    public void A_temporary_disk_error_is_not_mistaken_for_a_corrupt_database()
    {
        Save("kept");
        using var connection = VaultFile.Open(folder, out _);
        var copy = new VaultBackup(connection, Accounts, TimeSpan.Zero);
        // While the file is whole, TryDisk blames the disk and returns a fault. Once the pages are
        // really damaged it returns null, because the disk itself responds.
        Assert.IsType<IOException>(copy.TryDisk());
        Damage("all other pages");
        Assert.Null(copy.TryDisk());
    }

    [Fact]
    public void The_disk_check_is_repeated_until_the_disk_responds()
    {
        var looks = 0;
        // The first two looks throw and the third succeeds. Null means that no fault is left.
        Assert.Null(VaultFile.RetryCheck(() => _ = ++looks < 3 ? throw new IOException() : looks));
    }

    [Fact]
    public async Task Players_are_still_found_by_name_while_the_database_is_unreadable()
    {
        // A hundred names of this length make about 4 MB, so reading them all again can't be done
        // without the disk.
        var longName = new string('n', 40_000);
        using (var earlier = new Vault(folder))
            await earlier.Save([.. Enumerable.Range(1, 100).Select(id => new Row(id, nameof(Identity), Json.Write(new Identity { nickName = longName + id })))]);
        using var vault = new Vault(folder);
        var players = new PlayerRegister(vault);
        await vault.Save([]);
        Damage("all other pages");
        // The failed reload must not empty the register first, or nobody could be found by name
        // until the next good one.
        Assert.Throws<Microsoft.Data.Sqlite.SqliteException>(players.ReadAll);
        Assert.NotNull(players.FindByName(longName + 1));
    }

    /// <summary>An exception that leaves the thread of the account database (the vault) would end the program.</summary>
    [Fact]
    public async Task A_database_row_that_cannot_be_saved_does_not_affect_later_saves()
    {
        using var vault = new Vault(folder);
        // The null in place of the row's name makes the save fail. The fault must reach the caller
        // through the returned task and leave the vault's thread running.
        await Assert.ThrowsAsync<InvalidOperationException>(() => vault.Save([new Row(1, null!, [1])]));
        await vault.Save([new Row(1, "Text", [2])]);
        Assert.Equal([2], vault.Read(1, "Text"));
    }

    /// <summary>Each text is shorter than a page, and all of them together are larger than SQLite's cache.</summary>
    [Fact]
    public async Task Data_read_from_a_failing_disk_is_not_cached()
    {
        // Each text has about 2,800 bytes, so the 2,000 rows come to some 5.6 MB.
        var text = Json.Write(Enumerable.Repeat("kept", 400).ToList());
        using (var earlier = new Vault(folder)) await earlier.Save([.. Enumerable.Range(1, 2000).Select(owner => new Row(owner, "Text", text))]);
        using var vault = new Vault(folder);
        var whole = File.ReadAllBytes(Accounts);
        Damage("all other pages");
        Assert.Throws<Microsoft.Data.Sqlite.SqliteException>(() => vault.Read(1, "Text"));
        File.WriteAllBytes(Accounts, whole);
        // The same vault reads the row again. Had it kept the spoiled pages in memory, it would
        // fail here although the file is whole.
        Assert.Equal(text, vault.Read(1, "Text"));
    }

    /// <summary>
    /// SQLite still writes to a corrupt database, but the backup will replace it. A folder with the name of the new backup simulates a full disk.
    /// </summary>
    [Fact]
    public async Task Database_corruption_is_reported_even_if_no_backup_can_be_written()
    {
        using (var vault = new Vault(folder)) await vault.Save([.. Enumerable.Range(1, 200).Select(owner => new Row(owner, "Text", TextOf("kept")))]);
        var told = new TaskCompletionSource<string>();
        using (var vault = new Vault(folder, backupPause: TimeSpan.Zero) { TellTrouble = key => told.TrySetResult(key) })
        {
            // No file can be created under the name of a folder, so each backup fails at its first
            // step.
            Directory.CreateDirectory(Accounts + ".new");
            var whole = File.ReadAllBytes(Accounts);
            Damage("some pages");
            await vault.Save([new Row(1, "Text", TextOf("new"))]);
            Assert.Equal("AccountsDamaged", await told.Task.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken));
            // Several attempts show that saving stays refused and doesn't fail only once after the
            // report.
            for (var i = 0; i < 3; i++)
                await Assert.ThrowsAsync<Microsoft.Data.Sqlite.SqliteException>(() => vault.Save([new Row(1, "Text", TextOf("newer"))]));
            Directory.Delete(Accounts + ".new");
            // Restore the file, as if only the disk had failed.
            File.WriteAllBytes(Accounts, whole);
            // With the file whole again and the backup possible, the same vault accepts saves
            // without a restart.
            await vault.Save([new Row(1, "Text", TextOf("newer"))]);
        }
    }

    /// <summary>All rows have the same text at any moment, so a backup with different texts is inconsistent.</summary>
    [Fact]
    public async Task Accounts_can_be_saved_during_a_backup_and_the_backup_stays_consistent()
    {
        using (var vault = new Vault(folder)) await vault.Save([.. Enumerable.Range(1, 200).Select(owner => new Row(owner, "Text", TextOf("a")))]);
        using var connection = VaultFile.Open(folder, out _);
        var hasChangedMeanwhile = false;
        // Makes at least three copies, and goes on until a change has fallen into the time of a
        // copy. Otherwise the test would prove nothing about changes during a backup.
        for (var copies = 0; copies < 3 || !hasChangedMeanwhile; copies++)
        {
            Assert.True(copies < 50, "Changes wait for the copy.");
            // The file's return is the sign that this round's copy is complete, so the old one
            // must go first.
            File.Delete(Accounts + ".copy");
            // The pause is negative, so that the backup is due even if the clock hasn't advanced yet.
            var copy = new VaultBackup(connection, Accounts, TimeSpan.FromTicks(-1));
            copy.RenewWhenDue(onDoubt: static () => { });
            Assert.True(SpinWait.SpinUntil(() =>
            {
                // The backup works with the same connection on another thread, and the lock lets
                // the two take turns. A visible .new file means that a copy is under way at this
                // moment.
                lock (connection)
                {
                    hasChangedMeanwhile |= File.Exists(Accounts + ".new");
                    // Turns each a into b, or back, for all rows in a single statement. No state
                    // between two statements has mixed texts.
                    VaultFile.Run(connection, "UPDATE state SET text = iif(instr(text, 'a'), replace(text, 'a', 'b'), replace(text, 'b', 'a'))");
                }

                return File.Exists(Accounts + ".copy");
            }, TimeSpan.FromMinutes(1)));
            using (var still = VaultFile.ConnectToFrozen(Accounts + ".copy"))
            {
                using var command = still.CreateCommand();
                command.CommandText = "SELECT count(DISTINCT text) FROM state";
                // A copy with pages from before and after a change would have two different texts.
                Assert.Equal(1L, command.ExecuteScalar());
            }

            copy.End();
        }
    }

    [Fact]
    public async Task The_accounts_are_backed_up_even_if_the_database_file_has_been_deleted()
    {
        if (OperatingSystem.IsWindows()) return; // Windows doesn't allow deleting an open file.
        using var vault = new Vault(folder, backupPause: TimeSpan.Zero);
        // Elsewhere an open file can still be used after its name is gone. The backup must
        // therefore get its data through the open database, because a copy by path would find
        // nothing.
        File.Delete(Accounts);
        await vault.Save([new Row(1, "Text", TextOf("kept"))]);
        var hasBackup = SpinWait.SpinUntil(() => File.Exists(Accounts + ".copy"), TimeSpan.FromSeconds(20));
        Assert.True(hasBackup);
    }

    /// <summary>The server's lock on the database would be lost if the program opened and closed the file without using SQLite.</summary>
    [Fact]
    public async Task A_backup_does_not_release_the_lock_on_the_account_database()
    {
        var stop = TestContext.Current.CancellationToken;
        using var vault = new Vault(folder, backupPause: TimeSpan.Zero);
        await vault.Save([new Row(1, "Text", TextOf("kept"))]);
        while (!File.Exists(Accounts + ".copy")) await Task.Delay(10, stop);
        // Runs this test assembly as a second server process on the same folder, because the lock
        // has to be tested from outside this process.
        string[] start = [typeof(KilledServerTests).Assembly.Location, "serve", folder];
        using var second = Process.Start(new ProcessStartInfo("dotnet", start) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        // A server that starts prints its address as the first line. Null means that the output
        // ended without one.
        var address = await second.StandardOutput.ReadLineAsync(stop);
        second.Kill();
        Assert.Null(address);
        Assert.Contains("is the game already running", await second.StandardError.ReadToEndAsync(stop));
    }

    /// <summary>
    /// A client that repeats a request after a lost response sends the same key. The client must not get a response whose changes were undone.
    /// </summary>
    [Fact]
    public void Reloading_the_accounts_also_clears_the_cached_responses_to_anonymous_clients()
    {
        using var vault = new Vault(null);
        var players = new PlayerRegister(vault);
        players.AnonymousResponses.Keep("key", [1]);
        players.ReadAll();
        Assert.Null(players.AnonymousResponses.Find("key"));
    }

    /// <summary>Saving the data after a failed read would replace the owner's data with null.</summary>
    [Fact]
    public void Account_data_that_failed_to_load_is_not_overwritten()
    {
        // The loader fails as a broken disk would, so the content is never set.
        var chapter = new Chapter<Opinions>(nameof(Opinions), static _ => throw new IOException());
        Assert.Throws<IOException>(() => chapter.Content);
        // No change means no row to save, so the owner's stored data stays as it is.
        Assert.Null(chapter.FindChange(owner: 1));
    }

    [Fact]
    public async Task Undone_guild_changes_are_no_longer_visible()
    {
        using var vault = new Vault(null);
        var guilds = new GuildRegister(vault);
        // The first guild gets the id 1, which the lines below rely on. It needs a member, because
        // a guild without any counts as disbanded.
        guilds.Create("Owls").members.Add(new ServerGuildMember());
        await vault.Save(guilds.FindChanges());
        guilds.ReadAll();
        // Changes the guild only in memory. Undo must bring back the saved state, also for the
        // card that others see.
        guilds.Find(1)!.card.exp = 5;
        guilds.Undo();
        Assert.Equal(("Owls", 0), (guilds.CardOf(1).name, guilds.CardOf(1).exp));
    }

    /// <summary>The vault has received the rows that remove the guild, but hasn't written them yet.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_new_guild_does_not_inherit_members_or_messages_from_a_guild_that_was_just_disbanded(bool isServerNew)
    {
        using var vault = new Vault(null);
        var guilds = new GuildRegister(vault);
        guilds.Create("Owls").members.Add(new ServerGuildMember());
        guilds.TalkOf(1).lines.Add(new ServerChatMessage());
        await vault.Save(guilds.FindChanges());
        // A new register knows the guild only from the vault, as after a restart, while the old
        // one still has it in memory. Both must forget it.
        if (isServerNew) guilds = new GuildRegister(vault);
        guilds.Find(1)!.members.Clear();
        // Reports the rows as handed over without writing them, which is the moment between
        // disbanding a guild and its removal from the database.
        foreach (var row in guilds.FindChanges()) row.OnGiven?.Invoke();
        var next = guilds.Create("Larks");
        // Whatever id the new guild gets, neither members nor messages may be found under it.
        Assert.Equal((0, 0), (next.members.Count, guilds.TalkOf(next.card.id).lines.Count));
    }

    /// <summary>Returns a text that fills several pages.</summary>
    private static byte[] TextOf(string text) => Json.Write(Enumerable.Repeat(text, 5000).ToList());

    /// <summary>
    /// The vault is closed on return, so the backup exists by then and the file can be damaged or
    /// deleted.
    /// </summary>
    private void Save(string text)
    {
        using var vault = new Vault(folder);
        vault.Save([new Row(1, "Text", TextOf(text))]).Wait();
    }

    /// <summary>
    /// Spoils the database in the named way. Pages are overwritten with noise, so the file keeps
    /// its length. A name that isn't listed damages everything but the first page, which holds
    /// SQLite's header.
    /// </summary>
    private void Damage(string what)
    {
        if (what == "missing") File.Delete(Accounts);
        else if (what == "empty") File.WriteAllBytes(Accounts, []);
        else
        {
            var bytes = File.ReadAllBytes(Accounts);
            // "Some pages" are 100 pages from the middle on, counted in whole pages: of 1,700
            // pages, those from 850 to 949. The file must have at least 200 pages, or the range
            // would end beyond it.
            var (start, length) = what switch
            {
                "first page" => (0, Page),
                "some pages" => (bytes.Length / Page / 2 * Page, 100 * Page),
                _ => (Page, bytes.Length - Page),
            };
            // The fixed seed gives the same noise in each run.
            new Random(1).NextBytes(bytes.AsSpan(start, length));
            File.WriteAllBytes(Accounts, bytes);
        }
    }
}
