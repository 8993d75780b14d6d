using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The squad of another player, only to be looked at.</summary>
public sealed class UIOtherFormationWindow : UISquadWindowBase
{
    protected override PresetBattleMode SquadMode => PresetBattleMode.None;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.BattlePowerRanking;

    /// <summary>Under the number that it has there: its masteries are found by that.</summary>
    protected override int GivenPreset => dataStore.GetServerOtherBattleFormation().battleFormation.FirstOrDefault()?.presetId ?? 0;
}
