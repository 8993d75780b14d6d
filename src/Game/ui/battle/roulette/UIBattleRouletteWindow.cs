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

/// <summary>The battle roulette, a wheel that gives a random prize. The prizes on the wheel are saved with the run.</summary>
public sealed partial class UIBattleRouletteWindow : UIBattleWindowBase
{
    /// <summary>How long a prize is shown before the next spin is prepared, in seconds of unscaled time.</summary>
    private const float PrizeTime = 1;

    public Image backdrop = null!;
    public UIRouletteWheel wheel = null!;

    /// <summary>The area that catches touches while the wheel turns.</summary>
    public SceneObject wheelBlocker = null!;
    public Button rouletteBtn = null!;
    public Label rouletteBtnText = null!;
    public Button exitBtn = null!;
    public Button skipBtn = null!;
    public UIBattleRouletteWedge resultWedge = null!;
    public SceneObject resultObj = null!;
    public ScaleTween resultTween = null!;
    public Label costText = null!;

    /// <summary>The prize of the current spin, or null if the wheel isn't turning.</summary>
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

    /// <summary>Whether the player would lose the remaining spins by leaving, because the preparation screen has no roulette button.</summary>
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
        drawnIndex = World.GameRandom.Below(0, drawnRouletteData.Count);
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

    /// <summary>Prepares the next spin. If the player can spin again, the wheel turns back and shows the new prizes.</summary>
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

    /// <summary>Gives the player the prize. Chooses the next prizes first, so that they are saved with the run.</summary>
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

    private void ShowPrice()
    {
        // Ignore accidental taps on the buttons, because the player may still be tapping on a banner, or to skip the last spin.
        AwaitPause();
        costText.Text = commonDataStore.Prices.RouletteTurn.ToString();
        rouletteBtn.SetEnable(CanSpin);
        rouletteBtnText.Text = AddNote(GetText("PlayRoulette"),
            string.Format(GetText("CanCountDesc"), battleDataStore.GetPlayRouletteCount()));
    }
}
