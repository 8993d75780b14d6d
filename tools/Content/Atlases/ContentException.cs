namespace Karvex.Tools.Content.Atlases;

/// <summary>A fault in an art source. The message contains the file, the place and what was expected.</summary>
public sealed class ContentException(string message) : Exception(message)
{
    /// <summary>
    /// Returns the messages of all content faults in an exception, or none if the tool itself has failed. Each message occurs once, although parallel
    /// work may find the same fault several times.
    /// </summary>
    public static List<string> FaultsIn(Exception fault) => [.. All(fault).SelectMany(static one => one.Message.Split('\n')).Distinct()];

    private static IEnumerable<ContentException> All(Exception? fault) => fault switch
    {
        null => [],
        ContentException found => [found],
        AggregateException several => several.InnerExceptions.SelectMany(All),
        _ => All(fault.InnerException),
    };
}
