namespace Engine.UI;

public sealed class Button : Control
{
    public ClickEvent OnClick { get; } = new();

    public override void Submit() => OnClick.Invoke();
}
