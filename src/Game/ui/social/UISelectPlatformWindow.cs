/*
 * Gives UILoginWindowBase a concrete type without adding members of its own.
 */
namespace Karvex.UI.Window;

public sealed class UISelectPlatformWindow : UILoginWindowBase;
