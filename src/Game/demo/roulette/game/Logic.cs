using Engine;

namespace Brenmoor.Roulette.Game;

/// <summary>Decides the prize; a server could be asked here. The coins must be the player's before the result is given, and no
/// more than 1.5 s before, or the counters show the win before the wheel turns.</summary>
public class Logic
{
    public sealed record Result(sbyte Id, Model.ItemId ItemId, sbyte Count);

    /// <summary>Nothing when there is no prize.</summary>
    public virtual async Task<Result?> Request()
    {
        await World.Current.Clock.Delay(1);
        return null;
    }
}
