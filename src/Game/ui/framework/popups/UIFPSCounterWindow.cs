/*
 * Adds nothing to its base class except a window type of its own.
 */
namespace Karvex.UI.Window;

public sealed class UIFPSCounterWindow : UIWindowBase;
