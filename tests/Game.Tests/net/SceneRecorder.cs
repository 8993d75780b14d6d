using System.Reflection;
using Karvex.Server.Protocol;

namespace Karvex.Tests;

public interface IAnyScene : IServerResponseObserver, IServerLobbyResponseObserver, IServerBattleResponseObserver;

/// <summary>A scene controller that only records its callbacks.</summary>
public class SceneRecorder : DispatchProxy
{
    public List<(string Callback, object? Answer)> Heard { get; } = [];

    public IEnumerable<string> Callbacks => Heard.Select(heard => heard.Callback);

    public T Answer<T>() => Heard.Select(heard => heard.Answer).OfType<T>().Single();

    public static (T Scene, SceneRecorder Record) Create<T>() where T : class
    {
        var scene = DispatchProxy.Create<T, SceneRecorder>();
        return (scene, (SceneRecorder)(object)scene);
    }

    protected override object? Invoke(MethodInfo? callback, object?[]? arguments)
    {
        Heard.Add((callback!.Name, arguments is [var answer, ..] ? answer : null));
        return null;
    }
}
