namespace Karvex.LocalServer.Storage;

/// <summary>A part of the state of one owner as it stands on disk; without a text it is deleted.</summary>
internal sealed record Row(int Owner, string Name, byte[]? Text)
{
    /// <summary>What follows in memory once the vault has the row. Until then all that belongs to it may still fail and be undone.</summary>
    public Action? OnGiven { get; private init; }

    /// <param name="step">Must not fail.</param>
    public Row Then(Action step) => this with { OnGiven = OnGiven + step };
}
