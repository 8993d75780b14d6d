/*
 * Create returns one proxy object twice, as the interface for the code under test and as the
 * recorder for the test. Calls through the interface arrive in Invoke, which answers with Result
 * unless the method is void.
 */
using System.Reflection;

namespace Karvex.Tests.UI;

/// <summary>Replaces an event relay or an observer, and records all calls.</summary>
public class EventRecorder : DispatchProxy
{
    public List<(string Name, object?[] Arguments)> Calls { get; } = [];

    public IEnumerable<string> Names => Calls.Select(call => call.Name);

    public Action<string, object?[]>? On { get; set; }

    public object? Result { get; set; }

    public static (T Events, EventRecorder Recorder) Create<T>() where T : class
    {
        var events = Create<T, EventRecorder>();
        return (events, (EventRecorder)(object)events);
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        Calls.Add((method!.Name, arguments ?? []));
        // The call is already in Calls when On runs.
        On?.Invoke(method.Name, arguments ?? []);
        return method.ReturnType == typeof(void) ? null : Result;
    }
}
