namespace Karvex.Server.Data;

public class ServerItemData
{
    public int itemDid;
    public int stackCount;
}

public class ServerChangedItem
{
    public ServerItemData? item;
    public int changedItemCount;
}

public class ServerExclusiveWeapon
{
    public int characterId;
    public int enhanceLevel;
}

public class ServerInventoryRune
{
    public ulong uid; // Instance id; runeDid names the kind.
    public int runeDid;
    public float statusValue; // The rolled value.
}

public class ServerCharacterWeaponRune
{
    public int characterId;
    public int positionId; // Socket.
    public ulong runeUid;
}

public class ServerInventoryAccessory
{
    public ulong uid; // Instance id; did names the kind.
    public int did;
    public float statusValue;
}

public class ServerAccessoryOption
{
    public ulong uid; // The accessory that bears this line.
    public int order;
    public int optionId;
    public float optionValue;
}

public class ServerCharacterAccessory
{
    public int characterId;
    public int positionId; // AccessoryType
    public ulong uid;
}
