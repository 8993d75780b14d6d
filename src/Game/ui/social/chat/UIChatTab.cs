/*
 * Binds the generic UITypeTab to ChatTabType and inherits all its behaviour.
 */
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIChatTab : UITypeTab<ChatTabType>;
