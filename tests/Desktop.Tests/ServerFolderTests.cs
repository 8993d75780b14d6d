/*
 * Checks how the program keeps separate data folders for different servers and what it copies into
 * the folder of a new one. The folder given with --data belongs to the built-in server;
 * ServerFolder.Find derives the others from it and the server address. A typical test prepares
 * files through Open or SignInAtHome, runs the program without a screen through Visit, and then
 * opens the stores again to see what was saved. Each test case works in its own temporary folder.
 */
using Engine;
using Karvex.Desktop.Start;
using Karvex.LocalServer;

namespace Karvex.Desktop.Tests;

public sealed class ServerFolderTests(VirtualScreen screen) : IClassFixture<VirtualScreen>, IDisposable
{
    /// <summary>
    /// None of these tests starts a server on this port, and a visit is still expected to exit with
    /// 0.
    /// </summary>
    private const string Address = "http://localhost:9";

    private readonly string folder = Directory.CreateTempSubdirectory("karvex-servers").FullName;

    private string Elsewhere => ServerFolder.Find(folder, Address);

    /// <summary>
    /// Earlier versions kept the data for all servers in the same folder. If the player has never used the built-in server, the data in this folder
    /// belongs to another server.
    /// </summary>
    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "Robin's")]
    public void Playing_on_another_server_does_not_change_the_data_for_the_built_in_server(bool hasPlayedAtHome, string known)
    {
        // A run without --server counts as playing on the built-in server. It must come first,
        // because the files are corrupted further down.
        if (hasPlayedAtHome) Assert.Equal(0, GameProcess.Run(null, "--headless", "--after", "1", "--data", folder).ExitCode);
        var (settings, secrets) = Open(folder);
        settings.Set("SystemLanguage", 23);
        settings.Set("SoundBgmVolume", 0.25f);
        settings.Set("IsCheckedTermOfUse", 1);
        settings.Set("BattleData", "Robin's");
        settings.Flush();
        secrets.Set("LastLoginPlatformId", "Robin's");
        // Corrupt the files for the built-in server. Playing on another server must neither use nor repair them.
        foreach (var file in new[] { "settings.json", "secrets.json" }) File.WriteAllText(Path.Combine(folder, file), "?");
        // This snapshot is taken after the corruption, so a repair would show up as a difference.
        var home = ReadHome();

        using var server = GameServer.Start(new GameServerOptions { HasSpeakers = false });
        Assert.Equal(0, Visit(server.Address).ExitCode);

        Assert.Equal(home, ReadHome());
        (settings, secrets) = Open(ServerFolder.Find(folder, server.Address));
        // Both main files at home contain just "?" by now, so the copied values must come from
        // another copy of the data.
        Assert.Equal((23, 0.25f, "global"),
            (settings.GetInt("SystemLanguage"), settings.GetFloat("SoundBgmVolume"), settings.GetText("LastSelectedServerType")));
        // If the built-in server was used, progress and sign-in data belong to it and stay at
        // home, so both texts are empty. Otherwise they belong to another server and move along.
        Assert.Equal((known, known), (settings.GetText("BattleData"), secrets.Get("LastLoginPlatformId")));
        // The consent to the terms of the built-in server isn't copied, because each server has its own terms.
        Assert.Equal(hasPlayedAtHome, !settings.Has("IsCheckedTermOfUse"));
    }

    /// <summary>The first attempt can fail because the disk is full, for example.</summary>
    [Theory]
    [InlineData("secrets.json")]
    [InlineData("settings.json")]
    public void The_settings_for_a_new_server_are_copied_at_the_next_start_if_the_first_attempt_fails(string file)
    {
        SignInAtHome();
        // A folder with this name prevents the program from writing a file of that name. It also
        // creates the server's folder, so the existence of that folder must not count as a
        // finished copy.
        var obstacle = Directory.CreateDirectory(Path.Combine(Elsewhere, file + ".new"));
        Assert.StartsWith($"Nothing can be saved in the folder '{Elsewhere}': ", Visit(Address).Errors);
        obstacle.Delete();
        Assert.Equal(0, Visit(Address).ExitCode);
        var (settings, secrets) = Open(Elsewhere);
        // One value comes from each file, because a failure at either file must not leave the
        // other one out for good.
        Assert.Equal((1, "Robin's"), (settings.GetInt("IsAutoLogin"), secrets.Get("LastLoginPlatformId")));
    }

    /// <summary>
    /// The cases: the sign-in data is newer, missing because the account was deleted, or corrupt. A corrupt file must be kept, so that the game can
    /// tell the player about it.
    /// </summary>
    [Theory]
    [InlineData("""{ "Texts": { "LastLoginPlatformId": "Robin's newer one" } }""")]
    [InlineData("""{ "Texts": { } }""")]
    [InlineData("?")]
    public void Existing_sign_in_data_for_a_server_is_kept_if_the_settings_file_is_missing(string secrets)
    {
        SignInAtHome();
        // Creates the server's folder with sign-in data but without settings.json.
        var file = Path.Combine(Directory.CreateDirectory(Elsewhere).FullName, "secrets.json");
        File.WriteAllText(file, secrets);
        Assert.Equal(0, Visit(Address).ExitCode);
        Assert.Equal(secrets, File.ReadAllText(file));
        var settings = Open(Elsewhere).Settings;
        // The language is copied from home, but automatic sign-in is not, although it is 1 there:
        // it belongs to the sign-in data that was not copied.
        Assert.Equal((23, 0), (settings.GetInt("SystemLanguage"), settings.GetInt("IsAutoLogin")));
    }

    [Fact]
    public void The_settings_for_a_server_are_restored_from_a_backup_if_the_settings_file_is_missing()
    {
        SignInAtHome();
        var settings = Open(Elsewhere).Settings;
        // Home has 23, so the value read at the end tells a restored backup (10) from a fresh copy
        // of the home settings (23).
        settings.Set("SystemLanguage", 10);
        settings.Flush();
        File.Delete(Path.Combine(Elsewhere, "settings.json"));
        Assert.Equal(0, Visit(Address).ExitCode);
        Assert.Equal(10, Open(Elsewhere).Settings.GetInt("SystemLanguage"));
    }

    [Fact]
    public void A_second_instance_of_the_game_can_start_only_with_a_different_server()
    {
        var (script, shown) = (Path.Combine(folder, "script.txt"), Path.Combine(folder, "shown.png"));
        File.WriteAllText(script, $"shot {shown}\nsleep 1000");
        // These starting values fail the assertions below, so the test can't pass if the visits
        // never take place.
        var (same, other) = ((ExitCode: 0, Output: "", Errors: ""), -1);
        // End calls this function repeatedly while the first instance runs, and sends the signal
        // once it returns true. Both visits therefore happen while the first instance still uses
        // its folder.
        GameProcess.End("KILL", screen.Name, () =>
        {
            if (!File.Exists(shown)) return false;
            (same, other) = (Visit(Address), Visit("http://localhost:10").ExitCode);
            return true;
        }, "--size", "640x360", "--script", script, "--server", Address, "--data", folder);
        var used = ServerFolder.Find(folder, Address);
        Assert.Equal(
            (1, $"The folder '{used}' is in use; is the game already running? Choose another folder with --data.\n"), (same.ExitCode, same.Errors));
        // KILL gives the first instance no chance to clean up, and yet its folder must be usable
        // again afterwards.
        Assert.Equal((0, 0), (other, Visit(Address).ExitCode));
    }

    /// <summary>
    /// User name, query, default port, letter case of the host, a final slash and ".." make no
    /// difference, and localhost equals the loopback addresses. Another port or path gives another
    /// folder.
    /// </summary>
    [Theory]
    [InlineData("https://example.org", "https://user@Example.ORG:443/?a=b", true)]
    [InlineData("https://example.org", "https://example.org:8443", false)]
    [InlineData("https://example.org/a/b", "https://example.org/a/c/../b/", true)]
    [InlineData("https://example.org/a/b", "https://example.org/a_b", false)]
    [InlineData("http://localhost:7350", "http://127.0.0.1:7350", true)]
    [InlineData("http://localhost:7350", "http://[::1]:7350/", true)]
    [InlineData("https://[2001:db8::1]", "https://[2001:0DB8::0:1]/", true)]
    public void Equivalent_server_addresses_use_the_same_data_folder(string one, string other, bool isSame)
    {
        Assert.Equal(isSame, ServerFolder.Find(folder, one) == ServerFolder.Find(folder, other));
        // The pattern has no slash, so each server gets a single folder directly inside
        // "elsewhere".
        Assert.Matches("^[a-zA-Z0-9._%-]+$", Path.GetRelativePath(Path.Combine(folder, "elsewhere"), ServerFolder.Find(folder, one)));
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private static (KeyValueStore Settings, SecretStore Secrets) Open(string folder)
    {
        // A new world has new stores, which read what is on the disk instead of sharing values
        // with stores opened earlier.
        var world = new World(new WorldOptions { DataFolder = folder });
        return (world.Service<KeyValueStore>(), world.Service<SecretStore>());
    }

    private void SignInAtHome()
    {
        var (settings, secrets) = Open(folder);
        settings.Set("SystemLanguage", 23);
        settings.Set("IsAutoLogin", 1);
        settings.Flush();
        secrets.Set("LastLoginPlatformId", "Robin's");
    }

    /// <summary>
    /// Lists each file outside "elsewhere" with its time and content, so that rewriting a file with
    /// the same bytes is noticed too. Sorting is needed because GetFiles guarantees no order.
    /// </summary>
    private string[] ReadHome() =>
    [
        .. Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Where(file => !file.StartsWith(Path.Combine(folder, "elsewhere"))).Order()
            .Select(file => $"{file} {File.GetLastWriteTimeUtc(file):O} {Convert.ToHexString(File.ReadAllBytes(file))}"),
    ];

    private (int ExitCode, string Output, string Errors) Visit(string address) =>
        GameProcess.Run(null, "--headless", "--after", "5", "--server", address, "--data", folder);
}
