namespace Engine;

public enum ReviewError { None, StoreNotFound, InternalError }

/// <summary>A local replacement for the app store prompt that asks players to rate the game.</summary>
public sealed class StoreReviewService(World world)
{
    private const double Answer = 0.2; // The simulated response time, in seconds.

    /// <summary>The result of all later review requests.</summary>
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
