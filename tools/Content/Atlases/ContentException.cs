namespace Karvex.Tools.Content.Atlases;

/// <summary>A fault in an art source; the message names file, place and expectation.</summary>
public sealed class ContentException(string message) : Exception(message)
{
    /// <summary>Each of them once: much is drawn side by side, and one slip is found by many. None in a fault of the tool itself.</summary>
    public static List<string> FaultsIn(Exception fault) => [.. All(fault).SelectMany(static one => one.Message.Split('\n')).Distinct()];

    private static IEnumerable<ContentException> All(Exception? fault) => fault switch
    {
        null => [],
        ContentException found => [found],
        AggregateException several => several.InnerExceptions.SelectMany(All),
        _ => All(fault.InnerException),
    };
}
