using Engine;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Chooses the squad whose formation is then set up on the board and saved for a mode.</summary>
public sealed class UISelectPresetFormationWindow : UILobbyWindowBase
{
    public SavedFormationBattleMode battleMode;
    public int guildBossId;
    public SceneObject editSquadPagePivot = null!;

    private UIEditSquadPage? editSquadPage;

    public override void OpenWindow()
    {
        editSquadPage ??= CreatePage();
        editSquadPage.battleMode = battleMode == SavedFormationBattleMode.PvP_TotalWar ? PresetBattleMode.PvPTotalWar : PresetBattleMode.PvPSetFormation;
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        editSquadPage?.Refresh();
    }

    public void OnClick_StartSetFormation()
    {
        switch (battleMode)
        {
            case SavedFormationBattleMode.PvP_Normal: eventHandler.OnClick_StartPvPSetFormation(PvPType.Normal); break;
            case SavedFormationBattleMode.PvP_TotalWar: eventHandler.OnClick_StartPvPSetFormation(PvPType.TotalWar); break;
            case SavedFormationBattleMode.GuildRaid1: eventHandler.OnClick_StartRaidSetFormation(guildBossId); break;
            default: eventHandler.OnClick_SelectPresetFormation(battleMode); break;
        }
    }

    private UIEditSquadPage CreatePage()
    {
        var page = UIHelper.CreateEditSquadPage(editSquadPagePivot, null, dataStore, eventHandler, PresetBattleMode.PvPSetFormation);
        page.place = EditSquadPagePlace.PvP;
        return page;
    }
}
