using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Opens before a stage in total war mode, in which squads have sixteen heroes.</summary>
public sealed class UIStageInfoTotalWarWindow : UIStageInfoOnceWindow
{
    protected override StageBattleMode Mode => StageBattleMode.TotalWarMode;

    protected override PresetBattleMode SquadMode => PresetBattleMode.StageTotalWar;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.StageTotalWar;

    public override void OnClick_Character() => eventHandler.OnClick_StageTotalWarEditSquad();
}

