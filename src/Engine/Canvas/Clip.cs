namespace Engine.UI;

/// <summary>Hides the parts of its descendants that lie outside its rectangle. These parts don't catch touches either.</summary>
public sealed class Clip : Widget;
