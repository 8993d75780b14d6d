using Engine;
using Karvex.Data.Client;

namespace Karvex.UI.Window;

/// <summary>What fell in a round. The first one is the player's.</summary>
public sealed partial class UIBattleItemGetResultWindow : UIBattleWindowBase
{
    [SetByCode]
    public List<ClientBattleItem> selectedItems = [];
}
