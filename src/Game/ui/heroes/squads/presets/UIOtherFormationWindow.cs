using Engine;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The squad of another player, only to be looked at.</summary>
public sealed class UIOtherFormationWindow : UILobbyWindowBase
{
    public SceneObject editSquadPagePivot = null!;

    private UIEditSquadPage? editSquadPage;

    public override void OpenWindow()
    {
        editSquadPage ??= CreatePage();
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        editSquadPage?.Refresh();
    }

    private UIEditSquadPage CreatePage()
    {
        var page = UIHelper.CreateEditSquadPage(editSquadPagePivot, null, dataStore, eventHandler, PresetBattleMode.None);
        page.place = EditSquadPagePlace.BattlePowerRanking;
        return page;
    }
}
