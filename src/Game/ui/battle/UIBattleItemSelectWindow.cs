/*
 * A separate window type whose whole behavior is inherited from UIBattleWindowBase.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleItemSelectWindow : UIBattleWindowBase;
