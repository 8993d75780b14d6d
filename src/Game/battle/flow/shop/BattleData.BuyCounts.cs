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

    /// <summary>Whether buying can still go on. It looks at a full squad, however many members the chosen one has.</summary>
    public bool IsExistSummonCharacter()
    {
        var squadSize = ClientLocalDataStore.Instance.LastSelectedPresetId > GameFixedConfig.TOTAL_WAR_SQUAD_PRESET_START_ID
            ? GameFixedConfig.MAX_CHARACTER_SQUAD_TOTAL_WAR_MEMBER_COUNT
            : GameFixedConfig.MAX_CHARACTER_SQUAD_MEMBER_COUNT;
        return SquadMembers().Count(member => IsBoughtOut(member.characterId)) < squadSize;
    }

    private int BuyCount(int characterId) => characterBuyCountInfo.GetValueOrDefault(characterId);

    private bool IsBoughtOut(int characterId) => BuyCount(characterId) >= CharacterMaxBuyCount;

    private static List<ServerBattleSquad> SquadMembers() => ServerDataStore.Instance
        .GetBattleSquadPresetId(ClientLocalDataStore.Instance.LastSelectedPresetId)
        .FindAll(static member => member.characterId != 0);
}
