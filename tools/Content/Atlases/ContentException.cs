namespace Karvex.Tools.Content.Atlases;

/// <summary>An error in the sources of the content, or in the arguments of a command. The message says what is wrong and where.</summary>
public sealed class ContentException(string message) : Exception(message)
{
    /// <summary>Throws if the user has entered names that don't exist.</summary>
    public static void ThrowIfUnknown(string kind, IEnumerable<string> names, Func<string, bool> exists)
    {
        var unknown = names.Where(name => !exists(name)).ToList();
        if (unknown.Count > 0) throw new ContentException($"There is no {kind} called {string.Join(" or ", unknown)}");
    }

    /// <summary>Returns the distinct messages of all content errors in an exception, or none if the tool itself has failed.</summary>
    public static List<string> FaultsIn(Exception fault) => [.. All(fault).SelectMany(static one => one.Message.Split('\n')).Distinct()];

    private static IEnumerable<ContentException> All(Exception? fault) => fault switch
    {
        null => [],
        ContentException found => [found],
        AggregateException several => several.InnerExceptions.SelectMany(All),
        _ => All(fault.InnerException),
    };
}
