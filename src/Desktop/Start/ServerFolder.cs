using Engine;
using Karvex.Global;

namespace Karvex.Desktop.Start;

/// <summary>The data folders for other servers. Each server has its own, and learns nothing about the player's other accounts.</summary>
internal static class ServerFolder
{
    private static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(2);

    /// <summary>Returns the folder for a server. Different spellings of the same address lead to the same folder.</summary>
    public static string Find(string home, string address)
    {
        var server = new Uri(address);
        var host = server.IsLoopback ? "localhost" : server.IdnHost;
        return Path.Combine(home, "elsewhere", Uri.EscapeDataString($"{host}_{server.Port}{server.AbsolutePath.TrimEnd('/')}"));
    }

    /// <summary>
    /// Locks a folder, because two running games would overwrite each other's accounts and battles. In the home folder, the local server prevents
    /// that.
    /// </summary>
    /// <returns>The lock. It lasts until it is disposed or the process has ended, even by a crash.</returns>
    public static IDisposable Enter(string folder, string home)
    {
        FileStream? hold = null;
        // Wait for a moment, because the previous game may still be closing.
        if (!SpinWait.SpinUntil(() => (hold = TryToHold(Path.Combine(folder, "game.lock"))) != null, LongestEnd))
            throw new StartFailure($"The folder '{folder}' is in use; does the game run already? Another one can be named with --data.");
        Begin(folder, home);
        return hold!;
    }

    /// <summary>Copies settings from the home folder if this is the first visit.</summary>
    private static void Begin(string folder, string home)
    {
        if (KeyValueStore.IsIn(folder)) return;
        // Earlier versions used the same files for all servers. If there are no accounts at home, the saved sign-in may therefore belong to this
        // server, so copy it. This fails if the folder already has another sign-in and has only lost its settings. In that case, the settings at
        // home don't belong to this server either.
        var isFromThere = !Servers.HaveAccountsIn(home) && SecretStore.TryCopy(home, folder);
        // Copy the settings last, because nothing more is copied once they exist.
        KeyValueStore.Copy(home, folder, key => isFromThere || OfMachineAttribute.Marks(key));
    }

    private static FileStream? TryToHold(string path)
    {
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException)
        {
            return null;
        }
    }
}
