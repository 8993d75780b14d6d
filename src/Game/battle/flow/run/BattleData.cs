using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The state and the rules of a run outside its fights, such as heroes, items, gold and lives.</summary>
public sealed partial class BattleData
{
    /// <summary>The number of lives that a lost round costs.</summary>
    public const int DefeatLifeCount = 1;

    private const int BigSquadCapacity = 10;

    public Action? onChangedBattleGold;

    /// <summary>Raised when two heroes have merged.</summary>
    public Action? onUpgradeGrade;

    public Action? onAddedBattleItem;

    /// <summary>Raised when an item is dropped on a hero.</summary>
    public Action? onItemOverCharacter;

    /// <summary>Raised for equipment that is left over after a merge, because the remaining hero has no free slot for it.</summary>
    public Action<BattleItem>? onItemReturned;

    private int startGold;
    private int currentRound = 1;
    private int lastLostRound;
    private int freeRefreshCharacterCount;
    private int playRouletteCount;

    public List<SaleCharacter> SaleCharacters { get; private set; } = [];

    /// <summary>The heroes on the bench and on the board, in the order in which they joined.</summary>
    public List<BattleCharacterData> BattleCharacters { get; private set; } = [];

    public List<BattleItem> Items { get; private set; } = [];
    public List<ShopBattleItem> ShopSelectedBattleItems { get; private set; } = [];

    /// <summary>The gold of the run. It can become negative, so callers must check it before they charge a price.</summary>
    public int BattleGold { get; private set; }

    /// <summary>The number of heroes that are allowed on the board. Scarecrows don't count.</summary>
    public int SquadCapacity { get; private set; } = GameFixedConfig.BATTLE_BASE_SQUAD_CAPACITY;

    public int MaxSquadCapacity { get; private set; } = GameFixedConfig.SQUAD_MAX_EXPAND_COUNT;
    public int GameLifeCount { get; private set; } = GameFixedConfig.DEFAULT_BATTLE_GAME_LIFE_COUNT;

    /// <summary>Whether a round of the run was lost.</summary>
    public bool Failed { get; set; }

    public PendingRewards PendingRewards { get; private set; } = new() { scarecrow = true };

    public int SceneId { get; private set; }
    public StageBattleMode BattleMode { get; private set; } = StageBattleMode.NormalMode;

    public void Init(InitBattleData initData)
    {
        BattleGold = startGold = initData.startBattleGold + initData.increaseStartBattleGold;
        ResetCapacity();
        playRouletteCount = ClientDataStore.Instance.GetGameConfigValueInt("PlayRouletteCount");
    }

    public void ResetCapacity() => SquadCapacity = GameFixedConfig.BATTLE_BASE_SQUAD_CAPACITY;

    public void SetTwoXMode() => SetBigMode(StageBattleMode.TwoXMode);

    public void SetTotalWarMode() => SetBigMode(StageBattleMode.TotalWarMode);

    public void SetSceneId(int id) => SceneId = id;

    public void SetGameLifeCount(int count) => GameLifeCount = count;

    public void SetForceSquadCapacity(int capacity) => SquadCapacity = capacity;

    public void RemoveAllCharacters() => BattleCharacters.Clear();

    public void ResetStartGold() => BattleGold = startGold;

    public void ClearItems() => Items.Clear();

    public void ClearShopSelectedBattleItems() => ShopSelectedBattleItems.Clear();

    /// <param name="gold">The change; negative to pay.</param>
    public void ChangeBattleGold(int gold)
    {
        if (gold == 0) return;
        BattleGold += gold;
        onChangedBattleGold?.Invoke();
    }

    /// <summary>Returns the round that is being prepared or fought, starting at 1.</summary>
    public int GetCurrentRound() => currentRound;

    public void IncreaseRound() => currentRound++;

    /// <summary>Sets the round in which the run ended. Used if the scene was only loaded to send a report.</summary>
    public void ReturnToRound(int round) => currentRound = round;

    /// <summary>Whether the current round has been lost before.</summary>
    public bool IsTryingAgain => lastLostRound == currentRound;

    /// <summary>
    /// Whether this is the first attempt at the first round of a stage. During this attempt, gold can only be spent on heroes.
    /// </summary>
    public bool IsFirstTry => BattleMapManager.Instance.IsLimitedRefreshSaleCharacter() && !Failed && currentRound <= 1;

    /// <summary>Whether the mode only allows preparation before the first fight, and that fight has begun.</summary>
    public bool IsTooLateToPrepare =>
        BattleMapManager.Instance.SceneType.IsPreparedOnce() && (currentRound > 1 || !BattleMapManager.Instance.IsReady());

    public void ForceSetStageRound(int round)
    {
        if (round is >= 1 and <= GameFixedConfig.MAX_STAGE_ROUND) currentRound = round;
    }

    /// <summary>Whether the next defeat uses up the last life, so that the run is lost.</summary>
    public bool IsLastLife => GameLifeCount <= DefeatLifeCount;

    /// <summary>Called after a lost round.</summary>
    public void FailProcess()
    {
        (Failed, lastLostRound) = (true, currentRound);
        ChangeLifeCount(-DefeatLifeCount);
    }

    public void ChangeLifeCount(int count) => GameLifeCount += count;

    /// <summary>Returns how many more times the player can spin the roulette wheel in this run.</summary>
    public int GetPlayRouletteCount() => playRouletteCount;

    public void ChangeRouletteCount(int count) => playRouletteCount += count;

    public int GetFreeRefreshCharacterCount() => freeRefreshCharacterCount;

    public void ChangeFreeRefreshCharacterCount(int count) => freeRefreshCharacterCount += count;

    private void SetBigMode(StageBattleMode mode) => (BattleMode, MaxSquadCapacity) = (mode, BigSquadCapacity);
}
