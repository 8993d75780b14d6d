/*
 * Shows the item that itemUid refers to, so the uid must be set before Refresh. Refresh looks the
 * item up, writes its icon and texts, and fills a slot for each recommended hero.
 * SetTooltipPosition only moves the tooltip and reads none of the item's data.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The tooltip of an item, with the item's effect and the heroes it suits.</summary>
public sealed partial class UIBattleItemTooltipWindow : UIBattleWindowBase
{
    public Label nameText = null!;
    public Label descText = null!;
    public Image iconImg = null!;
    public SceneObject tooltipPivot = null!;
    public RectNode frame = null!;
    public SceneObject characterGrid = null!;
    public Label recommendTitleText = null!;

    [SetByCode]
    public int itemUid;

    private readonly List<UIBattleSynergyInfoCharacter> characterSlots = [];

    public override void Refresh()
    {
        base.Refresh();
        // Covers both an unknown uid and an entry without item data. The widgets then keep what
        // they showed before.
        if (battleDataStore.GetBattleItem(itemUid)?.itemData is not { } item) return;
        UIHelper.ShowBattleItem(item, commonDataStore, iconImg, nameText, descText);
        // Ids without character data become null and are dropped here, so the slot count matches
        // the heroes and hero can't be null in the callback below.
        var heroes = item.RecommendCharacterIdList.ConvertAll(commonDataStore.GetCharacterData).FindAll(static hero => hero != null);
        UIHelper.CreateSlot(nameof(UIBattleSynergyInfoCharacter), characterSlots, characterGrid, 1, heroes.Count);
        UIHelper.ShowSlots(characterSlots, heroes, static (slot, hero) =>
        {
            slot.icon.Sprite = CodeHelper.GetSprite("UI_Thumbnail", hero!.Thumbnail);
            slot.nameText.Text = GetText(hero.NameKey);
            slot.activated.Enabled = false;
        });
        recommendTitleText.Enabled = heroes.Count > 0;
    }

    public override void SetTooltipPosition(Vector3 position)
    {
        tooltipPivot.Position = position;
        if (uiCamera != null) CodeHelper.SetTooltipPosition(frame, uiCamera);
    }
}
