/*
 * Reports edits of squads from lobby windows to the controller, often as a presetId with the ids
 * of what was moved or picked. The calls return void, so a window has to read the changed
 * formation from elsewhere. PresetBattleMode and SavedFormationBattleMode are separate types that
 * select the mode in different calls.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The player's actions that concern squads, presets, formations, artifacts, mastery and pets.</summary>
public partial interface IUILobbyEventHandler
{
    /// <summary>
    /// This and the two drag calls below share one signature of three ints, so swapped arguments or
    /// the wrong call still compile.
    /// </summary>
    void OnDragEnd_CharacterInventorySlot(int presetId, int formationId, int characterId);
    void OnDragEnd_FormationToInventorySlot(int presetId, int formationId, int characterId);
    void OnDragEnd_FormationToFormationSlot(int presetId, int formationId, int characterId);
    void OnDragEnd_ArtifactInventoryToFormation(int presetId, int order, int did);
    void OnClick_FormationArtifactSlot(PresetBattleMode battleMode, int presetId, int artifactDid);
    void OnClick_EmptySquadPlace(PresetBattleMode battleMode, int presetId, UICharacterListTabType tabType);
    void OnClick_UnEquipArtifact(int presetId, int artifactDid);
    void OnClick_CategorySlot(int presetId, int id);
    void OnClick_LevelUpMastery(int presetId, int masteryId);
    void OnClick_InitMastery(int presetId, MasteryCategory category);
    void OnClick_PromotionArtifact(int did);
    void OnClick_SquadPresetNum(PresetBattleMode battleMode, int presetId);
    void OnClick_SquadEngageBtn(int presetId, int characterId);
    void OnClick_ArtifactEquipBtn(int presetId, int artifactDid);
    /// <summary>
    /// Addresses the hero by formationId, while OnClick_CharacterReleaseCharacterIdBtn uses the
    /// characterId; both are ints, so passing the wrong kind isn't caught at compile time.
    /// </summary>
    void OnClick_CharacterReleaseBtn(int presetId, int formationId, bool isAllRelease);
    void OnClick_CharacterReleaseCharacterIdBtn(int presetId, int characterId);
    void OnClick_StartPvPSetFormation(PvPType pvpType);
    void OnClick_PetInfoBtn(int presetId, int petId);
    /// <summary>
    /// The lower-case o belongs to the name, and C# names are case-sensitive, so an implementation
    /// must spell it this way.
    /// </summary>
    void onClick_PetPromotionBtn(int petId);
    void onClick_PetEquipBtn(int presetId, int petId);
    void OnClick_PetInfoSkillSlot(int skillId);
    void OnClick_ResetArtifactBtn();
    void OnClick_ArtifactLockBtn(int did);
    void OnClick_ResetArtifactConfirmBtn();
    void OnClick_PresetDropDownEditBtn(int presetId);
    void OnChangePresetName(int presetId, string name);
    /// <summary>
    /// Releases by position, whereas onClick_PetEquipBtn equips by petId.
    /// </summary>
    void onClick_PetReleaseBtn(int presetId, int position);
    void OnClick_SetInfiniteTowerFormationBtn();
    void OnClick_SetGuildRaid1FormationBtn(int bossId);
    void OnClick_SelectPresetFormation(SavedFormationBattleMode battleMode);
    void OnClick_SetDailyDungeonFormationBtn(DailyDungeonType dailyDungeonType);
    void OnClick_StartRaidSetFormation(int bossId);
    void OnClick_ConfirmAlchemistDungeonFormation();
    void OnClick_SetTrialFormation(int id);
}
