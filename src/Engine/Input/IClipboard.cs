namespace Engine;

public interface IClipboard
{
    string Text { get; set; }
}

/// <summary>Stands in where the system's clipboard must not be touched: headless runs and tests.</summary>
public sealed class OwnClipboard : IClipboard
{
    public string Text { get; set; } = "";
}
