namespace Engine.UI;

public sealed class Button : Control
{
    /// <summary>Whether Enter presses this button if its window is in front and no other control handles the key.</summary>
    public bool IsDefault { get; set; }

    public ClickEvent OnClick { get; } = new();

    public override void Submit() => OnClick.Invoke();
}
