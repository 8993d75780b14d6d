/*
 * Distinguishes this window by type alone; UIBattleWindowBase supplies its behavior.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleItemTooltipWindow : UIBattleWindowBase;
