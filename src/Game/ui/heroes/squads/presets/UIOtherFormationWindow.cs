using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Shows the squad of another player, which can't be changed.</summary>
public sealed class UIOtherFormationWindow : UISquadWindowBase
{
    protected override PresetBattleMode SquadMode => PresetBattleMode.None;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.BattlePowerRanking;

    /// <summary>The id of the preset in the other player's account. It is needed to find the squad's masteries.</summary>
    protected override int GivenPreset => dataStore.GetServerOtherBattleFormation().battleFormation.FirstOrDefault()?.presetId ?? 0;
}
