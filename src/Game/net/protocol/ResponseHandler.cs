using Engine;
using Karvex.Misc;

namespace Karvex.Server.Protocol;

public interface IResponseHandler
{
    /// <returns>The error code of the answer.</returns>
    int HandlerResponse(string responseStr, IServerResponseObserver? observer);
}

/// <summary>
/// Reads the answer of one request kind and calls the scene controller. An observer that lacks the interface of the callback
/// belongs to another scene than the one that asked: the callback is skipped.
/// </summary>
/// <typeparam name="T">The handler itself.</typeparam>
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

    /// <summary>The code has reached the screens already; only a few kinds tell their scene as well.</summary>
    protected virtual void Refuse(TResponse answer, TObserver? observer) { }
}

/// <summary>As above, after the general step that applies the change list of the answer.</summary>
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

    /// <summary>Presents and the like come along with the answer that was asked for.</summary>
    private static void TakeChanges(HttpResponse envelope, IServerResponseObserver? observer)
    {
        using var change = World.Current.Service<Input>().Answer(isCause: false);
        observer?.OnResponse(envelope);
    }
}
