/*
 * Inherits everything from UIBattleWindowBase and declares no members of its own.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleItemShopWindow : UIBattleWindowBase;
