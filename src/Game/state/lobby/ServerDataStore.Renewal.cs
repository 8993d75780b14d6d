using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// Determines whether the lobby's windows show outdated data, because a new day or week has begun, or because a battle or a formation scene has
/// changed something. The data stays outdated until all windows request it again, even if other responses arrive in between.
/// </summary>
public sealed partial class ServerDataStore
{
    private bool haveWindowsMissedSomething;
    private DateTime? windowsAreTrueUntil; // The end of the current day in server time, or null until the first account has been loaded.

    /// <summary>
    /// Whether the windows must request their data again, because something has changed or the date is different. An earlier date also counts,
    /// because the machine's clock may have been corrected.
    /// </summary>
    public bool MustWindowsAskAnew =>
        haveWindowsMissedSomething || (windowsAreTrueUntil is { } end && end != CodeHelper.GetNextInitTime());

    public void LetWindowsAskAnew() => haveWindowsMissedSomething = true;

    /// <summary>Marks the windows' data as current. Call this when they request it.</summary>
    public void BeginAskingAnew() => (haveWindowsMissedSomething, windowsAreTrueUntil) = (false, CodeHelper.GetNextInitTime());
}
