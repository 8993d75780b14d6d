namespace Engine;

public interface IClipboard
{
    string Text { get; set; }
}

/// <summary>A clipboard for runs without a window and for tests, which must not change the system's clipboard.</summary>
public sealed class OwnClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
