using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Chooses the squad whose formation is then set up on the board and saved for a mode.</summary>
public sealed class UISelectPresetFormationWindow : UISquadWindowBase
{
    public SavedFormationBattleMode battleMode;
    public int guildBossId;

    protected override PresetBattleMode SquadMode =>
        battleMode == SavedFormationBattleMode.PvP_TotalWar ? PresetBattleMode.PvPTotalWar : PresetBattleMode.PvPSetFormation;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.PvP;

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
