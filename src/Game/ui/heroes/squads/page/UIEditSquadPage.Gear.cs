using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows the squad's artifacts, pet and masteries.</summary>
public sealed partial class UIEditSquadPage
{
    public SceneObject artifactToggleGroup = null!;
    public SceneObject squadMasterySlotGrid = null!;
    public SceneObject formationPetGrid = null!;

    [SetByCode]
    public List<UISquadArtifactSlot> formationArtifactSlots = [];

    [SetByCode]
    public List<UISquadMasterySlot> squadMasterySlots = [];

    [SetByCode]
    public List<UIFormationPetSlot> formationPetSlots = [];

    private void RefreshGear()
    {
        var presetId = pvpType == PvPType.None ? selectedPresetId : 0;
        UIHelper.UpdateFormationArtifact(artifactToggleGroup, OnClick_Artifact, formationArtifactSlots,
            dataStore, presetId, battleMode, pvpType, IsOtherInfo);
        UIHelper.UpdateSquadMasterySlots(presetId, squadMasterySlots, squadMasterySlotGrid, dataStore, battleMode, pvpType, IsOtherInfo);
        UIHelper.UpdateFormationPet(formationPetGrid, OnClick_PetInfo, OnClick_PetRelease, formationPetSlots,
            dataStore, presetId, battleMode, pvpType, IsOtherInfo);
        foreach (var slot in formationPetSlots) ShowRelease(slot.releaseBtn);
    }

    /// <param name="artifactDid">The id of the artifact, or 0 for an empty slot.</param>
    private void OnClick_Artifact(int artifactDid)
    {
        if (!IsOtherInfo) eventHandler.OnClick_FormationArtifactSlot(battleMode, selectedPresetId, artifactDid);
    }

    /// <param name="petDid">The id of the pet, or 0 for an empty slot.</param>
    private void OnClick_PetInfo(int petDid)
    {
        if (IsOtherInfo) return;
        if (petDid == 0) eventHandler.OnClick_EmptySquadPlace(battleMode, selectedPresetId, UICharacterListTabType.Pet);
        // Pass 0 for a saved formation, which may differ from the preset. This hides the buttons that change the preset.
        else eventHandler.OnClick_PetInfoBtn(IsOwnPreset ? selectedPresetId : 0, petDid);
    }

    private void OnClick_PetRelease(int petDid, int position) => eventHandler.onClick_PetReleaseBtn(selectedPresetId, position);
}
