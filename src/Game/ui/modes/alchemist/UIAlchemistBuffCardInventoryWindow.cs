/*
 * Gives this window its own type, with its behaviour inherited from UILobbyWindowBase.
 */
namespace Karvex.UI.Window;

public sealed class UIAlchemistBuffCardInventoryWindow : UILobbyWindowBase;
