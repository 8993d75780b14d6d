using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>An unfinished run as it lies in the settings of this machine. The names and their order are what is stored.</summary>
public sealed class StoredBattleData
{
    public int battleGold;
    public int squadCapacity;
    public int currentRound;
    public int gameLifeCount;
    public List<SaleCharacter> saleCharacters = [];
    public List<BattleCharacterData> battleCharacters = [];
    public List<BattleItem> items = [];
    public List<SavedPetSkillInfo> PetSkillInfos = [];

    /// <summary>Offers of the shop between rounds, while it was open.</summary>
    public List<StageShopProductInfo> stageShopProductInfos = [];

    public int freeRefreshCharacterCount;

    /// <summary>The items to choose from, while that window was open.</summary>
    public List<ClientBattleItem> shopBattleItems = [];

    /// <summary>Grade-1 copies bought, by hero id.</summary>
    public Dictionary<int, int> characterBuyInfos = [];

    public List<ChangeStatusInfo> rouletteStatusInfos = [];

    /// <summary>The wheel that had not been spun yet.</summary>
    public List<ClientBattleRoulette> drawnRouletteData = [];

    /// <summary>What the roulette can still give in this run.</summary>
    public List<ClientBattleRoulette> battleRoulettes = [];

    /// <summary>The result of a wheel that was still turning.</summary>
    public ClientBattleRoulette? selectedDrawnRouletteData;

    public int rouletteCount;

    // Runs of earlier versions do not have these.

    public BattleDues dues = new();
    public bool isSaleLocked;

    /// <summary>Places of those items to choose from that have taken another's.</summary>
    public List<int> changedShopBattleItems = [];

    /// <summary>The wheel that was looked at and left unspun.</summary>
    public List<ClientBattleRoulette> leftRouletteData = [];

    /// <summary>What the equipment shop offers.</summary>
    public List<ShopBattleItem> equipmentOnOffer = [];

    public bool isNextRefreshFree;

    /// <summary>0 for none.</summary>
    public int lastLostRound;
}

/// <summary>How often a pet's skill can still be used in the run.</summary>
public sealed class SavedPetSkillInfo
{
    public int skillId;
    public int usableCount;
}
