using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>Limits how many copies of each hero the player can buy in a run.</summary>
public sealed partial class BattleData
{
    /// <summary>The number of grade-1 copies that the player has acquired in this run, by hero id. Selling a hero subtracts its copies.</summary>
    public Dictionary<int, int> characterBuyCountInfo = [];

    public int CharacterMaxBuyCount { get; } = GameFixedConfig.BATTLE_CHARACTER_MAX_BUY_COUNT;

    /// <summary>Returns the number of grade-1 copies that are merged into a hero of this grade.</summary>
    public static int GetCombinedCharacterCount(int grade) => 1 << (grade - 1);

    public Dictionary<int, int> GetCharacterBuyCountInfo() => characterBuyCountInfo;

    /// <param name="buyCount">The number of copies; negative if they are sold.</param>
    public void AddCharacterBuyCountInfo(int characterId, int buyCount) =>
        characterBuyCountInfo[characterId] = BuyCount(characterId) + buyCount;

    /// <summary>Whether any hero of the squad can still be bought.</summary>
    public bool IsExistSummonCharacter() => SquadMembers().Exists(member => !IsSoldOut(member.characterId));

    private int BuyCount(int characterId) => characterBuyCountInfo.GetValueOrDefault(characterId);

    private bool IsSoldOut(int characterId) => BuyCount(characterId) >= CharacterMaxBuyCount;

    /// <summary>Returns the heroes of the selected squad.</summary>
    public static List<ServerBattleSquad> SquadMembers() => ServerDataStore.Instance
        .GetBattleSquadPresetId(ClientLocalDataStore.Instance.LastSelectedPresetId)
        .FindAll(static member => member.characterId != 0);
}
