/*
 * Represents a tab for one image type of the emblem.
 */
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIGuildEmblemTab : UITypeTab<GuildEmblemImageType>;
