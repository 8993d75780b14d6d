using Engine;

namespace Brenmoor.Roulette.Game;

/// <summary>Determines the prize. A derived class can ask a server for it.</summary>
/// <remarks>Give the player the coins at most 1.5 s before the result is returned, because the counters show new coins after 1.5 s.</remarks>
public class Logic
{
    public sealed record Result(sbyte Id, Model.ItemId ItemId, sbyte Count);

    /// <summary>Returns the prize, or null if there is none.</summary>
    public virtual async Task<Result?> Request()
    {
        await World.Current.Clock.Delay(1);
        return null;
    }
}
