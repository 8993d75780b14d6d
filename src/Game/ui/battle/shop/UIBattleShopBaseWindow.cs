using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>Offers that must be answered, but can slide aside while the player looks at the board.</summary>
public abstract class UIBattleShopBaseWindow : UIBattleWindowBase
{
    private const float Darkness = 0.78f;

    /// <summary>Slides the panel away and back, where its arrow points.</summary>
    public Button onOffBtn = null!;
    public SceneObject arrow = null!;

    /// <summary>The whole screen behind the panel.</summary>
    public Image blocker = null!;

    /// <summary>Open while the panel is out of sight.</summary>
    public OpenCloseTween tween = null!;

    public override void OnBackKey() { }

    public void OnClick_OnOffBtn()
    {
        onOffBtn.Enabled = false;
        tween.Toggle();
        if (!tween.IsOpen) blocker.Alpha = Darkness;
    }

    /// <summary>The panel is out of sight.</summary>
    public void TweenIntro() => Rest(270, 0);

    /// <summary>The panel is back.</summary>
    public void TweenExit() => Rest(90, Darkness);

    private void Rest(float arrowAngle, float darkness)
    {
        arrow.LocalRotation = arrowAngle;
        onOffBtn.Enabled = true;
        blocker.Alpha = darkness;
    }
}
