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
    public ulong uid; // Identifies this rune, whereas runeDid identifies its kind.
    public int runeDid;
    public float statusValue; // The stat value of this rune, chosen at random within the limits of its kind.
}

public class ServerCharacterWeaponRune
{
    public int characterId;
    public int positionId; // The number of the socket.
    public ulong runeUid;
}

public class ServerInventoryAccessory
{
    public ulong uid; // Identifies this accessory, whereas did identifies its kind.
    public int did;
    public float statusValue;
}

public class ServerAccessoryOption
{
    public ulong uid; // The accessory that has this option.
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
