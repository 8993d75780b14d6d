using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>The icon for one of the player's lives in a run.</summary>
public sealed class UIBattleStateFailGameLifeSlot : Widget
{
    public Image lifeImage = null!;

    /// <summary>The X mark on a lost life.</summary>
    public Image xMark = null!;
    public ScaleTween tweenScale = null!;

    /// <summary>The position of this life in the row of lives, counted from 1.</summary>
    [SetByCode]
    public int index;

    [SetByCode]
    public Action? onFinishTweenScale;

    public void OnFinishTweenScale() => onFinishTweenScale?.Invoke();

    public void Show(bool isLost, bool isLostNow)
    {
        xMark.Enabled = isLost;
        tweenScale.Enabled = false;
        xMark.Object.LocalScale = new(1);
        lifeImage.IsGrey = isLost && !isLostNow;
        if (isLostNow) tweenScale.Play();
    }
}
