namespace Karvex.UI;

/// <summary>Where a figure goes among its siblings; the last two count from a given one.</summary>
public enum SiblingIndexType { First, Last, Next, Prev }
