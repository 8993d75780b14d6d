using Engine;
using Karvex.Global;

namespace Karvex.Desktop.Start;

/// <summary>Each server elsewhere has a folder of its own, and hears nothing of who somebody is at home or at the next one.</summary>
internal static class ServerFolder
{
    private static readonly TimeSpan LongestEnd = TimeSpan.FromSeconds(2);

    /// <summary>The same for all ways to write an address.</summary>
    public static string Find(string home, string address)
    {
        var server = new Uri(address);
        var host = server.IsLoopback ? "localhost" : server.IdnHost;
        return Path.Combine(home, "elsewhere", Uri.EscapeDataString($"{host}_{server.Port}{server.AbsolutePath.TrimEnd('/')}"));
    }

    /// <summary>Two games would write over each other's accounts and battles. At home the server prevents that.</summary>
    /// <returns>Keeps others out until it is disposed or the program is gone, however it ends.</returns>
    public static IDisposable Enter(string folder, string home)
    {
        FileStream? hold = null;
        // The one before may be about to end.
        if (!SpinWait.SpinUntil(() => (hold = TryToHold(Path.Combine(folder, "game.lock"))) != null, LongestEnd))
            throw new StartFailure($"The folder '{folder}' is in use; does the game run already? Another one can be named with --data.");
        Begin(folder, home);
        return hold!;
    }

    /// <summary>At the first visit the options chosen at home hold there, too.</summary>
    private static void Begin(string folder, string home)
    {
        if (KeyValueStore.IsIn(folder)) return;
        // Whoever has no accounts at home may have one there, from the time when all servers shared these files.
        // If only the settings were lost there, the sign-in is maybe a newer one: what home remembers of the old one does not belong to it.
        var isFromThere = !Servers.HaveAccountsIn(home) && SecretStore.TryCopy(home, folder);
        // Last: once they are there, nothing more is taken along.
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
