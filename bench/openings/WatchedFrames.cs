/*
 * Runs the world frame by frame and keeps the worst frame of each action with its likely cause.
 * Watch performs the action within its first measured frame and adds one entry to a shared list,
 * while Rest steps without measuring. Step paces the frames at 60 per second. Report comes last
 * and only prints the limits next to the results; it does not enforce them.
 */
using System.Diagnostics;
using System.Runtime;
using Engine;
using Karvex.Desktop.Window;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Bench;

/// <summary>
/// Records the slowest frame after each action. Runs in real time, because pictures and other data are loaded in the background.
/// </summary>
internal sealed class WatchedFrames(World world, GraphicsDevice device, bool isTrial)
{
    private const int Usual = 20, Listed = 12;

    private readonly GarbageCollection garbage = new();
    private readonly List<(string What, bool IsInMenu, double Work, string Why)> slowest = [];

    /// <param name="isInMenu">Whether the lobby has a button that opens the window.</param>
    public void Watch(string what, Action act, bool isInMenu = false, int frames = Usual, Func<bool>? until = null)
    {
        var (worst, why) = (0.0, "");
        // Runs at least the given number of frames, and on until the condition holds. Without a
        // condition the comparison with false fails, so the count alone decides. A condition must
        // come true at some time, because nothing else ends the loop.
        for (var i = 0; i < (isTrial ? 2 : frames) || until?.Invoke() == false; i++)
        {
            // Taken before the action, so that its own cost belongs to frame 1.
            var (start, compiled, paused) = (ThreadTime.Milliseconds, JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
            if (i == 0) act();
            Step();
            var work = ThreadTime.Milliseconds - start;
            if (work <= worst) continue;
            worst = work;
            why = $"compiling {(JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds:0}, "
                + $"collecting {(GC.GetTotalPauseDuration() - paused).TotalMilliseconds:0}, frame {i + 1}";
        }

        slowest.Add((what, isInMenu, worst, why));
    }

    public void Rest(int frames)
    {
        for (var i = 0; i < (isTrial ? 2 : frames); i++) Step();
    }

    public void Report(Action<string> report)
    {
        Tell("the main menu's windows", 33, slowest.FindAll(static one => one.IsInMenu), report);
        Tell("all windows and tabs", 50, slowest, report);
    }

    private static void Tell(string which, int most, List<(string What, bool IsInMenu, double Work, string Why)> found, Action<string> report)
    {
        // Max needs at least one entry, so a menu window must have been watched before the report.
        report($"{which}: the longest of {found.Count} works {found.Max(static one => one.Work):0} ms (under {most})");
        foreach (var (what, _, work, why) in found.OrderByDescending(static one => one.Work).Take(Listed)) report($"  {work,4:0} ms  {what} ({why})");
    }

    private void Step()
    {
        var start = Stopwatch.GetTimestamp();
        world.Step(0);
        device.Present();
        // Collection gets what is left of the 16.7 ms. The rest is then measured again for the
        // sleep, and a frame that took too long gives a negative number, which becomes 0.
        garbage.Run(Rest());
        if (!isTrial) Thread.Sleep((int)Math.Max(0, Rest()));

        double Rest() => 1000 / 60.0 - Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
