using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The formation with which another player defends.</summary>
public sealed class UIPvPOtherFormationWindow : UILobbyWindowBase
{
    /// <summary>Set before the window opens.</summary>
    [SetByCode]
    public PvPType pvpType;

    public SceneObject editSquadPagePivot = null!;
    public Button startSetFormationBtn = null!;

    private UIEditSquadPage? editSquadPage;

    public override void OpenWindow()
    {
        if (editSquadPage == null)
        {
            editSquadPage = UIHelper.CreateEditSquadPage(editSquadPagePivot, null, dataStore, eventHandler, PresetBattleMode.PvPRankingOther);
            editSquadPage.place = EditSquadPagePlace.PvPRanking;
        }

        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        startSetFormationBtn.SetEnable(dataStore.GetPvPStatus(pvpType) is { setFormationCount: > 0 });
        if (editSquadPage == null) return;
        editSquadPage.pvpType = pvpType;
        editSquadPage.Refresh();
    }

    public void OnClick_StartSetFormation() => eventHandler.OnClick_StartPvPSetFormation(pvpType);
}
