/*
 * Lets the player start a summon from a row of buttons, one per summon count, kept separately for
 * heroes and pets. The window's Refresh first calls CreateDrawButtons, which fills both lists
 * once, and then RefreshDrawButtons, which updates icons, sale badges and refusals for the
 * selected tab. A press goes through CheckTicketCount, which either lets the summon request
 * through or opens the offer for the missing tickets.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the summon buttons, and the tickets that are needed for summons.</summary>
public sealed partial class UISummonWindow
{
    public SceneObject characterDrawGrid = null!;
    public SceneObject petDrawGrid = null!;
    public Button rateBtn = null!;

    private readonly List<UICommonDrawBtn> characterDrawSlots = [];
    private readonly List<UICommonDrawBtn> petDrawSlots = [];

    /// <summary>Whether the player can summon. In some summons, the player has to choose the featured hero or pet first.</summary>
    private bool CanDraw => !isCustom || dataStore.GetCustomSummon(selectedDrawType, selectedPickupId) is { characterId: not 0 };

    /// <summary>
    /// The summon type and id are read at the time of the press, so one set of buttons serves the
    /// different hero tabs.
    /// </summary>
    private void OnClickDrawBtn(CharacterDrawType drawType, DrawCountType countType)
    {
        if (CheckTicketCount(countType)) eventHandler.OnClick_CharacterSummonBtn(selectedDrawType, countType, selectedPickupId);
    }

    private void OnClickPetDrawBtn(CharacterDrawType drawType, DrawCountType countType)
    {
        if (CheckTicketCount(countType)) eventHandler.OnClick_PetSummonBtn(selectedDrawType, countType, selectedPickupId);
    }

    /// <summary>Returns whether the player has enough tickets. If not, opens the window that sells the missing tickets.</summary>
    private bool CheckTicketCount(DrawCountType countType)
    {
        // Must pick the same ticket as Refresh passes to RefreshDrawButtons, so that the check
        // matches the icon on the button.
        var ticket = selectedPickupId == 0 ? NormalTicket : PickupTicket;
        // The enum's numeric value is the number of summons, at one ticket each: 10 summons with 7
        // tickets held leave 3 missing, and a surplus gives a negative number.
        var missing = (int)countType - dataStore.GetItemStackCount(ticket);
        if (missing <= 0) return true;
        eventHandler.OnShow_SummonTicketPurchaseWindow(dataStore.GetItemDataItemType(ticket)!.Id, missing, countType, selectedPickupId);
        return false;
    }

    private void CreateDrawButtons()
    {
        // Without a Bronze row in the draw data nothing is created, and the next Refresh tries
        // again.
        if (characterDrawSlots.Count > 0 || !dataStore.GetCharacterDrawData().Exists(row => row.EDrawType == CharacterDrawType.Bronze)) return;
        foreach (var count in Enum.GetValues<DrawCountType>())
        {
            CreateDrawButton(characterDrawSlots, characterDrawGrid, count, OnClickDrawBtn, count switch
            {
                DrawCountType.Count1 => TutorialFocusTargetType.Lobby_CharacterSummonOneBtn,
                DrawCountType.Count10 => TutorialFocusTargetType.Lobby_CharacterSummonTenBtn,
                _ => TutorialFocusTargetType.None,
            });
            CreateDrawButton(petDrawSlots, petDrawGrid, count, OnClickPetDrawBtn,
                count == DrawCountType.Count1 ? TutorialFocusTargetType.Lobby_PetSummonOneBtn : TutorialFocusTargetType.None);
        }

        AddTutorialFocus();
    }

    private static void CreateDrawButton(List<UICommonDrawBtn> slots, SceneObject grid, DrawCountType count,
        Action<CharacterDrawType, DrawCountType> onClick, TutorialFocusTargetType focusType)
    {
        if (UIHelper.CreateSlot(nameof(UICommonDrawBtn), slots, grid) is not { } slot) return;
        (slot.characterDrawType, slot.countType, slot.onClickDrawBtn) = (CharacterDrawType.Bronze, count, onClick);
        slot.nameText.Text = string.Format(GetText("CountDraw"), (int)count);
        slot.costText.Text = $"{(int)count}";
        slot.btn.SetGold(count == DrawCountType.Count10);
        if (focusType != TutorialFocusTargetType.None)
            slot.btn.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = focusType);
    }

    private void RefreshDrawButtons(ClientItemData ticket)
    {
        // If the player has to choose first, the rates button and the draw buttons share the same
        // refusal until a choice is stored.
        var refusal = CanDraw ? "" : "ChooseForSummon";
        SetRefusal(rateBtn, refusal);
        var icon = CodeHelper.GetSprite(ticket.IconAtlas, ticket.IconName);
        var held = dataStore.GetItemStackCount(ticket.Id);
        var product = UIHelper.GetTicketProduct(ticket.Id, dataStore);
        foreach (var slot in characterDrawSlots.Concat(petDrawSlots))
        {
            slot.iconImage.Sprite = icon;
            var missing = (int)slot.countType - held;
            // The sale depends on the missing tickets, not on the button's full count, because the
            // purchase window offers just those: with 7 held, the button for 10 shows the discount
            // for 3. With nothing missing or no product, 0 hides the badge.
            var percent = product != null && missing > 0 ? UIHelper.GetSalePercent(product, missing) : 0;
            slot.saleObj.IsActive = percent > 0;
            slot.saleText.Text = $"-{percent}%";
            SetRefusal(slot.btn, refusal);
        }

        characterDrawGrid.IsActive = !IsPet;
        petDrawGrid.IsActive = IsPet;
    }
}
