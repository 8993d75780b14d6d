using Karvex.Misc;

namespace Karvex.Global;

/// <summary>
/// The lobby's windows show what they were told when they last asked. A new day or week makes it untrue, and so does what a battle or a
/// board has changed behind them. That stays true until all have asked anew, whatever else is answered meanwhile.
/// </summary>
public sealed partial class ServerDataStore
{
    private bool haveWindowsMissedSomething;
    private DateTime? windowsAreTrueUntil; // In server time; null before the first account.

    /// <summary>Also when the present day ends earlier than theirs: a clock that was ahead has been set right.</summary>
    public bool MustWindowsAskAnew =>
        haveWindowsMissedSomething || (windowsAreTrueUntil is { } end && end != CodeHelper.GetNextInitTime());

    public void LetWindowsAskAnew() => haveWindowsMissedSomething = true;

    /// <summary>They ask now.</summary>
    public void BeginAskingAnew() => (haveWindowsMissedSomething, windowsAreTrueUntil) = (false, CodeHelper.GetNextInitTime());
}
