/*
 * Represents a tab of the guild's member window.
 */
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIGuildMemberTab : UITypeTab<GuildMemberTabTye>;
