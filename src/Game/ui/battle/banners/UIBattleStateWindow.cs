using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIBattleStateWindow : UIBattleWindowBase
{
    public BattleUIState state;
    public int round;
}
