/*
 * Declares a lobby window with no behaviour beyond its base class.
 */
namespace Karvex.UI.Window;

public sealed class UIGuildEmblemWindow : UILobbyWindowBase;
