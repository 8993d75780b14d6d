using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// Determines whether the lobby's windows show outdated data. This is the case when a new day or week has begun, or when a battle or a formation
/// scene has changed something. The data counts as outdated until all windows request it again, even if other responses arrive in between.
/// </summary>
public sealed partial class ServerDataStore
{
    private bool haveWindowsMissedSomething;
    private DateTime? windowsAreTrueUntil; // The end of the current day in server time, or null until the first account has been loaded.

    /// <summary>
    /// Whether the windows must request their data again, because something has changed or a new day has begun. If a clock that was ahead has been
    /// corrected, this also counts as a new day.
    /// </summary>
    public bool MustWindowsAskAnew =>
        haveWindowsMissedSomething || (windowsAreTrueUntil is { } end && end != CodeHelper.GetNextInitTime());

    public void LetWindowsAskAnew() => haveWindowsMissedSomething = true;

    /// <summary>Marks the windows' data as current. Call this when they request it.</summary>
    public void BeginAskingAnew() => (haveWindowsMissedSomething, windowsAreTrueUntil) = (false, CodeHelper.GetNextInitTime());
}
