using Engine;

namespace Brenmoor.Roulette.Game;

/// <summary>Chooses the prize without a server. All wedges are equally likely to win.</summary>
public sealed class LogicMoc : Logic
{
    public override async Task<Result?> Request()
    {
        var id = World.Current.GameRandom.Below(1, 9);
        Result? result = null;
        if (Model.Master.Manager.Instance?.wedges.Find(id) is { } wedge)
        {
            Model.User.Manager.Instance?.player.AddItem(wedge.itemId, wedge.count);
            result = new(wedge.id, wedge.itemId, wedge.count);
        }

        await World.Current.Clock.Delay(0.4);
        return result;
    }
}
