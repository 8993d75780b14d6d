using System.Reflection;

namespace Karvex.LocalServer.Tests;

public interface IAnyScene : IServerResponseObserver, IServerLobbyResponseObserver, IServerBattleResponseObserver;

/// <summary>A scene controller that shows and stores nothing.</summary>
public class SilentScene : DispatchProxy
{
    /// <summary>The last response that was passed to its own callback.</summary>
    public object? LastAnswer { get; set; }

    public static (IAnyScene Scene, SilentScene Ear) Create()
    {
        var scene = Create<IAnyScene, SilentScene>();
        return (scene, (SilentScene)(object)scene);
    }

    protected override object? Invoke(MethodInfo? callback, object?[]? arguments)
    {
        if (callback!.Name != nameof(IServerResponseObserver.OnResponse)) LastAnswer = arguments is [var answer, ..] ? answer : null;
        return null;
    }
}
