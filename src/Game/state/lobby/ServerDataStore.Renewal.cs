using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// Determines whether the lobby's windows show outdated data. This is the case when a new day or week has begun, or when a battle or a formation
/// board has changed something. The data counts as outdated until all windows request it again, even if other responses arrive in between.
/// </summary>
public sealed partial class ServerDataStore
{
    private bool haveWindowsMissedSomething;
    private DateTime? windowsAreTrueUntil; // In server time. Null until the first account has been loaded.

    /// <summary>
    /// Whether the windows must request their data again. This is also the case if the end of the current day has moved to an earlier date, because a
    /// clock that was ahead has been corrected.
    /// </summary>
    public bool MustWindowsAskAnew =>
        haveWindowsMissedSomething || (windowsAreTrueUntil is { } end && end != CodeHelper.GetNextInitTime());

    public void LetWindowsAskAnew() => haveWindowsMissedSomething = true;

    /// <summary>Marks the windows' data as current. Call this when they request it.</summary>
    public void BeginAskingAnew() => (haveWindowsMissedSomething, windowsAreTrueUntil) = (false, CodeHelper.GetNextInitTime());
}
