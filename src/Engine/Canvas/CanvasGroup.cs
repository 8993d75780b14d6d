namespace Engine.UI;

/// <summary>Fades a part of the canvas and says whether it can be used.</summary>
public sealed class CanvasGroup : Component, IHasAlpha
{
    public float Alpha { get; set; } = 1;

    /// <summary>Off: the controls below do nothing.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Off: touches go through to what lies behind.</summary>
    public bool BlocksTouches { get; set; } = true;
}
