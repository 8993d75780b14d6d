/*
 * Creates the pets of a battle and the hidden units through which artifacts cast their map skills.
 * SpawnPet clears the old pets and then creates one pet per side in a duel, or those of the
 * player's selected preset elsewhere. Both paths end in CreatePet, which registers the pet with
 * the board, where the cast methods reach it. CreateMapSkillDummyCharacter must run for a team
 * before CastArtifactMapSkill, which does nothing without that team's unit.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Manages pets and the invisible units that cast each side's artifact skills.</summary>
public sealed partial class BattleMain
{
    public void OnClick_PetSkillSlot(int petId)
    {
        // In duels, a click does nothing. Elsewhere, the HUD shows the cast only if the board
        // accepted it.
        if (!SceneType.IsPvPBattle() && Board.TryCastPetSKill(petId)) Hud?.ShowGuardianSkillCastSlot(petId);
    }

    private void SpawnPet()
    {
        // Clear first, because SpawnSidePet creates a pet only while its team has none. Leftover
        // pets would block the new ones.
        Board.ClearPets();
        if (SceneType.IsPvPBattle())
        {
            SpawnSidePet(BattleSpawnType.PvPFormation, TeamType.Blue);
            SpawnSidePet(BattleSpawnType.PvPOpponent, TeamType.Red);
            return;
        }

        foreach (var pet in State.GetFormationPets(Loadout.Own.Side, Device.LastSelectedPresetId))
        {
            CreatePet(BattleSpawnType.OwnPlayer, TeamType.Blue, pet.did);
            WaitingWindow?.LoadPet(pet.did, CodeHelper.WorldToUIPosition(characterCamera, uiCamera, battleUI.petSpawnPos.Position));
        }
    }

    /// <summary>Creates the pet of one side of a duel. Each side has at most one pet.</summary>
    private void SpawnSidePet(BattleSpawnType owner, TeamType team)
    {
        var pets = State.GetFormationPets(owner, Device.LastSelectedPresetId);
        if (IsTotalWar) pets = GetPvPTotalWarSavedFormationPet(pets, team);
        // The count is read again for every pet, so if the first can't be created, the next one
        // gets its turn.
        foreach (var pet in pets)
            if (Board.GetPet(team).Count == 0) CreatePet(owner, team, pet.did);
    }

    private void CreatePet(BattleSpawnType spawnType, TeamType teamType, int did)
    {
        // Scenes that aren't fought with the player's own heroes use trial pets, which are looked
        // up without an owner. If the pet or its table row is missing, no pet is created.
        var owned = SceneType.IsFoughtWithOwnHeroes() ? State.GetPet(spawnType, did) : State.GetTrialPet(did);
        if (owned == null || Data.GetPetData(did) is not { } row) return;
        var pet = CharacterFactory.Instance.CreatePet(new()
        {
            did = did,
            grade = owned.grade,
            parent = battleUI.petSpawnPos,
            spawnPosition = battleUI.petSpawnPos.Position,
            characterParent = characterParent,
            spineName = row.SpineName,
            scale = scaleRate,
            uiParent = battleUI.battleUIParent,
            uiCamera = characterCamera,
            characterCamera = characterCamera,
            teamType = teamType,
        });
        // The stage mode selected in the lobby may have doubled the number of casts. Undo this in other scenes, where the mode doesn't apply.
        if (SceneType != SceneType.Stage)
            foreach (var skill in pet.GetSkills()) skill.SetForceUsableCountStage(skill.SkillData.UsableCountStage);
        pet.SetVisible(false);
        Board.AddPet(pet);
    }

    /// <summary>
    /// Tries a cast for both sides. Unlike OnClick_PetSkillSlot, it also works in duels and doesn't
    /// touch the HUD.
    /// </summary>
    private void CastAutoPetSkill()
    {
        Board.TryCastPetSKill(TeamType.Blue);
        Board.TryCastPetSKill(TeamType.Red);
    }

    /// <summary>
    /// Creates a hidden caster for one team. It is registered through AddMapSkillDummyPlayer
    /// instead of AddPlayer, so that CastArtifactMapSkill can find it by team.
    /// </summary>
    private void CreateMapSkillDummyCharacter(TeamType teamType)
    {
        var info = NewUnit(1, BattleSpawnType.OwnPlayer, teamType);
        info.spawnPosXZ = new(0, 0);
        info.scale = 1;
        info.battleGrade = 1;
        if (CharacterFactory.Instance.CreateCharacter(info) is not { } dummy) return;
        Board.AddMapSkillDummyPlayer(dummy);
        dummy.SetVisible(false);
    }

    private static void CastArtifactMapSkill(int presetId, BattleSpawnType spawnType, TeamType teamType)
    {
        if (Board.GetMapSkillDummyPlayer(teamType) is not { } dummy) return;
        foreach (var artifact in State.GetFormationArtifactsByType(presetId, ArtifactEffectType.MapSkill, spawnType))
        {
            // Hand over the artifact's skills and their level before casting, because CastSkill
            // receives only an id.
            dummy.SetOpenSkill(artifact.SkillIdList, artifact.SkillLevel);
            foreach (var skillId in artifact.SkillIdList) dummy.CastSkill(skillId);
        }
    }
}
