using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Battle;

/// <summary>How many copies of a hero a run may take in.</summary>
public sealed partial class BattleData
{
    /// <summary>Grade-1 copies taken, by hero id. Selling gives them back, merging changes nothing.</summary>
    public Dictionary<int, int> characterBuyCountInfo = [];

    public int CharacterMaxBuyCount { get; } = GameFixedConfig.BATTLE_CHARACTER_MAX_BUY_COUNT;

    /// <summary>Grade-1 copies that a hero of this grade stands for.</summary>
    public static int GetCombinedCharacterCount(int grade) => 1 << (grade - 1);

    public Dictionary<int, int> GetCharacterBuyCountInfo() => characterBuyCountInfo;

    /// <param name="buyCount">Negative to give back.</param>
    public void AddCharacterBuyCountInfo(int characterId, int buyCount) =>
        characterBuyCountInfo[characterId] = BuyCount(characterId) + buyCount;

    /// <summary>Whether a new draw could bring anybody.</summary>
    public bool IsExistSummonCharacter() => SquadMembers().Exists(member => !IsBoughtOut(member.characterId));

    private int BuyCount(int characterId) => characterBuyCountInfo.GetValueOrDefault(characterId);

    private bool IsBoughtOut(int characterId) => BuyCount(characterId) >= CharacterMaxBuyCount;

    /// <summary>Those whom the shop offers.</summary>
    public static List<ServerBattleSquad> SquadMembers() => ServerDataStore.Instance
        .GetBattleSquadPresetId(ClientLocalDataStore.Instance.LastSelectedPresetId)
        .FindAll(static member => member.characterId != 0);
}
