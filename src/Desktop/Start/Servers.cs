using Engine;
using Karvex.LocalServer;
using Karvex.Server;

namespace Karvex.Desktop.Start;

/// <summary>Connects the game to the chosen server, or starts a local server. Can also run a server without the game.</summary>
internal static class Servers
{
    private const int UsualPort = 7350;
    private const string AccountsFolder = "server";

    /// <summary>Connects to the server that was chosen with "--server", or starts a local server on a free port.</summary>
    public static GameServer? Connect(StartOptions options, World world)
    {
        var own = options.Server != null ? null : Start(new GameServerOptions
        {
            DataFolder = FolderIn(world.Options.DataFolder),
            Seed = options.Headless ? options.Seed : null,
            Clock = () => world.Clock.UtcNow,
        });
        var address = options.Server?.TrimEnd('/') ?? own!.Address;
        (ServerAddresses.GameServer, ServerAddresses.ChatServer, ServerAddresses.Content) = (address, address, address);
        world.Provide(new BundleStore(world, BundleFolder(world.Options.DataFolder)));
        return own;
    }

    public static bool HaveAccountsIn(string dataFolder) => Directory.Exists(Path.Combine(dataFolder, AccountsFolder));

    /// <summary>Runs a server without the game, until the program receives a signal to end.</summary>
    public static void RunAlone(StartOptions options, string dataFolder)
    {
        Log.Least = LogLevel.Warning; // Hide the info messages, because they are all about the client.
        using var ended = new ManualResetEventSlim();
        using var signals = new EndSignals(ended.Set);
        using var server = Start(new GameServerOptions
        {
            DataFolder = FolderIn(dataFolder),
            Port = options.Port ?? UsualPort,
            CertificateFiles = options is { Certificate: { } certificate, Key: { } key } ? (certificate, key) : null,
            OffersBundles = options.OfferContent,
        });
        options.Trouble?.Invoke(server.SimulatedFailures);
        Console.WriteLine($"Serving at {server.Address}; Ctrl+C ends it.");
        ended.Wait();
    }

    private static GameServer Start(GameServerOptions options)
    {
        try
        {
            return GameServer.Start(options);
        }
        catch (IOException fault)
        {
            throw new StartFailure($"The server cannot start: {fault.Message}");
        }
    }

    /// <summary>Returns the folder for downloaded content. A run without a data folder uses a temporary folder of its own.</summary>
    private static string BundleFolder(string? dataFolder) =>
        dataFolder == null ? Path.Combine(Path.GetTempPath(), $"karvex-bundles-{Environment.ProcessId}") : Path.Combine(dataFolder, "bundles");

    private static string? FolderIn(string? dataFolder) => dataFolder == null ? null : Path.Combine(dataFolder, AccountsFolder);
}
