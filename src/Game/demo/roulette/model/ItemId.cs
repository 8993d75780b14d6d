/*
 * Names the coin kinds, whose order also sets each coin's icon index: BlueCoin is 1, so its icon
 * is at 0.
 */
namespace Brenmoor.Roulette.Model;

public enum ItemId { None, BlueCoin, GreenCoin, PinkCoin }
