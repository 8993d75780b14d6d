using Engine;
using Engine.UI;

namespace Karvex.UI;

/// <summary>Sets the text colour of its toggle, depending on the toggle's state.</summary>
public sealed class UIToggleTransition : Component
{
    public Graphic? textGraphic;
    public Graphic? imageGraphic;
    public Color normalColor = Color.White;
    public Color selectedColor = Color.White;
    public Color disabledColor = Color.White;

    /// <summary>Whether <see cref="Disable"/> has been called. There is no way to restore the normal colours.</summary>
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
