namespace Engine.UI;

/// <summary>Clips the drawing of its descendants to its rectangle. Touches outside the rectangle don't reach them either.</summary>
public sealed class Clip : Widget;
