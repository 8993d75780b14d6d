using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The formation with which another player defends.</summary>
public sealed class UIPvPOtherFormationWindow : UISquadWindowBase
{
    /// <summary>Set before the window opens.</summary>
    [SetByCode]
    public PvPType pvpType;

    public Button startSetFormationBtn = null!;

    protected override PresetBattleMode SquadMode => PresetBattleMode.PvPRankingOther;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.PvPRanking;

    protected override PvPType SquadPvPType => pvpType;

    public override void Refresh()
    {
        base.Refresh();
        SetRefusal(startSetFormationBtn, UIPvPInfoWindow.RefusalOfFormation(dataStore.GetPvPStatus(pvpType)));
    }

    public override void OnClick_SetFormation() => OnClick_StartSetFormation();

    public void OnClick_StartSetFormation() => eventHandler.OnClick_StartPvPSetFormation(pvpType);
}
