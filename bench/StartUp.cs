using System.Diagnostics;

namespace Karvex.Bench;

/// <summary>Measures how long the program takes to start, draw one frame and exit. Usually, all files are already in the disk cache.</summary>
internal sealed class StartUp : IBenchmark
{
    public void Run(Action<string> report, bool isTrial)
    {
        var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
        var times = new List<double>();
        for (var i = 0; i < (isTrial ? 1 : 5); i++)
        {
            var start = Stopwatch.GetTimestamp();
            var program = Path.Combine(AppContext.BaseDirectory, "karvex");
            using var game = Process.Start(new ProcessStartInfo(program, $"--after 0 --data {folder}") { RedirectStandardOutput = true })!;
            game.StandardOutput.ReadToEnd();
            game.WaitForExit();
            times.Add(Stopwatch.GetElapsedTime(start).TotalSeconds);
        }

        Directory.Delete(folder, recursive: true);
        report($"{times.Min():0.00} s, at most {times.Max():0.00} s (under 1.5)");
    }
}
