using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>An unfinished run as it is saved on this machine. The names of the fields are part of the format.</summary>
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

    /// <summary>The offers in the shop that opens between rounds, if it was open when the run was saved.</summary>
    public List<StageShopProductInfo> stageShopProductInfos = [];

    public int freeRefreshCharacterCount;

    /// <summary>The items on offer, if the window for choosing an item was open when the run was saved.</summary>
    public List<ClientBattleItem> shopBattleItems = [];

    /// <summary>The number of grade-1 copies acquired minus those sold, by hero id.</summary>
    public Dictionary<int, int> characterBuyInfos = [];

    public List<ChangeStatusInfo> rouletteStatusInfos = [];

    /// <summary>The prizes on the roulette wheel, if the wheel was waiting for a spin when the run was saved.</summary>
    public List<ClientBattleRoulette> drawnRouletteData = [];

    /// <summary>The prizes that the roulette wheel can still give in this run.</summary>
    public List<ClientBattleRoulette> battleRoulettes = [];

    /// <summary>The prize of the roulette wheel, if the wheel was still spinning when the run was saved.</summary>
    public ClientBattleRoulette? selectedDrawnRouletteData;

    public int rouletteCount;

    // Runs saved by earlier versions don't have the fields below.

    public PendingRewards dues = new();
    public bool isSaleLocked;

    /// <summary>The indices in <see cref="shopBattleItems"/> at which the player has already exchanged an item.</summary>
    public List<int> changedShopBattleItems = [];

    /// <summary>The prizes that the roulette wheel shows when it is opened again, if they have already been drawn.</summary>
    public List<ClientBattleRoulette> leftRouletteData = [];

    /// <summary>The items that are offered in the equipment shop.</summary>
    public List<ShopBattleItem> equipmentOnOffer = [];

    public bool isNextRefreshFree;

    /// <summary>The most recently lost round, or 0.</summary>
    public int lastLostRound;
}

/// <summary>The number of times that a pet's skill can still be used in the run.</summary>
public sealed class SavedPetSkillInfo
{
    public int skillId;
    public int usableCount;
}
