/*
 * Supplies TwoXMode to the base class, which does the rest, and uses the same squad preset as
 * normal stages.
 */
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIStageInfoTwoXWindow : UIStageInfoOnceWindow
{
    protected override StageBattleMode Mode => StageBattleMode.TwoXMode;

    protected override PresetBattleMode SquadMode => PresetBattleMode.Stage;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.Normal;
}
