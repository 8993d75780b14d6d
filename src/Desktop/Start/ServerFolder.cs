using Engine;
using Karvex.Global;

namespace Karvex.Desktop.Start;

/// <summary>
/// The data folders for servers that the player has chosen with "--server". Each server has its own folder, so that it doesn't learn about
/// the player's accounts on other servers.
/// </summary>
internal static class ServerFolder
{
    private static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(2);

    /// <summary>Returns the data folder for a server. Different spellings of the same address lead to the same folder.</summary>
    public static string Find(string home, string address)
    {
        var server = new Uri(address);
        var host = server.IsLoopback ? "localhost" : server.IdnHost;
        return Path.Combine(home, "elsewhere", Uri.EscapeDataString($"{host}_{server.Port}{server.AbsolutePath.TrimEnd('/')}"));
    }

    /// <summary>Locks a data folder, because two games running in the same folder would overwrite each other's data.</summary>
    /// <returns>A lock that is released when it is disposed, or when the process ends or crashes.</returns>
    public static IDisposable Enter(string folder, string home)
    {
        FileStream? hold = null;
        // Wait for a moment, because the previous run of the game may still be shutting down.
        if (!SpinWait.SpinUntil(() => (hold = TryToHold(Path.Combine(folder, "game.lock"))) != null, LongestEnd))
            throw new StartFailure($"The folder '{folder}' is in use; is the game already running? Choose another folder with --data.");
        Begin(folder, home);
        return hold!;
    }

    /// <summary>
    /// Copies settings, and possibly credentials, from the home folder to the server's folder, unless the server's folder already has settings.
    /// </summary>
    private static void Begin(string folder, string home)
    {
        if (KeyValueStore.IsIn(folder)) return;
        // Earlier versions stored the credentials for every server in the home folder. Copy them from there, unless the home folder also
        // contains accounts of the local server, because the credentials may belong to one of these accounts.
        var isFromThere = !Servers.HaveAccountsIn(home) && SecretStore.TryCopy(home, folder);
        // Copy the settings last, because a folder with settings counts as complete. If the two folders may have different credentials, only
        // copy settings of the machine, such as the volume, because all other settings can belong to another account.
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
