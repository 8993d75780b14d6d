using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Determines whether the lobby's windows must reload their data, for example because a new day has begun.</summary>
public sealed partial class ServerDataStore
{
    private bool isMarkedOutdated;
    private DateTime? windowDataExpires; // The next end of a day or week when the data was loaded, in server time; null before that.

    /// <summary>Whether the windows must request their data again.</summary>
    public bool AreWindowsOutdated =>
        // An earlier date also counts as a new day, because the machine's clock may have been corrected.
        isMarkedOutdated || (windowDataExpires is { } end && end != CodeHelper.GetNextInitTime());

    public void MarkWindowsOutdated() => isMarkedOutdated = true;

    /// <summary>Resets <see cref="AreWindowsOutdated"/>. Call this before the windows reload, so that later changes aren't missed.</summary>
    public void MarkWindowsUpToDate() => (isMarkedOutdated, windowDataExpires) = (false, CodeHelper.GetNextInitTime());
}
