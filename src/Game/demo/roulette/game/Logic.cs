using Engine;

namespace Brenmoor.Roulette.Game;

/// <summary>
/// Determines the prize. A derived class can ask a server for it. The player must get the coins before the result is returned, but no more than 1.5 s
/// earlier, because the counters show new coins after 1.5 s.
/// </summary>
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
