/*
 * Represents a tab that switches between joining and creating a guild.
 */
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIGuildJoinTab : UITypeTab<GuildJoinTabType>;
