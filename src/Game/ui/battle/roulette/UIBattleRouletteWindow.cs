using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public enum RouletteDrawState
{
    Ready = 0,
    Started = 1,
    Finished = 2,
}

/// <summary>The roulette of a battle. The battle's controller stores its wheel with the run and puts it back.</summary>
public sealed partial class UIBattleRouletteWindow : UIBattleWindowBase
{
    /// <summary>
    /// Real seconds in which a won prize is only looked at: the next spin costs
    /// gold, and its button comes where the one to skip was.
    /// </summary>
    private const float PrizeTime = 1;

    public Image backdrop = null!;
    public UIRouletteWheel wheel = null!;

    /// <summary>Catches touches while the wheel turns.</summary>
    public SceneObject wheelBlocker = null!;
    public Button rouletteBtn = null!;
    public Label rouletteBtnText = null!;
    public Button exitBtn = null!;
    public Button skipBtn = null!;
    public UIBattleRouletteWedge resultWedge = null!;
    public SceneObject resultObj = null!;
    public ScaleTween resultTween = null!;
    public Label costText = null!;

    /// <summary>The prize of a wheel that still turns.</summary>
    [SetByCode]
    public ClientBattleRoulette? selectedRouletteData;

    [SetByCode]
    public RouletteDrawState drawState;

    private int drawnIndex;

    private protected override IEnumerable<Graphic> Backdrops => [backdrop];

    public override void OpenWindow()
    {
        base.OpenWindow();
        (drawState, selectedRouletteData) = (RouletteDrawState.Ready, null);
        wheel.RemoveOnSpinFinishedAction(FinishWheel);
        wheel.AddOnSpinFinishedAction(FinishWheel);
        resultObj.IsActive = false;
        ShowTurning(false);
        if (isRefreshData) DrawWedges();
        LayWedges();
        ShowPrice();
    }

    public override void Refresh()
    {
        base.Refresh();
        RefreshPrizes();
    }

    private bool CanSpin => battleDataStore.GetPlayRouletteCount() > 0 && battleDataStore.GetBattleGold() >= commonDataStore.Prices.RouletteTurn;

    /// <summary>Spins would be left behind for good: no button on the board opens the wheel again.</summary>
    private bool IsLastChance => rouletteBtn.IsInteractable && !battleDataStore.GetCurrentSceneType().IsFormationRouletteBtnEnabled();

    public override void OnBackKey()
    {
        if (exitBtn.IsInteractable && !IsLastChance) BackWindow();
    }

    public override void BackWindow()
    {
        if (IsLastChance) iuiBattleEventHandler.OnClick_LeaveRoulette();
        else base.BackWindow();
    }

    public void OnClick_WheelStart()
    {
        if (drawnRouletteData.Count == 0) return;
        resultObj.IsActive = false;
        drawState = RouletteDrawState.Started;
        drawnIndex = World.Rules.Below(0, drawnRouletteData.Count);
        wheel.Spin(drawnIndex);
        ShowTurning(true);
        rouletteBtn.SetEnable(false);
        selectedRouletteData = drawnRouletteData[drawnIndex];
        RemoveFromPool(selectedRouletteData);
        iuiBattleEventHandler.OnClick_RouletteWheelStart(drawnIndex);
    }

    public void OnClick_SkipWheel() => wheel.SkipSpin();

    public void FinishWheel()
    {
        PlaySound(UISoundEffectType.Roulette_End);
        drawState = RouletteDrawState.Finished;
        skipBtn.Object.IsActive = false;
        resultObj.IsActive = true;
        resultTween.Play();
        if (selectedRouletteData is { } prize) Win(prize);
        StartRoutine(OfferNextSpin());
    }

    /// <summary>Whoever can pay for it sees first what it can bring. For others the last prize stays under the pointer.</summary>
    private IEnumerator<Wait> OfferNextSpin()
    {
        yield return Wait.RealSeconds(PrizeTime);
        if (CanSpin)
        {
            wheel.TurnBack();
            yield return Wait.Until(() => wheel.IsBack);
            LayWedges();
            wheel.newPrizesTween.Play();
        }

        ShowTurning(false);
        ShowPrice();
    }

    /// <summary>The next wheel is drawn before the prize is reported, so that the run is stored with it while spins are left.</summary>
    private void Win(ClientBattleRoulette prize)
    {
        (isRefreshData, selectedRouletteData) = (true, null);
        resultWedge.SetSlot(prize, true);
        if (battleDataStore.GetPlayRouletteCount() > 0)
        {
            DrawWedges();
            drawState = RouletteDrawState.Ready;
        }

        iuiBattleEventHandler.OnDrawn_Roulette(prize);
    }

    private void ShowTurning(bool isTurning)
    {
        wheelBlocker.IsActive = skipBtn.Object.IsActive = isTurning;
        rouletteBtn.Object.IsActive = !isTurning;
        exitBtn.SetEnable(!isTurning);
    }

    /// <summary>The next spin costs gold, and its button comes where the banner of the round, or the last spin, was tapped away.</summary>
    private void ShowPrice()
    {
        AwaitPause();
        costText.Text = commonDataStore.Prices.RouletteTurn.ToString();
        rouletteBtn.SetEnable(CanSpin);
        rouletteBtnText.Text = $"{GetText("PlayRoulette")} ({string.Format(GetText("CanCountDesc"), battleDataStore.GetPlayRouletteCount())})";
    }
}
