using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

/// <summary>One change of the player's goods.</summary>
public class ChangeHavingResult
{
    public int reason; // ChangeHavingReasonType
    public int reasonId;
    public bool received; // False closes an open reward window, true refreshes the open windows.
    public List<int> gem = []; // Signed amounts, one per step; so in the next four lists.
    public List<int> paidGem = [];
    public List<int> gold = [];
    public List<int> entrancePoint = [];
    public List<int> friendshipPoint = [];
    public List<ServerChangedItem> changedItems = []; // Stacks after the change.
    public List<ServerInventoryRune> exclusiveWeaponRunes = [];
    public List<ServerCharacterSkin> characterSkins = [];
    public List<ServerInventoryAccessory> accessories = [];
    public List<ServerAccessoryOption> accessoryOptions = [];
    public ServerAccount? account; // After the change; null when it did not change.
    public int accountExp;
    public int characterExp;
    public int skinCharacterId;
    public int skinId;
    public int skipAd;
    public bool isReceivedPayback;
    public int guildGold;
    public List<ChangeHavingSeasonPoint> seasonPassPoints = []; // Added to the stored passes.
    public List<ServerSeasonPassReward> seasonPassRewards = []; // Replaces the stored list unless empty.
    public List<ChangeHavingCharacterCard> characterCards = []; // Added to the stored heroes.
    public bool shopClearChapter; // The change granted the chapter-clear package.
}

public class ChangeHavingSeasonPoint
{
    public int passType; // SeasonPassType
    public int point;
}

public class ChangeHavingCharacterCard
{
    public int characterId;
    public int card;
}
