using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>Colours the text of its toggle by the toggle's state.</summary>
public sealed class UIToggleTransition : Component
{
    public Graphic? textGraphic;
    public Graphic? imageGraphic;
    public Color normalColor = Color.White;
    public Color selectedColor = Color.White;
    public Color disabledColor = Color.White;

    /// <summary>Stays on for good once it is set.</summary>
    private bool isDisabled;
    private Toggle? toggle;

    protected override void OnCreate()
    {
        toggle = GetComponent<Toggle>();
        if (toggle == null || textGraphic == null) return;
        textGraphic.Color = normalColor;
        toggle.OnValueChanged.Add(_ => ShowColor());
    }

    protected override void OnEnabled() => ShowColor();

    public void Disable()
    {
        isDisabled = true;
        if (textGraphic != null) textGraphic.Color = disabledColor;
        if (imageGraphic != null) imageGraphic.IsGrey = true;
    }

    private void ShowColor()
    {
        if (textGraphic != null)
            textGraphic.Color = isDisabled ? disabledColor : toggle is { IsOn: true } ? selectedColor : normalColor;
    }
}
