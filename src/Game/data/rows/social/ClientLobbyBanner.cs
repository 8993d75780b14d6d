/*
 * Describes one lobby banner, mostly as plain values. Only LinkType does work when assigned: its
 * setter keeps the text and parses it into ELinkType, which other classes can't set directly.
 */
using Karvex.Misc;

namespace Karvex.Data.Client;

public sealed class ClientLobbyBanner
{
    public int Id { get; set; }
    public string AtlasName { get; set; } = "";
    public string ImgName { get; set; } = "";
    public string TextKey { get; set; } = "";
    public string IconAtlas { get; set; } = "";
    public string IconImage { get; set; } = "";

    public string LinkType { get; set { field = value; ELinkType = Cell.Enum<LobbyBannerType>(value); } } = "";
    public LobbyBannerType ELinkType { get; private set; }

    /// <summary>The product that a shop banner advertises; 0 for other banners.</summary>
    public int LinkId { get; set; }
}
