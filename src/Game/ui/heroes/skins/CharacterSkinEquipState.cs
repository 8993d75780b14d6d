/*
 * Tells whether a skin is worn, can be worn or isn't owned.
 */
namespace Karvex.Misc;

public enum CharacterSkinEquipState { Equipped = 1, CanEquip = 2, NoBuy = 3 }
