using Engine;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>Offers that must be answered, but can slide aside while the player looks at the board.</summary>
public abstract class UIBattleShopBaseWindow : UIBattleWindowBase
{
    private const float Darkness = 0.78f;

    /// <summary>An arrow that slides the panel away and back.</summary>
    public Button onOffBtn = null!;

    /// <summary>The whole screen behind the panel.</summary>
    public Image blocker = null!;

    /// <summary>Open while the panel is out of sight.</summary>
    public OpenCloseTween tween = null!;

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
        onOffBtn.Object.LocalRotation = arrowAngle;
        onOffBtn.Enabled = true;
        blocker.Alpha = darkness;
    }
}
