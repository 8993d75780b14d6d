namespace Engine;

public enum ReviewError { None, StoreNotFound, InternalError }

/// <summary>A local replacement for an app store's prompt to rate the game, which doesn't exist on a desktop.</summary>
public sealed class StoreReviewService(World world)
{
    private const double Answer = 0.2; // Seconds until a request is answered.

    /// <summary>The result of the next requests.</summary>
    public ReviewError NextError { get; set; }

    public async Task<ReviewError> RequestFlow()
    {
        await world.Clock.Delay(Answer);
        return NextError;
    }

    public async Task<ReviewError> LaunchFlow()
    {
        await world.Clock.Delay(Answer);
        if (NextError == ReviewError.None) Log.Info("The game would be rated in the shop now.");
        return NextError;
    }
}
