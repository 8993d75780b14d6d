using System.Collections.Concurrent;
using Engine;
using Karvex.LocalServer.Content;

namespace Karvex.LocalServer.Storage;

/// <summary>The tables and texts of a server. All servers in this process with the same content share them.</summary>
internal sealed class ServerTables
{
    private static readonly ConcurrentDictionary<string, ServerTables> known = new();

    private ServerTables(IReadOnlyList<string> folders)
    {
        var content = new ContentIndex(folders);
        FontCharacters = new(content);
        Data = ClientDataStore.Read(key => content.TryFind(key, out var file) ? new TextAsset(file.Name, file.ReadText()) : null, Texts.Use);
    }

    public ClientDataStore Data { get; }
    public ServerTexts Texts { get; } = new();
    public FontCharacters FontCharacters { get; }

    public static ServerTables Of(IReadOnlyList<string> folders) =>
        known.GetOrAdd(string.Join('\n', folders), static (_, read) => new ServerTables(read), folders);
}
