using System.Reflection;

namespace Karvex.Tests.UI;

/// <summary>Replaces a scene controller, and records the calls that windows make to it as "Name(argument, argument)".</summary>
public class Wishes : DispatchProxy
{
    private readonly List<string> heard = [];

    /// <summary>The result of all methods that return a bool.</summary>
    public bool CanDo { get; set; } = true;

    /// <summary>The arguments of all calls, in order. Use them to compare objects that have no readable text.</summary>
    public List<object?> Given { get; } = [];

    public static (T Handler, List<string> Heard) Of<T>() where T : class
    {
        var handler = Create<T, Wishes>();
        return (handler, ((Wishes)(object)handler).heard);
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        Given.AddRange(arguments ?? []);
        heard.Add($"{method!.Name}({string.Join(", ", arguments ?? [])})");
        return method.ReturnType == typeof(bool) ? CanDo : null;
    }
}
