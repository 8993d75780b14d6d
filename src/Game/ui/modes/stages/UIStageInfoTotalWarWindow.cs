/*
 * Declares a lobby window that relies wholly on its base class.
 */
namespace Karvex.UI.Window;

public sealed class UIStageInfoTotalWarWindow : UILobbyWindowBase;
