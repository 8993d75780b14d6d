using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>What changes by time alone. It is made up for before every request, so no path has to think of it.</summary>
internal static class PassedTime
{
    public static void MakeUp(Call call)
    {
        EntrancePoints.Recharge(call);
        DayStart.Check(call);
        WeeklyRuns.Check(call);
    }
}
