namespace Karvex.LocalServer.Storage;

/// <summary>A database row: one part of the saved state of a player, a guild or the server.</summary>
/// <param name="Text">The new content, or null to delete the row.</param>
internal sealed record Row(int Owner, string Name, byte[]? Text)
{
    /// <summary>
    /// In-memory updates to make once the vault has accepted the row. Until then, the request may still fail and be undone.
    /// </summary>
    public Action? OnGiven { get; private init; }

    /// <param name="step">The update to make. It must not throw.</param>
    public Row Then(Action step) => this with { OnGiven = OnGiven + step };
}
