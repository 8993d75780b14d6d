/*
 * Adds a tips button to the result window of a lost battle, hidden on opening and shown according
 * to the scene type in EndClearedRewardSlotDiction.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIBattleStageFailResultWindow : UIBattleStageResultWindow
{
    /// <summary>The button that opens the window with tips for growing stronger.</summary>
    public Button enhanceGuideBtn = null!;

    protected override bool HasWon => false;

    public override void OpenWindow()
    {
        base.OpenWindow();
        enhanceGuideBtn.Object.IsActive = false;
    }

    public void OnClick_HelpWindow() => iuiBattleEventHandler.OnClick_BattleHelpWindow();

    protected override bool IsFree(SceneObject way) => way == enhanceGuideBtn.Object || base.IsFree(way);

    protected override void EndClearedRewardSlotDiction()
    {
        // The base call refreshes the replay and next buttons, so these can appear after a defeat
        // too.
        base.EndClearedRewardSlotDiction();
        enhanceGuideBtn.Object.IsActive = SceneType.IsFoughtWithOwnHeroes();
    }
}
