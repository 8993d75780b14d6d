namespace Engine.UI;

/// <summary>Whatever lies below this node is seen and touched only inside its rectangle.</summary>
public sealed class Clip : Widget;
