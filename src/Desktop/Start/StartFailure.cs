namespace Karvex.Desktop.Start;

/// <summary>An error that the user can fix. Only its message is shown.</summary>
internal sealed class StartFailure(string message) : Exception(message);
