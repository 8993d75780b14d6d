/*
 * Keeps two portrait ids, the one on the account and the one tapped in the grid. Opening the
 * window sets both from the account, and a tap changes only the selected one and redraws the
 * slots. Confirming hands the selected id to the event handler and leaves the account id here as
 * it was.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose the portrait that others see.</summary>
public sealed class UIProfilePortraitWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;
    public Button confirmBtn = null!;

    private readonly List<UIProfilePortraitSlot> slots = [];
    private int selectedPortraitId = 1;

    /// <summary>The id of the current portrait.</summary>
    private int accountPortraitId = 1;

    public override void OpenWindow()
    {
        // Both ids are set before the base call, so a selection left over from an earlier visit is
        // dropped first.
        selectedPortraitId = accountPortraitId = dataStore.GetAccount().profilePortraitId;
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        var portraits = dataStore.GetProfilePortraitData();
        UIHelper.CreateSlot(nameof(UIProfilePortraitSlot), slots, grid, 1, portraits.Count);
        UIHelper.ShowSlots(slots, portraits, (slot, row) =>
        {
            (slot.id, slot.onClickPortrait) = (row.Id, OnClickPortrait);
            slot.selectedImg.Object.IsActive = row.Id == selectedPortraitId;
            slot.portraitImg.Sprite = CodeHelper.GetSprite("UI_ProfilePortrait", row.IconName);
        });
        // With portrait 3 on the account, tapping 5 enables the button and tapping 3 again
        // disables it.
        confirmBtn.SetEnable(selectedPortraitId != accountPortraitId);
    }

    private void OnClickPortrait(int portraitId)
    {
        selectedPortraitId = portraitId;
        Refresh();
    }

    public void OnClick_Confirm() => eventHandler.OnClick_ProfilePortraitConfirm(selectedPortraitId);
}
