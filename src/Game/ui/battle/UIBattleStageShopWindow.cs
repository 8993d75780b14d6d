/*
 * Declares a window type without own members, on top of UIBattleWindowBase.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleStageShopWindow : UIBattleWindowBase;
