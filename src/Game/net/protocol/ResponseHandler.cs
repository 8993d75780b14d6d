using Engine;
using Karvex.Misc;

namespace Karvex.Server.Protocol;

public interface IResponseHandler
{
    /// <returns>The error code of the response.</returns>
    int HandlerResponse(string responseStr, IServerResponseObserver? observer);
}

/// <summary>Passes the responses to one type of request to the controller of the current scene (the observer), if that scene handles them.</summary>
/// <typeparam name="T">The handler class itself.</typeparam>
public abstract class TypedResponseHandler<T, TResponse, TObserver>(Action<TObserver, TResponse>? callback = null)
    : Singleton<T>, IResponseHandler
    where T : class
    where TResponse : HttpResponse
    where TObserver : class
{
    public virtual int HandlerResponse(string responseStr, IServerResponseObserver? observer)
    {
        var response = RecordJson.Read<TResponse>(responseStr);
        if (response.isSuccess) Succeed(response, observer as TObserver);
        else Refuse(response, observer as TObserver);
        return response.errorCode;
    }

    protected virtual void Succeed(TResponse response, TObserver? observer)
    {
        if (observer != null) callback?.Invoke(observer, response);
    }

    /// <summary>Called when the request has failed or was refused. Rarely needed, because the scene has already received the error code.</summary>
    protected virtual void Refuse(TResponse response, TObserver? observer) { }
}

/// <summary>A response handler that lets the scene apply the changes to the player's possessions before the specific callback is called.</summary>
public abstract class ResponseHandler<T, TResponse, TObserver>(Action<TObserver, TResponse>? callback = null)
    : TypedResponseHandler<T, TResponse, TObserver>(callback)
    where T : class
    where TResponse : HttpResponse
    where TObserver : class
{
    public sealed override int HandlerResponse(string responseStr, IServerResponseObserver? observer)
    {
        var envelope = RecordJson.Read<HttpResponse>(responseStr);
        if (envelope.isSuccess) TakeChanges(envelope, observer);
        return base.HandlerResponse(responseStr, observer);
    }

    /// <summary>Lets the scene apply the changes to the player's possessions.</summary>
    private static void TakeChanges(HttpResponse envelope, IServerResponseObserver? observer)
    {
        // The player may not have caused the changes, so windows that open now count as opened by the game.
        using var cause = World.Current.Service<Input>().SetCausedByPlayer(isCausedByPlayer: false);
        observer?.OnResponse(envelope);
    }
}
