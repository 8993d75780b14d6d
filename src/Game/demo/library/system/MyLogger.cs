/*
 * Forwards messages to one shared engine logger, which the first message of any level creates and
 * later ones reuse.
 */
namespace Brenmoor.System.Internal;

/// <summary>The logger of the demo's game library.</summary>
internal static class MyLogger
{
    private static Logger? log;

    /// <summary>
    /// Creates the logger only while the field is null.
    /// </summary>
    private static Logger Log => log ??= new Logger("Brenmoor Game Lib");

    public static void Error(string message) => Log.Error(message);

    public static void Warning(string message) => Log.Warning(message);

    public static void Info(string message) => Log.Info(message);

    public static void Trace(string message) => Log.Trace(message);

    public static void Verbose(string message) => Log.Verbose(message);
}
