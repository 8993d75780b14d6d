namespace Karvex.Bench;

/// <summary>Simulates what a player does between battles: collects rewards and uses them to become stronger.</summary>
internal sealed class Chores(Home home, Market market)
{
    private readonly Gifts gifts = new(home);
    private readonly Training training = new(home);
    private readonly Armoury armoury = new(home);

    /// <param name="front">The difficulty of the next stage that the player has to win.</param>
    public void Do(int front)
    {
        gifts.TakeAll();
        market.Spend(front);
        training.Grow();
        armoury.Equip();
    }
}
