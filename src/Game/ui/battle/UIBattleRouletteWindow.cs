/*
 * Relies entirely on UIBattleWindowBase and adds only its own type.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleRouletteWindow : UIBattleWindowBase;
