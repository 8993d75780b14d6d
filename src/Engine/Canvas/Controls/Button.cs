namespace Engine.UI;

public sealed class Button : Control
{
    /// <summary>Enter presses it in the window in front, when no other control uses the key.</summary>
    public bool IsDefault { get; set; }

    public ClickEvent OnClick { get; } = new();

    public override void Submit() => OnClick.Invoke();
}
