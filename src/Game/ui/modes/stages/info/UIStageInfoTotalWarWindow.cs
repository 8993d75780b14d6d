using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Two squads go, one after the other; they are a preset of their own.</summary>
public sealed class UIStageInfoTotalWarWindow : UIStageInfoOnceWindow
{
    protected override StageBattleMode Mode => StageBattleMode.TotalWarMode;

    protected override PresetBattleMode PresetMode => PresetBattleMode.StageTotalWar;

    protected override EditSquadPagePlace Place => EditSquadPagePlace.StageTotalWar;

    public override void OpenWindow()
    {
        eventHandler.OnClick_SquadPresetNum(PresetMode, GameFixedConfig.TOTAL_WAR_SQUAD_PRESET_START_ID);
        base.OpenWindow();
    }

    public override void OnClick_Character() => eventHandler.OnClick_StageTotalWarEditSquad();
}

