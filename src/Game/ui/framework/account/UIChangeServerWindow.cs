/*
 * Adds no members, so it behaves just as UILobbyWindowBase defines.
 */
namespace Karvex.UI.Window;

public sealed class UIChangeServerWindow : UILobbyWindowBase;
