/*
 * Declares a lobby window with no members of its own.
 */
namespace Karvex.UI.Window;

public sealed class UIStageInfoTwoXWindow : UILobbyWindowBase;
