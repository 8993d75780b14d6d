namespace Karvex.Tools.Content.Atlases;

/// <summary>A fault in an art source; the message names file, place and expectation.</summary>
public sealed class ContentException(string message) : Exception(message);
