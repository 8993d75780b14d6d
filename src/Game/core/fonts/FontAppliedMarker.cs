using Engine;

/// <summary>Marks a label that already has the language's font, so that the font isn't set again.</summary>
public sealed class FontAppliedMarker : Component;
