using Engine;

/// <summary>The label has got the font of the language and keeps it.</summary>
public sealed class FontAppliedMarker : Component;
