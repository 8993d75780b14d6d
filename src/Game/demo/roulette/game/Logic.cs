using Engine;

namespace Brenmoor.Roulette.Game;

/// <summary>Determines the prize. Override <see cref="Request"/> to ask a server for it.</summary>
/// <remarks>
/// Return the result less than 1.5 s after giving the player the coins. Otherwise, the coin counters show the prize before the wheel stops.
/// </remarks>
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
