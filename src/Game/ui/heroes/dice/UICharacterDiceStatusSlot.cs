using Engine;
using Engine.UI;
using Karvex.Battle;

namespace Karvex.UI.Slot;

/// <summary>Shows a hero's dice line (a random stat bonus). The player may still have to unlock or roll the line.</summary>
public sealed class UICharacterDiceStatusSlot : Widget
{
    public Image gradeImage = null!;
    public Label gradeText = null!;
    public Label statusText = null!;
    public Label notOpenDesc = null!;
    public Label notDiceDesc = null!;

    /// <summary>The button that locks or unlocks the dice line. A locked line doesn't change when the player rolls again.</summary>
    public Button frameBtn = null!;
    public Image lockImage = null!;
    public SceneObject effectPivot = null!;
    public string effectName = "";

    /// <summary>The number of the dice line, starting at 1.</summary>
    [SetByCode]
    public int order;

    [SetByCode]
    public Action<int>? onClickToggleLock;

    private VisualEffect? visualEffect;

    protected override void OnCreate() =>
        visualEffect = VisualEffectFactory.Instance.CreateEffect(effectName, effectPivot, isPlay: false, isUIEffect: true);

    public void Clear() => Show(hasLine: false);

    public void ShowLine() => Show(hasLine: true);

    public void PlayEffect() => visualEffect?.Play();

    public void OnClick_ToggleLock() => onClickToggleLock?.Invoke(order);

    private void Show(bool hasLine)
    {
        gradeImage.Object.IsActive = gradeText.Object.IsActive = statusText.Object.IsActive = frameBtn.Object.IsActive = hasLine;
        notOpenDesc.Object.IsActive = notDiceDesc.Object.IsActive = false;
    }
}
