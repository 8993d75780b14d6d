/*
 * Carries a summon from the server's answer to the drawn cards. A draw is stored in State, kept in
 * UnseenSummon, and followed by an effect, after which a delayed call opens the result window.
 * Mileage rewards and cards left over from an earlier run skip the effect and go through
 * ShowDrawn. Choosing or resetting a custom summon ends in ShowCustomSummon, which updates the
 * summon window.
 */
using Engine;
using Karvex.Global;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetDrawInfo(GetDrawInfoResponse response)
    {
        State.SetPickUpRotation(response.pickupRotation);
        State.SetSummonCounts(response.summonCounts);
        State.SetCustomSummons(response.customSummons);
        Show<UISummonWindow>();
    }

    public void OnDrawCharacter(DrawCharacterResponse response)
    {
        State.MergeCharacters(response.characters);
        State.SetDrawnCharacters(response.drawnCharacters);
        State.ChangeSummonCount(response.summonCount);
        // Kept before the effect starts, so that ShowUnseenSummon can still find the cards if the
        // program ends during it. The pet list is empty, because this draw gives characters only.
        UnseenSummon.Keep(response.drawnCharacters, []);
        windowController.GetWindowType<UICharacterDrawResultWindow>()?.Preload();
        // The check must follow ChangeSummonCount, so that it sees the count including this draw.
        PlaySummon(State.IsCharacterSummonedMaxSpecialSummonCount(), nameof(OpenCharacterDrawResultWindow));
    }

    public void OnDrawPet(DrawPetResponse response)
    {
        State.SetDrawnPets(response.drawnPets);
        State.ChangePets(response.changedPets);
        State.ChangeSummonCount(response.summonCount);
        UnseenSummon.Keep([], response.drawnPets);
        windowController.GetWindowType<UIPetDrawResultWindow>()?.Preload();
        PlaySummon(State.IsPetSummonedMaxSpecialSummonCount(), nameof(OpenPetDrawResultWindow));
    }

    private void PlaySummon(bool isSpecial, string showResult)
    {
        windowController.RefreshWindow<UISummonWindow>();
        windowController.GetWindowType<UISummonWindow>()?.PlaySummonResultEffect(isSpecial);
        // The result method is passed by name, and nameof makes a rename fail at compile time
        // instead of when the delay ends.
        CallLater(showResult, summonDirectingTime);
    }

    /// <summary>
    /// CallLater receives only a name, so each result window needs its own method without
    /// parameters around the generic ShowResult.
    /// </summary>
    private void OpenCharacterDrawResultWindow() => ShowResult<UICharacterDrawResultWindow>();

    private void OpenPetDrawResultWindow() => ShowResult<UIPetDrawResultWindow>();

    /// <summary>
    /// Opens the window with the drawn cards. The window accepts taps immediately, because an accidental tap only turns over the cards.
    /// </summary>
    private void ShowResult<T>() where T : UIDrawResultWindow
    {
        // The using declaration keeps this in force until the method returns, so it covers both
        // calls below, which run from a delayed call.
        using var cause = World.Service<Input>().SetCausedByPlayer();
        windowController.GetWindowType<UISummonWindow>()?.FinishDirecting();
        windowController.OpenWindowType<T>();
    }

    public void OnRewardSummonMileage(RewardSummonMileageResponse response)
    {
        State.ChangeSummonCount(response.summonCount);
        State.SetCharacter(response.character);
        State.SetPet(response.pet);
        ShowDrawn(response.drawnCharacters, response.drawnPets);
        windowController.RefreshWindow<UISummonWindow>();
    }

    private void ShowDrawn(List<ServerDrawnCharacter> heroes, List<ServerDrawnPet> pets)
    {
        State.SetDrawnPets(pets);
        State.SetDrawnCharacters(heroes);
        // Pets come first: with one pet and two characters, both lists are stored but only the pet
        // window opens. With two empty lists, nothing opens.
        if (pets.Count > 0) windowController.OpenWindowType<UIPetDrawResultWindow>();
        else if (heroes.Count > 0) windowController.OpenWindowType<UICharacterDrawResultWindow>();
    }

    /// <summary>Shows the cards of the last summon if the program ended before the player had seen them.</summary>
    private void ShowUnseenSummon()
    {
        if (UnseenSummon.Find() is { } summon) ShowDrawn(summon.heroes, summon.pets);
    }

    public void OnSetCustomSummonCharacter(SetCustomSummonCharacterResponse response)
    {
        State.SetCustomSummon(response.customSummon);
        // Without a custom summon in the response, 0 is passed, the same value as after a reset.
        ShowCustomSummon(response.customSummon?.characterId ?? 0);
    }

    public void OnInitCustomSummonCharacter(InitCustomSummonCharacterResponse response)
    {
        State.ResetCustomSummon(response.drawType, response.pickupId);
        ShowCustomSummon(0);
    }

    private void ShowCustomSummon(int did)
    {
        Close<UICustomSummonCharacterSelectWindow>();
        Close<UICustomSummonPetSelectWindow>();
        // Set before the refresh so that the window is redrawn with the new selection. Nothing is
        // assigned if there is no summon window.
        windowController.GetWindowType<UISummonWindow>()?.selectedPickupDid = did;
        windowController.RefreshWindow();
    }
}
