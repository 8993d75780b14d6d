namespace Karvex.Desktop.Start;

/// <summary>An error that the user can fix, shown as one line.</summary>
internal sealed class StartFailure(string message) : Exception(message);
