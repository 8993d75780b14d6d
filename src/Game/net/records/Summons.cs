using Karvex.Misc;

namespace Karvex.Server.Data;

/// <summary>A pickup: a summon that features one hero or pet for a limited time.</summary>
public class ClientPickupRotation
{
    public int drawType; // CommonDrawType
    public int id;
    public int did; // The featured hero or pet.
    public long startDate; // Unix time in ms.
    public long endDate; // Unix time in ms.
    public bool isCustom; // Whether the player chooses the featured hero or pet.

    public DateTime StartDateTime => CodeHelper.ConvertUnixTimeStampToUTCTime(startDate);
    public DateTime EndDateTime => CodeHelper.ConvertUnixTimeStampToUTCTime(endDate);
    public CommonDrawType GetDrawType() => (CommonDrawType)drawType;
}

/// <summary>The number of summons in a pickup. The player can exchange them for cards of the featured hero or pet.</summary>
public class ServerSummonCount
{
    public int pickupId;
    public int summonCount;
}

public class ServerCustomSummon
{
    public int drawType; // CommonDrawType
    public int pickupId;
    public int characterId; // The chosen hero or pet.
}

/// <summary>A summoned hero, and the number of cards that the player received.</summary>
public class ServerDrawnCharacter
{
    public int characterId;
    public int card;
    public bool isNewCharacter; // Whether these are the last cards that the player needed to unlock the hero.
    public bool isSpecialSummon;
}

/// <summary>A summoned pet, and the number of cards that the player received.</summary>
public class ServerDrawnPet
{
    public int petId;
    public int card;
    public bool isSpecialSummon;
}

public class ServerDrawnArtifact
{
    public int did;
    public int exp;
}

public class ServerCollectionReward
{
    public int collectionCategory; // CollectionCategory
    public int collectionType; // CollectionType
    public int characterId;
    public int needValue; // The required value in the claimed table row.
}
