/*
 * Lists the battleground's rewards by passing them to UpdateSlots, which also runs the base
 * refresh.
 */
namespace Karvex.UI.Window;

public sealed class UIBattleGroundRewardInfoWindow : UIRankingRewardInfoWindow
{
    public override void Refresh() => UpdateSlots(dataStore.GetBattleGroundRankingReward());
}
