using Engine;
using Karvex.Data.Client;

namespace Karvex.UI.Window;

/// <summary>One of three items is the reward of some rounds.</summary>
public sealed partial class UIBattleItemSelectWindow : UIBattleWindowBase
{
    [SetByCode]
    public List<ClientBattleItem> selectedItems = [];

    [SetByCode]
    public int itemGrade;

    /// <summary>How often an offer can still be changed for another.</summary>
    public void ChangeCount(int index, int count) => throw new NotImplementedException();
}
