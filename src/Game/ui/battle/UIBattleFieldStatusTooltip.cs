/*
 * Gives this tooltip its own window type; all behavior comes from UIBattleWindowBase.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleFieldStatusTooltip : UIBattleWindowBase;
