using Engine;
using Karvex.Battle;

namespace Karvex.UI.Window;

/// <summary>Three offers after some rounds.</summary>
public sealed partial class UIBattleStageShopWindow : UIBattleWindowBase
{
    [SetByCode]
    public List<StageShopProductInfo> productInfos = [];

    /// <summary>Steps aside for what happens on the board, and comes back.</summary>
    public void ShowInner(bool isShow) => throw new NotImplementedException();
}
