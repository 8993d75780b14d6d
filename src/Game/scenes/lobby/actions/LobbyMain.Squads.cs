/*
 * Moves heroes into, within and out of the squad presets by sending requests, and remembers the
 * selected preset on the device. Drags send the preset, slot and hero, with a FormationUpdateType
 * that tells where the hero comes from and goes to. Clicks that name only a hero first find the
 * slot in State, because the requests work with slots.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's changes to the heroes in the squad presets.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_CharacterBtn() => windowController.OpenWindowType<UIEditSquadWindow>();

    public void OnClick_SquadPresetNum(PresetBattleMode battleMode, int presetId)
    {
        // PvP total war has its own remembered preset, so a selection there doesn't change the one
        // for the other modes.
        if (battleMode == PresetBattleMode.PvPTotalWar) Device.LastSelectedSavedTotalWarPresetId = presetId;
        else Device.LastSelectedPresetId = presetId;
    }

    public void OnDragEnd_CharacterInventorySlot(int presetId, int formationId, int characterId) =>
        Server.UpdateSquadMember(presetId, formationId, characterId, FormationUpdateType.InventoryToFormation);

    public void OnDragEnd_FormationToFormationSlot(int presetId, int formationId, int characterId) =>
        Server.UpdateSquadMember(presetId, formationId, characterId, FormationUpdateType.FormationToFormation);

    public void OnDragEnd_FormationToInventorySlot(int presetId, int formationId, int characterId)
    {
        // A hero that State finds in the preset is released by slot. Otherwise the drag is sent as
        // an ordinary move to the inventory.
        if (State.GetBattleSquad(presetId, characterId) != null) Server.ReleaseSquadMember(presetId, formationId, isAllRelease: false);
        else Server.UpdateSquadMember(presetId, formationId, characterId, FormationUpdateType.FormationToInventory);
    }

    /// <summary>Puts the hero into the first free slot. Slots are numbered from 1.</summary>
    public void OnClick_SquadEngageBtn(int presetId, int characterId)
    {
        // A hero id of 0 marks an empty slot, so such slots don't count as taken.
        var taken = State.GetBattleSquadPresetId(presetId).Where(slot => slot.characterId != 0).Select(slot => slot.formationId).ToHashSet();
        // With slots 1 and 3 taken, this gives 2. If no slot is free, FirstOrDefault gives 0,
        // which can't be mistaken for a slot because they start at 1. The number of slots depends
        // on the preset.
        var free = Enumerable.Range(1, SquadPresets.SizeOf(presetId)).FirstOrDefault(place => !taken.Contains(place));
        if (free == 0) Toast("CannotBeOrganizedAnymore");
        else Server.UpdateSquadMember(presetId, free, characterId, FormationUpdateType.InventoryToFormation);
    }

    public void OnClick_CharacterReleaseBtn(int presetId, int formationId, bool isAllRelease)
    {
        // Emptying the whole preset needs the player's consent, while a single hero is released at
        // once.
        if (isAllRelease) Confirm("ReleaseAllCharacterFormationDesc", () => Server.ReleaseSquadMember(presetId, formationId, isAllRelease: true));
        else Server.ReleaseSquadMember(presetId, formationId, isAllRelease: false);
    }

    public void OnClick_CharacterReleaseCharacterIdBtn(int presetId, int characterId)
    {
        // A hero who isn't in the preset has no slot to release, so nothing is sent.
        if (State.GetBattleSquad(presetId, characterId) is { } slot) Server.ReleaseSquadMember(presetId, slot.formationId, isAllRelease: false);
    }

    /// <summary>
    /// Only opens the window. The new name is sent by OnChangePresetName below.
    /// </summary>
    public void OnClick_PresetDropDownEditBtn(int presetId) =>
        windowController.OpenWindowType<UIChangePresetNameWindow>(window => window.presetId = presetId);

    // Implemented explicitly, because the callback for the response has the same name.
    void IUILobbyEventHandler.OnChangePresetName(int presetId, string name) => Server.ChangePresetName(presetId, name);
}
