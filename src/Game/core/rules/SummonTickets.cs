namespace Karvex.Misc;

/// <summary>What a summon is paid with: one ticket for everybody who is called.</summary>
public static class SummonTickets
{
    /// <summary>For summons that feature nobody.</summary>
    public static ItemType Ordinary(CommonDrawType type) =>
        type == CommonDrawType.Pet ? ItemType.PetSummonTicket : ItemType.CharacterSummonTicket;

    /// <param name="isCustom">The player has chosen who is featured.</param>
    public static ItemType Featured(CommonDrawType type, bool isCustom) => (type, isCustom) switch
    {
        (CommonDrawType.Pet, true) => ItemType.PetCustomSummonTicket,
        (CommonDrawType.Pet, false) => ItemType.PetSummonPickupTicket,
        (_, true) => ItemType.CharacterCustomSummonTicket,
        (_, false) => ItemType.CharacterSummonPickupTicket,
    };
}
