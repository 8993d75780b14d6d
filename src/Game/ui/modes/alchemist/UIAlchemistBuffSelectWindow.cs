/*
 * Gives this window its own type and takes its behaviour from UILobbyWindowBase.
 */
namespace Karvex.UI.Window;

public sealed class UIAlchemistBuffSelectWindow : UILobbyWindowBase;
