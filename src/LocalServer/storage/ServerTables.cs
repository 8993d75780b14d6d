using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Engine;
using Karvex.LocalServer.Content;

namespace Karvex.LocalServer.Storage;

/// <summary>The tables and texts of a server. All servers in this process with the same content share them.</summary>
internal sealed class ServerTables
{
    private const string Folder = "Assets/DesignData/CSV/";

    private static readonly ConcurrentDictionary<string, ServerTables> known = new();

    private ServerTables(IReadOnlyList<string> folders)
    {
        var content = new ContentIndex(folders);
        FontCharacters = new(content);
        Release = $"{ContentHost.ClientVersion} {HashOf(content)}";
        Data = ClientDataStore.Read(key => content.TryFind(key, out var file) ? new TextAsset(file.Name, file.ReadText()) : null, Texts.Use);
    }

    public ClientDataStore Data { get; }
    public ServerTexts Texts { get; } = new();
    public FontCharacters FontCharacters { get; }

    /// <summary>The version and a hash of the tables. If either changes, players must sign in again to see the new prices.</summary>
    public string Release { get; }

    public static ServerTables Of(IReadOnlyList<string> folders) =>
        known.GetOrAdd(string.Join('\n', folders), static (_, read) => new ServerTables(read), folders);

    private static string HashOf(ContentIndex content)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var key in content.Keys.Where(static key => key.StartsWith(Folder, StringComparison.Ordinal)).Order(StringComparer.Ordinal))
            if (content.TryFind(key, out var file)) hash.AppendData(Encoding.UTF8.GetBytes(file.ReadText()));
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
