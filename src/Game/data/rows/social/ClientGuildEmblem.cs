/*
 * Holds one emblem part; assigning the ImageType text also sets EImageType, which keeps its
 * default value until then.
 */
using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A part of a guild emblem.</summary>
public sealed class ClientGuildEmblem
{
    public string ImageType { get; set { field = value; EImageType = Cell.Enum<GuildEmblemImageType>(value); } } = "";
    public GuildEmblemImageType EImageType { get; private set; }

    public int Id { get; set; }
    public string ResourceName { get; set; } = "";
}
