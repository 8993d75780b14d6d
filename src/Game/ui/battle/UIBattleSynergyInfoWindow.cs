/*
 * Builds on UICommonWindowBase, not UIBattleWindowBase, and adds no members.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleSynergyInfoWindow : UICommonWindowBase;
