namespace Engine.UI;

/// <summary>Clips the descendants of its object to its rectangle, for both drawing and touches.</summary>
public sealed class Clip : Widget;
