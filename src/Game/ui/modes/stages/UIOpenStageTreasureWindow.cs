/*
 * Declares a lobby window that adds nothing to its base class.
 */
namespace Karvex.UI.Window;

public sealed class UIOpenStageTreasureWindow : UILobbyWindowBase;
