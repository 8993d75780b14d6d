using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose a squad. Its formation is then set up on the board and saved for a mode.</summary>
public sealed class UISelectPresetFormationWindow : UISquadWindowBase
{
    public SavedFormationBattleMode battleMode;
    public int guildBossId;
    public Label titleText = null!;
    public Button startBtn = null!;

    protected override PresetBattleMode SquadMode =>
        battleMode == SavedFormationBattleMode.PvP_TotalWar ? PresetBattleMode.PvPTotalWar : PresetBattleMode.PvPSetFormation;

    protected override string SquadChoice => battleMode.ToString();

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.PvP;

    public override void Refresh()
    {
        base.Refresh();
        // For a total war, don't ask the player to choose, because both squads are set up one after the other.
        titleText.Text = GetText(battleMode == SavedFormationBattleMode.PvP_TotalWar ? "Scene_304_Name" : "ChooseSquad");
        var areBothFull = SquadPresets.WithoutSharing(SquadMode).TrueForAll(IsFull);
        SetStart(startBtn, areBothFull ? "" : nameof(ClientErrorCode.ERROR_NOT_ENOUGH_PVP_TOTAL_WAR_SQUAD_MEMBER));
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
}
