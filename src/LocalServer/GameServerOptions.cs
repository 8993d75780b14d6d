namespace Karvex.LocalServer;

public sealed record GameServerOptions
{
    /// <summary>The folder for the account database. If null, the accounts are lost when the server stops.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The port that the server listens on, or 0 for any free port.</summary>
    public int Port { get; init; }

    /// <summary>
    /// The PEM files with the HTTPS certificate and its private key. If null, only this machine can connect, because most requests contain the
    /// player's token.
    /// </summary>
    public (string Certificate, string Key)? CertificateFiles { get; init; }

    /// <summary>The seed for the server's random numbers. If null, the numbers differ each time the server starts.</summary>
    public long? Seed { get; init; }

    /// <summary>The current time in UTC. The game passes the clock of its <c>World</c> instead, which can advance in fixed steps.</summary>
    public Func<DateTime> Clock { get; init; } = static () => DateTime.UtcNow;

    /// <summary>
    /// The folders with the game's content, usually those installed with the program. Files in later folders override those in earlier folders.
    /// </summary>
    public IReadOnlyList<string> Content { get; init; } = Engine.ContentFolders.Find();

    /// <summary>Whether clients can download the content as bundles. Off by default, because clients are installed with the same content.</summary>
    public bool OffersBundles { get; init; }

    /// <summary>Whether computer players write messages in the chat.</summary>
    public bool HasSpeakers { get; init; } = true;
}
