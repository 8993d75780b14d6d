using Engine;
using Karvex.Desktop.Start;

namespace Karvex.Desktop;

internal static class Program
{
    [STAThread]
    private static void Main(string[] words) => ProcessEnd.Now(Run(words));

    private static int Run(string[] words)
    {
        // 12,345 and 0.5 look alike everywhere, and no device stores the year 2567.
        Device.UseInvariantCulture();
        NativeFiles.Register();
        if (OperatingSystem.IsWindows()) StartingConsole.Join();
        StandardOutput.Forgive();
        GameRun? run = null;
        string? data = null;
        try
        {
            var options = StartOptions.Parse(words);
            if (options.ShowHelp)
            {
                Console.WriteLine(StartOptions.Help);
                return 0;
            }

            var home = options.Data ?? DefaultFolder;
            data = options.Server == null || options.Serve ? home : ServerFolder.Find(home, options.Server);
            // What one headless run left behind would change the next, unless that is asked for.
            var keepsData = options.Data != null || !options.Headless;
            using var hold = keepsData ? OpenFolder(data, home) : null;
            Log.Written += Write;
            if (options.Serve)
            {
                Servers.RunAlone(options, data);
                return 0;
            }

            run = new GameRun(options, keepsData ? data : null);
            run.Run();
            return 0;
        }
        catch (Exception failure) when (failure is StartFailure or InvalidDataException or FileNotFoundException)
        {
            // The last two tell of missing or broken content, with its place.
            Tell(failure.Message, words);
        }
        catch (Exception fault)
        {
            Tell($"The game has crashed: {Log.Escape(fault.Message)} A report is in {CrashLog.Write(fault, run?.World, data ?? DefaultFolder, Path.GetTempPath())}", words);
        }

        return 1;
    }

    private static string DefaultFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Karvex");

    /// <summary>A folder that is there may still belong to somebody else, or lie on a disk that only reads.</summary>
    /// <returns>To be kept as long as the folder is in use.</returns>
    private static IDisposable? OpenFolder(string path, string home)
    {
        try
        {
            Directory.CreateDirectory(path);
            var trial = Path.Combine(path, $".trial-{Environment.ProcessId}");
            using (var file = new FileStream(trial, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose))
                file.WriteByte(0);
            return path == home ? null : ServerFolder.Enter(path, home);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure($"Nothing can be kept in the folder '{path}': {fault.Message.TrimEnd('.')}. Another one can be named with --data.");
        }
    }

    private static void Tell(string failure, string[] words)
    {
        Console.Error.WriteLine(failure);
        if (StartOptions.HavePlayer(words) && FailureBox.IsNeeded) FailureBox.Show(failure);
    }

    private static void Write(LogLevel level, string text) => Console.WriteLine(level switch
    {
        LogLevel.Error => $"error: {text}",
        LogLevel.Warning => $"warning: {text}",
        _ => text,
    });
}
