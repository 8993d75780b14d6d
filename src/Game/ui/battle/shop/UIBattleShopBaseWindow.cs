using Engine;
using Engine.UI;
using Karvex.Global;

namespace Karvex.UI.Window;

/// <summary>The base class of windows with offers that open between two rounds. The player can slide the panel away to see the board.</summary>
public abstract class UIBattleShopBaseWindow : UIBattleWindowBase
{
    /// <summary>The button that slides the panel out of view and back. Its arrow shows the direction.</summary>
    public Button onOffBtn = null!;
    public SceneObject arrow = null!;

    /// <summary>The backdrop, which fills the whole screen behind the panel.</summary>
    public Image blocker = null!;

    /// <summary>The tween that slides the panel out of view when it opens, and back into view when it closes.</summary>
    public OpenCloseTween tween = null!;

    private bool isAside;

    private protected override IEnumerable<Graphic> Backdrops => [blocker];

    private protected override bool IsDark => !isAside;

    /// <summary>Opens the window. Its buttons ignore taps for a moment if the player is still tapping, for example on a banner.</summary>
    public override void OpenWindow()
    {
        base.OpenWindow();
        AwaitPause();
    }

    public override void OnBackKey() { }

    public void OnClick_OnOffBtn()
    {
        onOffBtn.Enabled = false;
        tween.Toggle();
        StepAside(tween.IsOpen);
    }

    /// <summary>Called when the player clicks the board while the panel is out of view. Explains why the board's buttons don't work.</summary>
    public void OnClick_Board()
    {
        if (onOffBtn.Object.IsActive) iuiBattleEventHandler.OnShowToastMessage(TextManagerExtension.GetText("OfferStillWaits"));
    }

    /// <summary>Called when the panel has slid out of view. Flips the arrow on the slide button, and enables the button again.</summary>
    public void TweenIntro() => Rest(270);

    /// <summary>Called when the panel has slid back into view. Flips the arrow on the slide button, and enables the button again.</summary>
    public void TweenExit() => Rest(90);

    private protected void StepAside(bool isAside)
    {
        this.isAside = isAside;
        blocker.GetComponent<Button>()!.IsInteractable = isAside;
        ShowDarkness();
    }

    private void Rest(float arrowAngle)
    {
        arrow.LocalRotation = arrowAngle;
        onOffBtn.Enabled = true;
    }
}
