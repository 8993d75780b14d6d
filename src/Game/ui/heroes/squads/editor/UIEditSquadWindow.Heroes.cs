using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI.Window;

public sealed partial class UIEditSquadWindow
{
    public SceneObject inventoryGrid = null!;
    public Scroll characterScrollRect = null!;

    [SetByCode]
    public List<UICharacterInventorySlot> characterInventorySlots = [];

    /// <summary>The id of the hero that was clicked last, or 0 if there is none.</summary>
    private int lastClickInfoCharacterId;

    /// <summary>The order in which the arrows in a hero's window go through the heroes. An upgrade doesn't change this order.</summary>
    private List<int> heroesInOrder = [];

    public void KeepHeroOrder()
    {
        // Use the preset of the lobby if the editor has no selected preset yet.
        if (Page.selectedPresetId == 0) Page.selectedPresetId = ClientLocalDataStore.Instance.LobbyPresetId;
        heroesInOrder = characterInventory.IsShown && HasCells
            ? characterInventorySlots.ConvertAll(static slot => slot.characterId)
            : SortedHeroes(FindPlaces(), FindOwned()).ConvertAll(static hero => hero.Id);
    }

    /// <summary>
    /// Returns the id of the hero <paramref name="changeValue"/> places away in the list, wrapping around at both ends, or 0 if the hero isn't in
    /// the list.
    /// </summary>
    public int GetChangedPositionCharacterId(int characterId, int changeValue)
    {
        var place = heroesInOrder.IndexOf(characterId);
        if (place < 0) return 0;
        var target = place + changeValue;
        return heroesInOrder[target >= heroesInOrder.Count ? 0 : target < 0 ? heroesInOrder.Count - 1 : target];
    }

    /// <summary>Creates the squad's page first, then the heroes' cells with their figures, and then all other cells.</summary>
    public override IEnumerator<Wait> MakeAhead()
    {
        yield return Wait.For(base.MakeAhead());
        foreach (var hero in SortedHeroes(FindPlaces(), FindOwned()))
        {
            // Stop if the window has opened in the meantime, because it has then created all cells itself.
            if (HasCells) yield break;
            UIHelper.CreateSlot(nameof(UICharacterInventorySlot), characterInventorySlots, inventoryGrid)?.LoadSpine(hero.Id);
            yield return Wait.Frame;
        }

        CreateCells();
    }

    public void OnClick_InventoryBackground() => ShowClickInfo(0);

    private void CreateCharacterSlots()
    {
        UIHelper.CreateSlot(nameof(UICharacterInventorySlot), characterInventorySlots, inventoryGrid, 1, DrawableHeroes().Count);
        for (var i = 0; i < characterInventorySlots.Count; i++)
        {
            var slot = characterInventorySlots[i];
            slot.positionIndex = i;
            slot.onClickSlot = OnClick_Character;
            slot.onClickInfoBtn = OnClick_CharacterInfo;
            slot.onClickEngageBtn = OnClick_CharacterEngage;
            slot.onClickReleaseBtn = OnClick_CharacterRelease;
            slot.onClickContractBtn = characterId => eventHandler.OnClick_CharacterPromotion(characterId, 0);
        }

        if (characterInventorySlots is not [var first, ..]) return;
        first.Object.AddComponent<UITutorialFocus>(it => it.focusTargetType = TutorialFocusTargetType.Lobby_FirstSquadMember);
        first.infoBtn.Object.AddComponent<UITutorialFocus>(it => it.focusTargetType = TutorialFocusTargetType.Lobby_FirstSquadMemberInfo);
    }

    private void UpdateCharacterInventory()
    {
        var (places, owned) = (FindPlaces(), FindOwned());
        UIHelper.ShowSlots(characterInventorySlots, SortedHeroes(places, owned), (slot, hero) =>
        {
            slot.SetCharacter(
                owned.GetValueOrDefault(hero.Id), hero, dataStore.GetCharacterPromotion(), UIHelper.GetCharacterSynergyData(dataStore, hero.Id));
            slot.alarmImage.Enabled &= !IsTrial;
            slot.prohibitImage.Enabled = IsProhibited(hero);
            slot.clickInfo.IsActive = false;
            ShowPlace(hero.Id, places, slot);
        });
        ShowAlarm(UICharacterListTabType.Hero, characterInventorySlots.Exists(slot => slot.alarmImage.Enabled));
    }

    private List<ClientCharacterData> DrawableHeroes() => dataStore.GetCharacterDataAll().FindAll(hero => hero.Drawable == 1);

    private Dictionary<int, int> FindPlaces() =>
        FindPlaces(dataStore.GetServerBattleFormations().Select(member => (member.characterId, member.presetId)));

    private Dictionary<int, ServerCharacterData> FindOwned() =>
        (IsTrial ? dataStore.GetServerTrialCharacters() : dataStore.GetServerCharacters()).ToDictionary(hero => hero.characterId);

    private List<ClientCharacterData> SortedHeroes(Dictionary<int, int> places, Dictionary<int, ServerCharacterData> owned) =>
    [
        .. from hero in DrawableHeroes()
           let record = owned.GetValueOrDefault(hero.Id)
           orderby OrderOf(hero.Id, places), IsProhibited(hero), record == null,
               record?.level descending, record?.grade descending, record?.card descending, hero.Id descending
           select hero,
    ];

    private bool IsProhibited(ClientCharacterData hero) => TrialLoans.IsBarred(ClientDataStore.Instance, hero.Id, limitedSynergyTypeList);

    private void OnClick_Character(Vector3 position, int characterId)
    {
        Page.EnableCharacterSlotClickInfo(false);
        ShowClickInfo(characterId);
    }

    private void OnClick_CharacterInfo(int characterId)
    {
        ShowClickInfo(0);
        eventHandler.OnClick_CharacterSlot(characterId);
    }

    private void OnClick_CharacterEngage(int characterId)
    {
        eventHandler.OnClick_SquadEngageBtn(Page.selectedPresetId, characterId);
        ShowClickInfo(0);
    }

    private void OnClick_CharacterRelease(int characterId)
    {
        foreach (var presetId in WatchedPresets)
            if (IsInSquad(presetId, characterId)) eventHandler.OnClick_CharacterReleaseCharacterIdBtn(presetId, characterId);
        ShowClickInfo(0);
    }

    private void ShowClickInfo(int characterId)
    {
        lastClickInfoCharacterId = characterId;
        RefreshClickInfo();
    }

    /// <summary>Shows the action buttons of the selected hero. A second click on the same hero hides them again.</summary>
    private void RefreshClickInfo()
    {
        foreach (var slot in characterInventorySlots)
        {
            // The check for 0 is needed because the ids of all cells are 0 until this tab is first shown.
            slot.clickInfo.IsActive = lastClickInfoCharacterId != 0 && slot.characterId == lastClickInfoCharacterId && !slot.clickInfo.IsActive;
            if (slot.clickInfo.IsActive) ShowButtons(slot);
        }
    }

    private void ShowButtons(UICharacterInventorySlot slot)
    {
        ShowButtons(slot, presetId => IsInSquad(presetId, slot.characterId),
            !slot.IsCharacterEnabled() ? WhyNoHero(slot)
            : slot.prohibitImage.Enabled ? "BarredFromTrial"
            : IsFull(Page.selectedPresetId) ? "CannotBeOrganizedAnymore" : "");
        characterScrollRect.Reveal(slot.Rect);
    }

    /// <summary>Returns the text key that tells the player to recruit the hero first or, if that isn't possible, that the hero isn't owned.</summary>
    /// <remarks>Unlike the button in the list, considers master cards as well, because the hero's own window accepts them.</remarks>
    private static string WhyNoHero(UICharacterInventorySlot slot) =>
        slot.contractBtn.Object.IsActive || CodeHelper.CanCharacterPromotion(slot.characterId, out _) ? "RecruitFirst" : "NotFoundYet";

    private bool IsInSquad(int presetId, int characterId) => dataStore.GetServerBattleFormation(presetId, characterId) != null;
}
