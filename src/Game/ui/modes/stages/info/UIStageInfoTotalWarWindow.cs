using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Opens before a stage in total war mode. Two squads fight together, and a single preset contains both.</summary>
public sealed class UIStageInfoTotalWarWindow : UIStageInfoOnceWindow
{
    protected override StageBattleMode Mode => StageBattleMode.TotalWarMode;

    protected override PresetBattleMode SquadMode => PresetBattleMode.StageTotalWar;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.StageTotalWar;

    public override void OnClick_Character() => eventHandler.OnClick_StageTotalWarEditSquad();
}

