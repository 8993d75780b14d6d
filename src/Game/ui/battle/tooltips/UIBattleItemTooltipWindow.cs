using Engine;

namespace Karvex.UI.Window;

public sealed partial class UIBattleItemTooltipWindow : UIBattleWindowBase
{
    [SetByCode]
    public int itemUid;
}
