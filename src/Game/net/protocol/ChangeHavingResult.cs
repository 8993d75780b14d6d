using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

/// <summary>Changes to the player's possessions (currencies, items, heroes and others) that have the same reason.</summary>
public class ChangeHavingResult
{
    public int reason; // ChangeHavingReasonType
    public int reasonId;
    public bool received; // If true, the client shows the changes as rewards and refreshes the windows. If false, it closes an open reward window.
    public List<int> gem = []; // One amount for each gain or cost. Costs are negative. The same applies to the next four lists.
    public List<int> paidGem = [];
    public List<int> gold = [];
    public List<int> entrancePoint = [];
    public List<int> friendshipPoint = [];
    public List<ServerChangedItem> changedItems = []; // The item stacks after the change.
    public List<ServerInventoryRune> exclusiveWeaponRunes = [];
    public List<ServerCharacterSkin> characterSkins = [];
    public List<ServerInventoryAccessory> accessories = [];
    public List<ServerAccessoryOption> accessoryOptions = [];
    public ServerAccount? account; // The account after the change, or null if it hasn't changed.
    public int accountExp;
    public int characterExp;
    public int skinCharacterId;
    public int skinId;
    public int skipAd;
    public bool isReceivedPayback;
    public int guildGold;
    public List<ChangeHavingSeasonPoint> seasonPassPoints = []; // Points to be added to the stored season passes.
    public List<ServerSeasonPassReward> seasonPassRewards = []; // The season passes after the change. Empty if they haven't changed.
    public List<ChangeHavingCharacterCard> characterCards = []; // Cards to be added to the stored heroes.
    public bool shopClearChapter; // Whether the player has received the chapter clear package.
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
