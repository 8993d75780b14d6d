using Engine;
using Engine.UI;

namespace Karvex.UI.Slot;

/// <summary>One life of a run.</summary>
public sealed class UIBattleStateFailGameLifeSlot : Widget
{
    public Image lifeImage = null!;

    /// <summary>Crosses the life out.</summary>
    public Image xMark = null!;
    public ScaleTween tweenScale = null!;

    /// <summary>From 1.</summary>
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
