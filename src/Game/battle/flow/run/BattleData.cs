using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>
/// The state and the rules of one battle run between its rounds: sale list, heroes, items, gold, squad size, lives. The battle scene's
/// controller owns it and keeps the units of the board in step; the board and the screens read it.
/// </summary>
public sealed partial class BattleData
{
    /// <summary>Lives that a lost round takes.</summary>
    public const int DefeatLifeCount = 1;

    private const int BigSquadCapacity = 10;

    public Action? onChangedBattleGold;

    /// <summary>Two heroes have merged.</summary>
    public Action? onUpgradeGrade;

    public Action? onAddedBattleItem;

    /// <summary>An item was dropped on a hero.</summary>
    public Action? onItemOverCharacter;

    /// <summary>Equipment of two merged heroes for which the one that is left has no room.</summary>
    public Action<BattleItem>? onLeftOver;

    private int startGold;
    private int currentRound = 1;
    private int lastLostRound;
    private int freeRefreshCharacterCount;
    private int playRouletteCount;

    public List<SaleCharacter> SaleCharacters { get; private set; } = [];

    /// <summary>Bench and ground, in the order in which they joined.</summary>
    public List<BattleCharacterData> BattleCharacters { get; private set; } = [];

    public List<BattleItem> Items { get; private set; } = [];
    public List<ShopBattleItem> ShopSelectedBattleItems { get; private set; } = [];

    /// <summary>Has no lower bound: whoever charges looks first.</summary>
    public int BattleGold { get; private set; }

    /// <summary>Heroes allowed on the ground, without fixed ones.</summary>
    public int SquadCapacity { get; private set; } = GameFixedConfig.BATTLE_BASE_SQUAD_CAPACITY;

    public int MaxSquadCapacity { get; private set; } = GameFixedConfig.SQUAD_MAX_EXPAND_COUNT;
    public int GameLifeCount { get; private set; } = GameFixedConfig.DEFAULT_BATTLE_GAME_LIFE_COUNT;

    /// <summary>A round of the run was lost.</summary>
    public bool Failed { get; set; }

    public BattleDues Dues { get; private set; } = new() { scarecrow = true };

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

    /// <param name="gold">Negative to pay.</param>
    public void ChangeBattleGold(int gold)
    {
        if (gold == 0) return;
        BattleGold += gold;
        onChangedBattleGold?.Invoke();
    }

    /// <summary>The round being prepared or fought, from 1.</summary>
    public int GetCurrentRound() => currentRound;

    public void IncreaseRound() => currentRound++;

    /// <summary>Where a run was decided that is over.</summary>
    public void ReturnToRound(int round) => currentRound = round;

    /// <summary>The present round has been lost before.</summary>
    public bool IsTryingAgain => lastLostRound == currentRound;

    /// <summary>A stage lets nobody spend its first gold on anything but heroes before a round has been fought.</summary>
    public bool IsFirstTry => BattleMapManager.Instance.IsLimitedRefreshSaleCharacter() && !Failed && currentRound <= 1;

    /// <summary>The first fight has begun, and no preparation follows it.</summary>
    public bool IsTooLateToPrepare =>
        BattleMapManager.Instance.SceneType.IsPreparedOnce() && (currentRound > 1 || !BattleMapManager.Instance.IsReady());

    public void ForceSetStageRound(int round)
    {
        if (round is >= 1 and <= GameFixedConfig.MAX_STAGE_ROUND) currentRound = round;
    }

    /// <summary>After the next defeat none is left, and the run is lost.</summary>
    public bool IsLastLife => GameLifeCount <= DefeatLifeCount;

    /// <summary>Called after a lost round.</summary>
    public void FailProcess()
    {
        (Failed, lastLostRound) = (true, currentRound);
        ChangeLifeCount(-DefeatLifeCount);
    }

    public void ChangeLifeCount(int count) => GameLifeCount += count;

    /// <summary>Spins left.</summary>
    public int GetPlayRouletteCount() => playRouletteCount;

    public void ChangeRouletteCount(int count) => playRouletteCount += count;

    public int GetFreeRefreshCharacterCount() => freeRefreshCharacterCount;

    public void ChangeFreeRefreshCharacterCount(int count) => freeRefreshCharacterCount += count;

    private void SetBigMode(StageBattleMode mode) => (BattleMode, MaxSquadCapacity) = (mode, BigSquadCapacity);
}
