using System.Security.Cryptography.X509Certificates;

namespace Karvex.LocalServer;

public sealed record GameServerOptions
{
    /// <summary>Where the accounts are kept; without it they last as long as the server.</summary>
    public string? DataFolder { get; init; }

    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>Other machines reach the server only with a certificate: tokens travel with every request.</summary>
    public X509Certificate2? Certificate { get; init; }

    /// <summary>Decides all draws; without it they differ from run to run.</summary>
    public long? Seed { get; init; }

    /// <summary>UTC. A run with fixed steps gives the clock of its world.</summary>
    public Func<DateTime> Clock { get; init; } = static () => DateTime.UtcNow;

    /// <summary>Content folders, the last one on top; usually those of the program.</summary>
    public IReadOnlyList<string> Content { get; init; } = Engine.ContentFolders.Find();

    /// <summary>
    /// Offers the content as bundles to be downloaded. Off, as the clients come with the same content and would fetch what they have.
    /// </summary>
    public bool OffersBundles { get; init; }

    /// <summary>Computer players talk in the chat.</summary>
    public bool HasSpeakers { get; init; } = true;
}
