using Karvex.Misc;

namespace Karvex.Server.Data;

/// <summary>One pick-up period of the summons.</summary>
public class ClientPickupRotation
{
    public int drawType; // CommonDrawType
    public int id;
    public int did; // The featured hero or pet.
    public long startDate; // Unix ms.
    public long endDate; // Unix ms.
    public bool isCustom; // The player chooses the featured one.

    public DateTime StartDateTime => CodeHelper.ConvertUnixTimeStampToUTCTime(startDate);
    public DateTime EndDateTime => CodeHelper.ConvertUnixTimeStampToUTCTime(endDate);
    public CommonDrawType GetDrawType() => (CommonDrawType)drawType;
}

/// <summary>Draws done on one pick-up.</summary>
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

/// <summary>One card of a hero draw.</summary>
public class ServerDrawnCharacter
{
    public int characterId;
    public int card;
    public bool isNewCharacter; // Not owned before this draw, which has brought enough cards.
    public bool isSpecialSummon;
}

/// <summary>One card of a pet draw.</summary>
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
    public int needValue; // Condition value of the claimed row.
}
