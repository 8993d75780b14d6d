/*
 * Handles the player's actions around summoning heroes and pets. Draws are plain requests, while
 * the selected pickups and the last number of summons are kept on the device for later steps. In a
 * custom summon, the player chooses the featured hero or pet in a selection window and confirms
 * it, and the mileage reward can be requested only after that. Questions to the player go through
 * Ask, whose callback sends the request.
 */
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    /// <summary>Requests the data for the summon window. The response opens the window.</summary>
    public void OnClick_SummonBtn() => Server.GetDrawInfo();

    public void OnClick_CharacterSummonBtn(CommonDrawType drawType, DrawCountType countType, int pickupId) =>
        Server.DrawCharacter(drawType, countType, pickupId);

    public void OnClick_PetSummonBtn(CommonDrawType drawType, DrawCountType countType, int pickupId) =>
        Server.DrawPet(drawType, countType, pickupId);

    /// <summary>
    /// Only remembers the pickup. A draw gets its pickup id from the caller, not from here.
    /// </summary>
    public void OnClick_CharacterPickupBtn(int pickupId) => Device.SelectedCharacterPickupId = pickupId;

    public void OnClick_PetPickupBtn(int pickupId) => Device.SelectedPetPickupId = pickupId;

    public void OnShow_SummonTicketPurchaseWindow(int itemDid, int needCount, DrawCountType countType, int selectedPickUpId)
    {
        // Remember the number of summons, because they start automatically when the player has bought the tickets.
        Device.LastSelectedCountType = countType;
        windowController.OpenWindowType<UISummonTicketPurchaseWindow>(window =>
            (window.itemDid, window.needCount, window.countType, window.selectedPickUpId) = (itemDid, needCount, countType, selectedPickUpId));
    }

    public void OnClick_SummonRateBtn(CommonDrawType drawType, int pickupId) =>
        windowController.OpenWindowType<UIDrawRateWindow>(window => (window.commonDrawType, window.pickupId) = (drawType, pickupId));

    /// <summary>
    /// The toast appears if no choice is stored and also if the stored id is 0. A pickup that isn't
    /// custom, or isn't in the current rotation, skips this check and requests the reward directly.
    /// The field characterId holds the choice for pets too, because the lookup goes by draw type.
    /// </summary>
    public void OnClick_RewardSummonMileageBtn(CommonDrawType drawType, int pickupId)
    {
        // In a custom summon, players choose the featured hero or pet themselves. Don't request the reward before they have chosen.
        if (State.GetSummonPickupRotation().Find(one => one.id == pickupId) is { isCustom: true }
            && State.GetCustomSummon((int)drawType, pickupId) is not { characterId: not 0 }) Toast("ChooseForSummon");
        else Server.RewardSummonMileage(drawType, pickupId);
    }

    public void OnClick_OpenCustomCharacterSummonWindow(int pickupId) =>
        windowController.OpenWindowType<UICustomSummonCharacterSelectWindow>(window => window.pickupId = pickupId);

    public void OnClick_OpenCustomPetSummonWindow(int selectedPickupId) =>
        windowController.OpenWindowType<UICustomSummonPetSelectWindow>(window => window.pickupId = selectedPickupId);

    public void OnClick_SetCustomSummonCharacter(CommonDrawType drawType, int pickupId, int did)
    {
        // The did is a hero's or a pet's id depending on the draw type, so the name must come from
        // the matching table. The same number could belong to a different entry in the other one.
        var question = drawType switch
        {
            CommonDrawType.Character => Format("SetCustomSummonCharacterDesc", Text(Data.GetCharacterData(did)?.NameKey)),
            CommonDrawType.Pet => Format("SetCustomSummonPetDesc", Text(Data.GetPetData(did)?.NameKey)),
            _ => "",
        };
        // The request serves pets as well, despite its name, and drawType tells the server which
        // kind the did belongs to.
        Ask(question, () => Server.SetCustomSummonCharacter(drawType, pickupId, did));
    }

    /// <summary>
    /// The question contains the price from the data store, so the player sees the cost before the
    /// request can be sent. It is finished text, so it goes to Ask, while Confirm is given a text
    /// key.
    /// </summary>
    public void OnClick_InitCustomSummonCharacter(CommonDrawType drawType, int selectedPickupId) =>
        Ask(Format("InitCustomSummonCharacterDesc", dataStore.Prices.NewSummonChoice), () => Server.InitCustomSummonCharacter(drawType, selectedPickupId));

    /// <summary>
    /// Sends no request, and only tells the tutorial that the player has confirmed the result of
    /// the draw.
    /// </summary>
    public void OnClick_CharacterDrawConfirm() => SetTutorialEvent(TutorialStartEventType.FirstDrawChracterResult);
}
