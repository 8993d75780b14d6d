/*
 * Supplies the accessory-specific steps of a gear slot: which uid it carries, which icon and grade
 * background it shows, and which hero wears it. The base class calls these steps when it fills the
 * cell.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI.Slot;

public sealed class UIInventoryAccessorySlot : UIGearSlot<ServerInventoryAccessory>
{
    /// <summary>The background. Its colour stands for the grade.</summary>
    public Image bgImg = null!;

    protected override ulong UidOf(ServerInventoryAccessory accessory) => accessory.uid;

    protected override void ShowLooks(ServerInventoryAccessory accessory, IUICommonDataStore dataStore)
    {
        if (dataStore.GetAccessoryData(accessory.did) is not { } row) return;
        iconImg.Sprite = CodeHelper.GetSprite(row.AtlasName, row.IconName);
        bgImg.Sprite = CodeHelper.GetSprite("UI_Accessory", row.EGrade.GetBgIconName());
    }

    /// <summary>
    /// Reads the uid field, so it must run after SetData has stored the uid of the new item.
    /// </summary>
    protected override int FindHolder(IUICommonDataStore dataStore) => dataStore.GetCharacterAccessory(uid)?.characterId ?? 0;
}
