namespace Karvex.UI;

/// <summary>The draw order of a figure among its siblings. Next and Prev are relative to a given sibling.</summary>
public enum SiblingIndexType { First, Last, Next, Prev }
