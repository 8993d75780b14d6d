using Engine;
using Engine.UI;
using Karvex.Global;

namespace Karvex.UI.Window;

/// <summary>Offers that must be answered, but can slide aside while the player looks at the board.</summary>
public abstract class UIBattleShopBaseWindow : UIBattleWindowBase
{
    /// <summary>Slides the panel away and back, where its arrow points.</summary>
    public Button onOffBtn = null!;
    public SceneObject arrow = null!;

    /// <summary>The whole screen behind the panel.</summary>
    public Image blocker = null!;

    /// <summary>Open while the panel is out of sight.</summary>
    public OpenCloseTween tween = null!;

    private bool isAside;

    private protected override IEnumerable<Graphic> Backdrops => [blocker];

    private protected override bool IsDark => !isAside;

    /// <summary>It comes after a round, whose banner is tapped away anywhere: nobody takes anything unread.</summary>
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

    /// <summary>While the panel is out of sight, the lit buttons of the board look as if they could be used.</summary>
    public void OnClick_Board()
    {
        if (onOffBtn.Object.IsActive) iuiBattleEventHandler.OnShowToastMessage(TextManagerExtension.GetText("OfferStillWaits"));
    }

    /// <summary>The panel is out of sight.</summary>
    public void TweenIntro() => Rest(270);

    /// <summary>The panel is back.</summary>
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
