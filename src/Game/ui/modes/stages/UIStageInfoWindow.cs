/*
 * Declares a lobby window with only the inherited behaviour.
 */
namespace Karvex.UI.Window;

public sealed class UIStageInfoWindow : UILobbyWindowBase;
