using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class ClientLocalDataStore
{
    /// <summary>The emblem that the player is composing, with an image id for each part.</summary>
    public Dictionary<GuildEmblemImageType, int> GuildEmblemInfos { get; set; } = [];

    public void SetGuildEmblem(GuildEmblemImageType part, int id) => GuildEmblemInfos[part] = id;

    /// <summary>
    /// Returns the emblem in the server's format: the id of the pattern, "@", and the id of the background.
    /// </summary>
    public string GetEmblemInfoStr()
    {
        GuildEmblemInfos.TryAdd(GuildEmblemImageType.Background, 1);
        GuildEmblemInfos.TryAdd(GuildEmblemImageType.Pattern, 1);
        return string.Join('@', GuildEmblemInfos.OrderBy(part => part.Key).Select(part => part.Value));
    }

    private void ResetGuildEmblem()
    {
        SetGuildEmblem(GuildEmblemImageType.Background, 1);
        SetGuildEmblem(GuildEmblemImageType.Pattern, 1);
    }
}
