/*
 * Adds nothing to UIBattleWindowBase except a distinct type for this window.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleItemGetResultWindow : UIBattleWindowBase;
