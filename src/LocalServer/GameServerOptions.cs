using System.Security.Cryptography.X509Certificates;

namespace Karvex.LocalServer;

public sealed record GameServerOptions
{
    /// <summary>The folder for the account database. If null, the accounts are lost when the server ends.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The port, or 0 for any free one.</summary>
    public int Port { get; init; }

    /// <summary>The HTTPS certificate. If null, only this machine can connect, because every request contains the player's token.</summary>
    public X509Certificate2? Certificate { get; init; }

    /// <summary>The seed of the game's random draws. If null, every run draws differently.</summary>
    public long? Seed { get; init; }

    /// <summary>Returns the current time in UTC. The game passes its world's clock, which can advance in fixed steps.</summary>
    public Func<DateTime> Clock { get; init; } = static () => DateTime.UtcNow;

    /// <summary>The content folders, usually those of the program. Later folders override earlier ones.</summary>
    public IReadOnlyList<string> Content { get; init; } = Engine.ContentFolders.Find();

    /// <summary>Whether clients can download the content as bundles. Off by default, because they come with the same content.</summary>
    public bool OffersBundles { get; init; }

    /// <summary>Whether computer players talk in the chat.</summary>
    public bool HasSpeakers { get; init; } = true;
}
