using Karvex.Data.Client;

namespace Karvex.Misc;

/// <summary>The material that the player gets for dismantling a piece of gear. Legendary pieces give a better material.</summary>
public readonly record struct GearScrap(ItemType Material, int Count)
{
    public static GearScrap Of(ClientExclusiveWeaponRune rune) => new(OfRunes(rune.RuneGrade == RuneGrade.Legend), rune.DisassembleMaterialCount);

    public static GearScrap Of(ClientAccessoryData accessory) =>
        new(OfAccessories(accessory.EGrade == AccessoryGrade.Legend), accessory.DisassembleMaterialCount);

    public static ItemType OfRunes(bool isLegend) => isLegend ? ItemType.LegendRuneDisassembleMaterial : ItemType.RuneDisassembleMaterial;

    public static ItemType OfAccessories(bool isLegend) => isLegend ? ItemType.AdvancedAlchemistMaterial : ItemType.AlchemistMaterial;
}
