namespace Engine.UI;

/// <summary>Sets the transparency of a part of the canvas and whether the player can interact with it.</summary>
public sealed class CanvasGroup : Component, IHasAlpha
{
    public float Alpha { get; set; } = 1;

    /// <summary>Whether the controls in this part of the canvas react to the player.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether this part of the canvas catches touches. If not, touches reach whatever is behind it.</summary>
    public bool BlocksTouches { get; set; } = true;
}
