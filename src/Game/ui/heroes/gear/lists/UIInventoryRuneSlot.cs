/*
 * Supplies the rune-specific steps of a gear slot, which the base class calls when it fills the
 * cell.
 */
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI.Slot;

public sealed class UIInventoryRuneSlot : UIGearSlot<ServerInventoryRune>
{
    protected override ulong UidOf(ServerInventoryRune rune) => rune.uid;

    protected override void ShowLooks(ServerInventoryRune rune, IUICommonDataStore dataStore) =>
        iconImg.Sprite = CodeHelper.GetSprite("UI_Rune", dataStore.GetExclusiveWeaponRuneData(rune.runeDid)?.IconName ?? "");

    /// <summary>
    /// Depends on the uid field, which SetData stores before it asks for the holder.
    /// </summary>
    protected override int FindHolder(IUICommonDataStore dataStore) => dataStore.GetCharacterWeaponRuneByUid(uid)?.characterId ?? 0;
}
