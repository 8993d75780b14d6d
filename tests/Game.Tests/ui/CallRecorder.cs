using System.Reflection;

namespace Karvex.Tests.UI;

/// <summary>Replaces an event handler, and records the calls that windows make to it as "Name(argument, argument)".</summary>
public class CallRecorder : DispatchProxy
{
    private readonly List<string> calls = [];

    /// <summary>The result of all methods that return a bool.</summary>
    public bool CanDo { get; set; } = true;

    /// <summary>The arguments of all calls, in order. Use them to compare objects that have no readable text.</summary>
    public List<object?> Arguments { get; } = [];

    public static (T Handler, List<string> Calls) Of<T>() where T : class
    {
        var handler = Create<T, CallRecorder>();
        return (handler, ((CallRecorder)(object)handler).calls);
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        Arguments.AddRange(arguments ?? []);
        calls.Add($"{method!.Name}({string.Join(", ", arguments ?? [])})");
        return method.ReturnType == typeof(bool) ? CanDo : null;
    }
}
