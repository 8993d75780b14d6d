/*
 * Keeps one total per coin kind. AddItem chooses the total by item id and ItemCount reads it by
 * the same id, so a new coin kind needs a case in both.
 */
namespace Brenmoor.Roulette.Model.User;

public sealed class Player
{
    public int BlueCoins { get; private set; }
    public int GreenCoins { get; private set; }
    public int PinkCoins { get; private set; }

    /// <summary>
    /// None and undefined ids give 0 instead of an exception.
    /// </summary>
    public int ItemCount(ItemId id) => id switch
    {
        ItemId.BlueCoin => BlueCoins,
        ItemId.GreenCoin => GreenCoins,
        ItemId.PinkCoin => PinkCoins,
        _ => 0,
    };

    public void AddBlueCoins(int count) => BlueCoins += count;

    public void AddGreenCoins(int count) => GreenCoins += count;

    public void AddPinkCoins(int count) => PinkCoins += count;

    /// <summary>
    /// An id without a case, such as None, changes nothing and raises no error.
    /// </summary>
    public void AddItem(ItemId id, int count)
    {
        switch (id)
        {
            case ItemId.BlueCoin: AddBlueCoins(count); break;
            case ItemId.GreenCoin: AddGreenCoins(count); break;
            case ItemId.PinkCoin: AddPinkCoins(count); break;
        }
    }
}
