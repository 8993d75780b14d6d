namespace Karvex.Desktop.Start;

/// <summary>Something that the person at the keyboard can put right; shown as one line.</summary>
internal sealed class StartFailure(string message) : Exception(message);
