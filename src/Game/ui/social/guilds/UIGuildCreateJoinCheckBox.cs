using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>Who may join: chosen when a guild is founded and when it is changed.</summary>
public sealed class UIGuildCreateJoinCheckBox : UITypeTab<GuildJoinType>;
