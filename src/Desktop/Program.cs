using Engine;
using Karvex.Desktop.Start;

namespace Karvex.Desktop;

internal static class Program
{
    [STAThread]
    private static void Main(string[] words) => ProcessEnd.Now(Run(words));

    private static int Run(string[] words)
    {
        // Use the same number format and calendar on all machines, because a machine with a Thai calendar would save the year 2567, for
        // example.
        Device.UseInvariantCulture();
        NativeFiles.Register();
        if (OperatingSystem.IsWindows()) StartingConsole.Join();
        StandardOutput.IgnoreErrors();
        GameRun? run = null;
        string? data = null;
        // Report exceptions in other threads here, because the catch blocks below only see those in the main thread.
        AppDomain.CurrentDomain.UnhandledException += (_, crash) => TellCrash((Exception)crash.ExceptionObject);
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
            // By default, headless runs don't save their data, because it would affect the next run.
            var keepsData = options.Data != null || !options.Headless;
            using var hold = keepsData ? OpenFolder(data, home) : null;
            Log.Written += Write;
            Log.Written += CrashLog.Keep;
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
            // Don't write a crash report, because the messages of these exceptions already say what is wrong.
            Tell(failure.Message, words);
        }
        catch (Exception fault)
        {
            TellCrash(fault);
        }

        return 1;

        void TellCrash(Exception fault) => Tell(
            $"The game has crashed: {Log.Escape(fault.Message)} A report is in {CrashLog.Write(fault, run?.World, data ?? DefaultFolder, Path.GetTempPath())}", words);
    }

    private static string DefaultFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Karvex");

    /// <summary>Creates a data folder and checks that it is writable.</summary>
    /// <returns>A lock that must be kept while the folder is in use, or null for the home folder, which the local server locks.</returns>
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
            throw new StartFailure($"Nothing can be saved in the folder '{path}': {fault.Message.TrimEnd('.')}. Choose another folder with --data.");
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
