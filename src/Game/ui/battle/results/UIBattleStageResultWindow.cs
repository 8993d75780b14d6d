/*
 * Adds replay and next-stage buttons, with their entrance prices, to the result window. OpenWindow
 * hides both, and they stay hidden until EndClearedRewardSlotDiction calls RefreshBtns. Clicks are
 * passed to iuiBattleEventHandler, so no battle starts here.
 */
using Engine.UI;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The base class of the result windows of stages and dungeons. After a stage, the player can replay it or start the next one.</summary>
public abstract class UIBattleStageResultWindow : UIBattleClearResultWindow
{
    public Label entrancePointText = null!;
    public Label nextStageEntrancePointText = null!;
    public Button replayBtn = null!;
    public Button nextBtn = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        replayBtn.Object.IsActive = nextBtn.Object.IsActive = false;
    }

    public void OnClick_Replay() => iuiBattleEventHandler.OnClick_ReplayStageBattleBtn();

    public void OnClick_NextBtn() => iuiBattleEventHandler.OnClick_NextStageBattleBtn();

    protected override void EndClearedRewardSlotDiction() => RefreshBtns();

    protected void RefreshBtns()
    {
        // In other scenes this returns early, so the buttons stay hidden and the labels keep their
        // text.
        if (Scene is not { ESceneType: SceneType.Stage } scene) return;
        var next = ClientDataStore.Instance.GetNextBattleScene(scene.Id);
        var owned = commonDataStore.GetAccount().entrancePoint;
        entrancePointText.Text = CodeHelper.GetPriceText(scene.EntrancePoint, owned);
        nextStageEntrancePointText.Text = next == null ? "" : CodeHelper.GetPriceText(next.EntrancePoint, owned);
        // Owning exactly the price is enough: with a price of 10, 10 points allow a replay and 9
        // don't.
        var canPlayOn = !scene.IsTutorialScene() && owned >= scene.EntrancePoint
            && ClientLocalDataStore.Instance.StageBattleMode == StageBattleMode.NormalMode;
        replayBtn.Object.IsActive = canPlayOn;
        // Without a following stage, next is null and only the replay can be offered.
        nextBtn.Object.IsActive = canPlayOn && next != null
            && commonDataStore.IsStageClear(StageBattleMode.NormalMode, ClientLocalDataStore.Instance.SelectedWorldDifficulty, scene.Id);
    }
}
