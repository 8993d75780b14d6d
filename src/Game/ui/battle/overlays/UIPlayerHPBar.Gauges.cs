using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>Draws the gauges of the bar. Lost HP drains away slowly behind the remaining HP.</summary>
public sealed partial class UIPlayerHPBar
{
    /// <summary>The fraction of the whole gauge that drains away in a frame.</summary>
    private const float LostPerFrame = 0.005f;

    /// <summary>The parent of all gauges. Hidden until the unit fights.</summary>
    public SceneObject gauges = null!;

    public Image allyHPBarProgress = null!;
    public Image enemyHPBarProgress = null!;
    public Image allyHPBarProgressAnimation = null!;
    public Image enemyHPBarProgressAnimation = null!;
    public Image mpBarProgress = null!;

    /// <summary>The gauge for HP and shields together. It is full when they reach the unit's maximum HP.</summary>
    public Image shieldBarForward = null!;

    /// <summary>The gauge for the part of HP and shields that exceeds the unit's maximum HP.</summary>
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

    /// <param name="shieldTotalRate">HP including shields, as a fraction of the maximum HP.</param>
    /// <param name="shieldRate">Shields alone, as a fraction of the maximum HP.</param>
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
