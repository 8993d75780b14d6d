/*
 * Tells the onDied handlers which unit died and which items it drops; the list is the caller's
 * own, not a copy.
 */
using Karvex.Battle;
using Karvex.Data.Client;

namespace Karvex.Global;

public sealed class CharacterDieInfo(BattlePlayer player, List<ClientBattleItem> dropItems)
{
    public readonly BattlePlayer player = player;
    public readonly List<ClientBattleItem> dropItems = dropItems;
}
