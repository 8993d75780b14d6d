using Engine;
using Karvex.Misc;

namespace Karvex.Server.Protocol;

public interface IResponseHandler
{
    /// <returns>The error code of the response.</returns>
    int HandlerResponse(string responseStr, IServerResponseObserver? observer);
}

/// <summary>
/// Reads the response to one kind of request and passes it to the scene controller. If the observer doesn't implement the
/// callback's interface, the scene has changed since the request, and the callback is skipped.
/// </summary>
/// <typeparam name="T">The handler class itself.</typeparam>
public abstract class TypedResponseHandler<T, TResponse, TObserver>(Action<TObserver, TResponse>? callback = null)
    : Singleton<T>, IResponseHandler
    where T : class
    where TResponse : HttpResponse
    where TObserver : class
{
    public virtual int HandlerResponse(string responseStr, IServerResponseObserver? observer)
    {
        var answer = RecordJson.Read<TResponse>(responseStr);
        if (answer.isSuccess) Succeed(answer, observer as TObserver);
        else Refuse(answer, observer as TObserver);
        return answer.errorCode;
    }

    protected virtual void Succeed(TResponse answer, TObserver? observer)
    {
        if (observer != null) callback?.Invoke(observer, answer);
    }

    /// <summary>
    /// Called when the server has refused the request. The scene already has the error code, so only a few kinds of requests need
    /// a callback for this.
    /// </summary>
    protected virtual void Refuse(TResponse answer, TObserver? observer) { }
}

/// <summary>Applies the response's list of changes before it passes the response to the scene controller.</summary>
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

    /// <summary>
    /// Applies the list of changes. If this opens windows, the player didn't expect them, because the list may contain rewards that have nothing to
    /// do with the request.
    /// </summary>
    private static void TakeChanges(HttpResponse envelope, IServerResponseObserver? observer)
    {
        using var change = World.Current.Service<Input>().Answer(isCause: false);
        observer?.OnResponse(envelope);
    }
}
