/*
 * Inherits all its behaviour, including heading and rewards, from UIBattleClearResultWindow.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleInfiniteTowerClearWindow : UIBattleClearResultWindow;
