/*
 * Kills a process that keeps saving settings, at random moments, and checks that the saved file is
 * still whole and up to date. The test starts its own assembly with the word "settings", which
 * makes Program call ChangeSettings. Each new writer continues from the value its predecessor
 * saved, so the numbers must grow from run to run.
 */
using System.Diagnostics;
using Engine;

namespace Karvex.Desktop.Tests;

public class KilledProgramTests
{
    private const int Kills = 50;

    [Fact]
    public void Settings_stay_readable_no_matter_when_the_program_is_killed()
    {
        var folder = Directory.CreateTempSubdirectory("karvex-kill").FullName;
        var chance = new Random(1);
        var last = 0;
        for (var i = 0; i < Kills; i++)
        {
            string[] start = [typeof(KilledProgramTests).Assembly.Location, "settings", folder];
            using var writer = Process.Start(new ProcessStartInfo("dotnet", start) { RedirectStandardOutput = true })!;
            // A number is printed after its Flush, so this wait guarantees progress: if the last
            // value was 7, the writer starts at 8 and has saved 10 by now.
            writer.StandardOutput.ReadLine();
            Thread.Sleep(chance.Next(20));
            writer.Kill();
            writer.WaitForExit();

            var settings = new KeyValueStore(new World(new WorldOptions { DataFolder = folder }));
            var (first, second) = (settings.GetInt("First"), settings.GetInt("Second"));
            Assert.True(first > last, $"Run {i} has lost what was written before: {first} after {last}.");
            // Both values are set before the same Flush, so a difference would reveal a
            // half-finished save.
            Assert.Equal(first, second);
            last = first;
        }

        Assert.Single(Directory.GetFiles(folder, "settings*.json"));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Writes settings in an endless loop, until the process is killed.</summary>
    internal static void ChangeSettings(string folder)
    {
        var settings = new KeyValueStore(new World(new WorldOptions { DataFolder = folder }));
        for (var value = settings.GetInt("First") + 1; ; value++)
        {
            settings.Set("First", value);
            settings.Set("Second", value);
            settings.Set("Padding", new string('x', 20_000));
            settings.Flush();
            if (value % 5 == 0) Console.WriteLine(value);
        }
    }
}
