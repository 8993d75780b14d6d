using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>One slot of the sale list. A bought hero stays in it, shown as sold.</summary>
public sealed class SaleCharacter
{
    public ServerCharacterData characterData = null!;
    public bool isPurchased;
    public List<SynergyType> synergies = [];

    /// <summary>One for each of <see cref="synergies"/>.</summary>
    public List<string> synergyIconNames = [];

    public int cost = GameFixedConfig.BATTLE_CHARACTER_COST;

    /// <summary>Slot, from 0.</summary>
    public int order;
}
