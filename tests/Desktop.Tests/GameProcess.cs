using System.Diagnostics;

namespace Karvex.Desktop.Tests;

/// <summary>Runs the real program as a player would start it, on a virtual screen or without a screen.</summary>
internal static class GameProcess
{
    /// <summary>The time limit of a run, in milliseconds. Even on a busy machine, only a program that hangs takes this long.</summary>
    public const int LongestRun = 300_000;

    public static (int ExitCode, string Output, string Errors) Run(string? screen, params string[] options)
    {
        using var game = Start(screen, options);
        var errors = game.StandardError.ReadToEndAsync();
        var output = game.StandardOutput.ReadToEndAsync();
        if (!game.WaitForExit(LongestRun))
        {
            game.Kill();
            throw new TimeoutException($"karvex {string.Join(' ', options)} did not end. It wrote: {output.Result}{errors.Result}");
        }

        return (game.ExitCode, output.Result, errors.Result);
    }

    /// <summary>Sends a signal to the program, and returns its exit code, or null if it keeps running.</summary>
    /// <param name="signal">The signal to send: TERM as when the user logs out, HUP as when the terminal closes.</param>
    public static int? End(string signal, string screen, Func<bool> isReady, params string[] options)
    {
        using var game = Start(screen, options);
        game.BeginErrorReadLine();
        game.BeginOutputReadLine();
        SpinWait.SpinUntil(() => isReady() || game.HasExited, LongestRun);
        Process.Start("kill", [$"-{signal}", $"{game.Id}"]).WaitForExit();
        if (game.WaitForExit(LongestRun / 4)) return game.ExitCode;
        game.Kill();
        return null;
    }

    /// <summary>Returns the time between the signal to quit and the end of the process, in milliseconds.</summary>
    /// <param name="after">Milliseconds between the game's first picture and the signal.</param>
    public static long TimeToQuit(string screen, int after, params string[] options)
    {
        var shown = Path.Combine(Path.GetTempPath(), $"karvex-shown-{Guid.NewGuid():N}");
        File.WriteAllText(shown + ".txt", $"shot {shown}.png\nsleep 1000");
        using var game = Start(screen, [.. options, "--script", shown + ".txt"]);
        game.BeginErrorReadLine();
        game.BeginOutputReadLine();
        SpinWait.SpinUntil(() => File.Exists(shown + ".png") || game.HasExited, LongestRun);
        Thread.Sleep(after);
        var watch = Stopwatch.StartNew();
        Process.Start("kill", ["-TERM", $"{game.Id}"]).WaitForExit();
        if (!game.WaitForExit(LongestRun)) game.Kill();
        File.Delete(shown + ".txt");
        File.Delete(shown + ".png");
        return watch.ElapsedMilliseconds;
    }

    private static Process Start(string? screen, string[] options)
    {
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "karvex"), options)
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        };
        start.Environment.Remove("WAYLAND_DISPLAY");
        start.Environment["DISPLAY"] = screen ?? "";
        return Process.Start(start)!;
    }
}
