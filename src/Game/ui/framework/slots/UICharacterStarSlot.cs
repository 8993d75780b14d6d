using Engine;
using Engine.UI;
using Karvex.Battle;

namespace Karvex.UI.Slot;

/// <summary>A star. Rows of stars show grades, ratings and the results of stages.</summary>
public sealed class UICharacterStarSlot : Widget
{
    public Image starIcon = null!;
    public ScaleTween? tweenScale;
    public AlphaTween? tweenAlpha;
    public SceneObject starBtn = null!;
    public string effectName = "";

    /// <summary>The lowest grade at which the star is shown, or 0 if it is always shown.</summary>
    [SetByCode]
    public int grade;

    /// <summary>The position within a row of five stars, starting at 1.</summary>
    [SetByCode]
    public int position;

    /// <summary>Raised when the star has dropped into place.</summary>
    [SetByCode]
    public Action? onFinished;

    /// <summary>Raised when the star is tapped. Argument: the star's position in its row. Without a handler, touches pass through the star.</summary>
    [SetByCode]
    public Action<int>? onClickStar
    {
        get;
        set
        {
            field = value;
            starBtn.IsActive = value != null;
        }
    }

    private VisualEffect? visualEffect;

    protected override void OnCreate()
    {
        if (tweenScale == null) return;
        tweenScale.Enabled = false;
        tweenScale.Finished = Land;
    }

    /// <summary>Shows a new star that drops into place.</summary>
    public void Drop()
    {
        Object.IsActive = true;
        tweenScale?.Play();
        tweenAlpha?.Play();
    }

    public void OnClick_Star() => onClickStar?.Invoke(position);

    private void Land()
    {
        visualEffect ??= VisualEffectFactory.Instance.CreateEffect(effectName, Object, isPlay: false, isUIEffect: true);
        visualEffect?.Play();
        onFinished?.Invoke();
    }
}
