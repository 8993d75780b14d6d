namespace Karvex.Bench;

/// <summary>What a player does between battles: takes whatever lies ready, and turns it into strength.</summary>
internal sealed class Chores(Home home, Market market)
{
    private readonly Gifts gifts = new(home);
    private readonly Training training = new(home);
    private readonly Armoury armoury = new(home);

    /// <param name="front">The difficulty that is being played.</param>
    public void Do(int front)
    {
        gifts.TakeAll();
        market.Spend(front);
        training.Grow();
        armoury.Equip();
    }
}
