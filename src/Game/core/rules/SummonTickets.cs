namespace Karvex.Misc;

/// <summary>The tickets that pay for summons. Each summoned hero or pet costs one ticket.</summary>
public static class SummonTickets
{
    /// <summary>Returns the ticket for summons without a featured hero or pet.</summary>
    public static ItemType Ordinary(CommonDrawType type) =>
        type == CommonDrawType.Pet ? ItemType.PetSummonTicket : ItemType.CharacterSummonTicket;

    /// <param name="isCustom">Whether the player has chosen the featured hero or pet.</param>
    public static ItemType Featured(CommonDrawType type, bool isCustom) => (type, isCustom) switch
    {
        (CommonDrawType.Pet, true) => ItemType.PetCustomSummonTicket,
        (CommonDrawType.Pet, false) => ItemType.PetSummonPickupTicket,
        (_, true) => ItemType.CharacterCustomSummonTicket,
        (_, false) => ItemType.CharacterSummonPickupTicket,
    };
}
