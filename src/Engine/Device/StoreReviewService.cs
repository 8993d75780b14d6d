namespace Engine;

public enum ReviewError { None, StoreNotFound, InternalError }

/// <summary>Stands in for a shop's prompt to rate the game, which a desktop does not have.</summary>
public sealed class StoreReviewService(World world)
{
    private const double Answer = 0.2; // seconds

    /// <summary>What the next requests end with.</summary>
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
