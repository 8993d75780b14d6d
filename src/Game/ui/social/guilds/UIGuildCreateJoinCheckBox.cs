using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>An option that determines who can join the guild. Used for creating and for configuring a guild.</summary>
public sealed class UIGuildCreateJoinCheckBox : UITypeTab<GuildJoinType>;
