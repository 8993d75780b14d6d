using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>Its gauges. Health that is lost stays visible for a moment and runs out behind the rest.</summary>
public sealed partial class UIPlayerHPBar
{
    /// <summary>Share of the whole gauge that runs out in a frame, at any speed of the battle.</summary>
    private const float LostPerFrame = 0.005f;

    /// <summary>All of them. Who waits for the round shows no more than a grade.</summary>
    public SceneObject gauges = null!;

    public Image allyHPBarProgress = null!;
    public Image enemyHPBarProgress = null!;
    public Image allyHPBarProgressAnimation = null!;
    public Image enemyHPBarProgressAnimation = null!;
    public Image mpBarProgress = null!;

    /// <summary>Health and shield, up to the whole gauge.</summary>
    public Image shieldBarForward = null!;

    /// <summary>What of them goes beyond it.</summary>
    public Image shieldBarRewind = null!;

    private float lostRate;
    private bool isAnimate;

    public void ChangeHP(int damageValue, float hpRate)
    {
        lostRate = allyHPBarProgress.FillAmount;
        allyHPBarProgress.FillAmount = enemyHPBarProgress.FillAmount = hpRate;
        isAnimate = true;
        ShowLost();
    }

    public void ChangeMP(float mpRate) => mpBarProgress.FillAmount = mpRate;

    /// <summary>Both are shares of the maximum health.</summary>
    public void ChangeShield(float shieldTotalRate, float shieldRate)
    {
        shieldBarForward.Enabled = shieldBarRewind.Enabled = shieldRate > 0;
        shieldBarForward.FillAmount = shieldTotalRate;
        shieldBarRewind.FillAmount = shieldTotalRate - 1;
    }

    private void StepLostHealth()
    {
        var goal = allyHPBarProgress.FillAmount;
        if (!isAnimate || goal >= lostRate) return;
        lostRate = Math.Max(lostRate - LostPerFrame, goal);
        isAnimate = lostRate > goal;
        ShowLost();
    }

    private void ShowLost() => allyHPBarProgressAnimation.FillAmount = enemyHPBarProgressAnimation.FillAmount = lostRate;
}
