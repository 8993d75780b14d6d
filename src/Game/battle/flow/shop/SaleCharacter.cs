using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>A slot of the sale list. When the hero has been bought, the slot keeps its data but looks empty.</summary>
public sealed class SaleCharacter
{
    public ServerCharacterData characterData = null!;
    public bool isPurchased;
    public List<SynergyType> synergies = [];

    /// <summary>The icons of <see cref="synergies"/>, in the same order.</summary>
    public List<string> synergyIconNames = [];

    public int cost = GameFixedConfig.BATTLE_CHARACTER_COST;

    /// <summary>The index of the slot.</summary>
    public int order;
}
