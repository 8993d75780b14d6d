namespace Engine.UI;

/// <summary>Makes a part of the canvas transparent, or disables its controls.</summary>
public sealed class CanvasGroup : Component, IHasAlpha
{
    public float Alpha { get; set; } = 1;

    /// <summary>Whether buttons, toggles and drop-downs in this part of the canvas react to input. They look the same either way.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether this part of the canvas can catch touches. If not, touches reach the objects behind it.</summary>
    public bool BlocksTouches { get; set; } = true;
}
