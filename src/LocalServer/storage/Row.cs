namespace Karvex.LocalServer.Storage;

/// <summary>A part of the state of one owner as it stands on disk; without a text it is deleted.</summary>
internal sealed record Row(int Owner, string Name, byte[]? Text);
