namespace Engine;

public interface IClipboard
{
    string Text { get; set; }
}

/// <summary>
/// A clipboard inside the program, for tests and for runs without a window, which must not change the system's clipboard.
/// </summary>
public sealed class OwnClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
