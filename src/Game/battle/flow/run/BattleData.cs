using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>
/// The state and the rules of one battle run between its rounds: sale list, heroes, items, gold, squad size, lives. Its owner is the
/// battle scene's controller; the board reads it.
/// </summary>
public sealed partial class BattleData
{
    public Action? onChangedBattleGold;

    /// <summary>Two heroes have merged.</summary>
    public Action? onUpgradeGrade;

    public Action? onAddedBattleItem;

    /// <summary>An item was dropped on a hero.</summary>
    public Action? onItemOverCharacter;

    /// <summary>Grade-1 copies of each hero that the run has taken, by hero id. Merging leaves the count as it is.</summary>
    public Dictionary<int, int> characterBuyCountInfo = [];

    public List<SaleCharacter> SaleCharacters { get; private set; } = [];

    /// <summary>Bench and ground, in the order in which they joined.</summary>
    public List<BattleCharacterData> BattleCharacters { get; private set; } = [];

    public List<BattleItem> Items { get; private set; } = [];
    public List<ShopBattleItem> ShopSelectedBattleItems { get; private set; } = [];
    public int BattleGold { get; private set; }

    /// <summary>Heroes allowed on the ground, without fixed ones.</summary>
    public int SquadCapacity { get; private set; } = GameFixedConfig.BATTLE_BASE_SQUAD_CAPACITY;

    public int MaxSquadCapacity { get; private set; } = GameFixedConfig.SQUAD_MAX_EXPAND_COUNT;
    public int GameLifeCount { get; private set; } = 3;

    /// <summary>A round of the run was lost.</summary>
    public bool Failed { get; private set; }

    public int SceneId { get; private set; }
    public bool IsLockCharacterSale { get; set; }
    public StageBattleMode BattleMode { get; private set; } = StageBattleMode.NormalMode;
    public int CharacterMaxBuyCount { get; } = GameFixedConfig.BATTLE_CHARACTER_MAX_BUY_COUNT;

    /// <summary>Once for each run.</summary>
    public void Init(InitBattleData initData) => throw new NotImplementedException();

    public void ResetCapacity() => throw new NotImplementedException();
    public void SetTwoXMode() => throw new NotImplementedException();
    public void SetTotalWarMode() => throw new NotImplementedException();
    public void SetSceneId(int id) => throw new NotImplementedException();
    public void SetGameLifeCount(int count) => throw new NotImplementedException();
    public void SetForceSquadCapacity(int capacity) => throw new NotImplementedException();
    public void RemoveAllCharacters() => throw new NotImplementedException();
    public void ResetStartGold() => throw new NotImplementedException();
    public void ClearItems() => throw new NotImplementedException();
    public void ClearShopSelectedBattleItems() => throw new NotImplementedException();
    public void ChangeBattleGold(int gold) => throw new NotImplementedException();
    public int GetCurrentRound() => throw new NotImplementedException();
    public void IncreaseRound() => throw new NotImplementedException();
    public void ForceSetStageRound(int round) => throw new NotImplementedException();
    public void FailProcess() => throw new NotImplementedException();
    public void ChangeLifeCount(int count) => throw new NotImplementedException();
    public int GetPlayRouletteCount() => throw new NotImplementedException();
    public void ChangeRouletteCount(int count) => throw new NotImplementedException();
    public int GetFreeRefreshCharacterCount() => throw new NotImplementedException();
    public void ChangeFreeRefreshCharacterCount(int count) => throw new NotImplementedException();
}
