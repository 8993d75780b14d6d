using Engine;
using Engine.UI;
using Karvex.Battle;

namespace Karvex.UI.Slot;

/// <summary>One star of a hero's, pet's or artifact's grade, or of a score.</summary>
public sealed class UICharacterStarSlot : Widget
{
    public Image starIcon = null!;
    public ScaleTween? tweenScale;
    public AlphaTween? tweenAlpha;
    public SceneObject starBtn = null!;
    public string effectName = "";

    /// <summary>Shown from this grade on; 0 for always.</summary>
    [SetByCode]
    public int grade;

    /// <summary>Within its row, from 1.</summary>
    [SetByCode]
    public int position;

    /// <summary>It has landed.</summary>
    [SetByCode]
    public Action? onFinished;

    /// <summary>Takes the position. Without it a touch belongs to what the star lies on.</summary>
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

    /// <summary>Shows a new star, which falls into its place.</summary>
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
