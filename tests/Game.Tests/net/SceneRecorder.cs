/*
 * Stands in for a scene by implementing its interface at run time and recording the calls made to
 * it, in order. Create returns the same object twice, once typed as the interface for the code
 * under test and once as the recorder for the test.
 */
using System.Reflection;
using Karvex.Server.Protocol;

namespace Karvex.Tests;

/// <summary>
/// A proxy is created for a single interface, so this one joins the three that a scene may have to
/// implement.
/// </summary>
public interface IAnyScene : IServerResponseObserver, IServerLobbyResponseObserver, IServerBattleResponseObserver;

/// <summary>A scene controller that only records its callbacks.</summary>
public class SceneRecorder : DispatchProxy
{
    public List<(string Callback, object? Response)> Calls { get; } = [];

    public IEnumerable<string> Callbacks => Calls.Select(call => call.Callback);

    /// <summary>
    /// Throws unless exactly one recorded response has type T; calls without a response are passed
    /// over.
    /// </summary>
    public T Response<T>() => Calls.Select(call => call.Response).OfType<T>().Single();

    public static (T Scene, SceneRecorder Record) Create<T>() where T : class
    {
        // The runtime derives the proxy type from SceneRecorder, which therefore has to stay
        // unsealed and keep its parameterless constructor.
        var scene = DispatchProxy.Create<T, SceneRecorder>();
        return (scene, (SceneRecorder)(object)scene);
    }

    protected override object? Invoke(MethodInfo? callback, object?[]? arguments)
    {
        // Only the first argument is kept, and a callback without arguments is recorded with null.
        Calls.Add((callback!.Name, arguments is [var response, ..] ? response : null));
        return null;
    }
}
