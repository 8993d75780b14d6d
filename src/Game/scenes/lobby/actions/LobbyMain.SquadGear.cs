/*
 * Turns clicks and drags on pets, artifacts and masteries into server requests or info windows.
 * State is only read here; callbacks such as OnEquipFormationArtifact change it when the server
 * answers. A click on an empty slot goes to OnClick_EmptySquadPlace, which makes sure that a squad
 * editor is open for the battle mode, and then turns it to the right preset and tab.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions that concern the pets, artifacts and masteries of a squad.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_PetInfoBtn(int presetId, int petId) =>
        windowController.OpenWindowType<UIPetInfoWindow>(window => (window.petId, window.presetId) = (petId, presetId));

    public void onClick_PetPromotionBtn(int petId) => Server.PromotionPet(petId);

    public void onClick_PetEquipBtn(int presetId, int petId) => Server.EquipPet(presetId, petId);

    public void onClick_PetReleaseBtn(int presetId, int position) => Server.ReleasePet(presetId, position);

    /// <summary>Does nothing, because the pet's window already describes the skill.</summary>
    public void OnClick_PetInfoSkillSlot(int skillId) { }

    public void OnClick_ArtifactSummonBtn() => Server.DrawArtifact();

    public void OnClick_ArtifactLockBtn(int did) => Server.ToggleLockArtifact(did);

    /// <summary>
    /// Only opens the window. The reset itself is requested by OnClick_ResetArtifactConfirmBtn.
    /// </summary>
    public void OnClick_ResetArtifactBtn() => windowController.OpenWindowType<UIArtifactResetWindow>();

    public void OnClick_ResetArtifactConfirmBtn() => Server.ResetArtifactDraw();

    public void OnClick_PromotionArtifact(int did) => Server.PromotionArtifact(did);

    /// <summary>
    /// Sends the slot as given, without the search for a free one that OnClick_ArtifactEquipBtn
    /// does, so a drop on a filled slot is left to the server.
    /// </summary>
    public void OnDragEnd_ArtifactInventoryToFormation(int presetId, int order, int did) => Server.EquipFormationArtifact(presetId, order, did);

    /// <summary>Equips the artifact in the first free slot. Slots are numbered from 0.</summary>
    public void OnClick_ArtifactEquipBtn(int presetId, int artifactDid)
    {
        // An artifact id of 0 marks an empty slot, so such slots don't count as taken.
        var taken = State.GetFormationArtifactsPresetId(presetId).Where(slot => slot.did != 0).Select(slot => slot.position).ToHashSet();
        // Counts the taken slots from 0 up to the first gap, and this count is also the number of
        // the gap: with 0, 1 and 3 taken, the result is 2. If there is no gap, the count equals
        // the maximum, which is one past the last slot.
        var place = Enumerable.Range(0, GameFixedConfig.MAX_SQUARD_ARTIFACT_COUNT).TakeWhile(taken.Contains).Count();
        if (place == GameFixedConfig.MAX_SQUARD_ARTIFACT_COUNT) Toast("CannotBeEquipAnymore");
        else Server.EquipFormationArtifact(presetId, place, artifactDid);
    }

    public void OnClick_FormationArtifactSlot(PresetBattleMode battleMode, int presetId, int artifactDid)
    {
        // A filled slot shows its artifact, and id 0 leads to the editor's artifact tab instead.
        if (artifactDid != 0)
            windowController.OpenWindowType<UIArtifactInfoWindow>(window =>
                (window.did, window.presetId, window.presetBattleMode) = (artifactDid, presetId, battleMode));
        else OnClick_EmptySquadPlace(battleMode, presetId, UICharacterListTabType.Artifact);
    }

    /// <summary>Opens the squad editor on the tab where the player can fill the empty slot.</summary>
    public void OnClick_EmptySquadPlace(PresetBattleMode battleMode, int presetId, UICharacterListTabType tabType)
    {
        // Saved formations can't be edited in the squad editor.
        if (battleMode.GetSavedFormationBattleMode() != SavedFormationBattleMode.None) return;
        // An editor that is already open is reused. Otherwise it is opened first, so that the
        // lookup below has a window to turn. If there is still none, both calls are skipped.
        if (!windowController.IsOpenedWindow<UIEditSquadWindow>()) OpenEditorOf(battleMode);
        var editor = windowController.GetWindowType<UIEditSquadWindow>();
        editor?.TurnTo(presetId);
        editor?.ChangeTab(tabType);
    }

    private void OpenEditorOf(PresetBattleMode mode)
    {
        // The trial handler needs a stage, which callers don't pass, so the one remembered on the
        // device is used. Modes without a branch open the editor just as the hero button does.
        if (mode == PresetBattleMode.Trial) OnClick_SetTrialFormation(Device.SelectedTrialStageId);
        else if (mode is PresetBattleMode.PvPTotalWar or PresetBattleMode.StageTotalWar or PresetBattleMode.AlchemistDungeon) OpenEditSquad(mode);
        else OnClick_CharacterBtn();
    }

    public void OnClick_UnEquipArtifact(int presetId, int artifactDid) => Server.UnEquipArtifact(presetId, artifactDid);

    /// <summary>
    /// The id is that of a mastery, not of a category.
    /// </summary>
    public void OnClick_CategorySlot(int presetId, int id) =>
        windowController.OpenWindowType<UIMasteryInfoWindow>(window => (window.masteryId, window.presetId) = (id, presetId));

    public void OnClick_LevelUpMastery(int presetId, int masteryId) => Server.LevelUpMastery(presetId, masteryId);

    /// <summary>
    /// The request is sent only from the callback, so the masteries stay as they are if the player
    /// declines.
    /// </summary>
    public void OnClick_InitMastery(int presetId, MasteryCategory category) =>
        Confirm("InitMasteryConfirmDesc", () => Server.InitMastery(presetId, category));
}
