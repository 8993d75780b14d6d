using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

/// <summary>Squads that were arranged before the battle: the player's own and an opponent's.</summary>
public sealed partial class BattleMain
{
    private bool IsTotalWar => SceneType == SceneType.PvPBattleTotalWar;

    private void SpawnPvPOpponent()
    {
        if (State.pvpOpponent is not { } opponent) return;
        var scarecrow = FindScarecrow(opponent.savedFormationArtifact, BattleSpawnType.PvPOpponent);
        var squad = IsTotalWar ? GetPvPTotalWarSavedFormation(opponent.savedFormation, TeamType.Red) : opponent.savedFormation;
        foreach (var member in squad)
        {
            var (x, z) = GetBattleGroundIndexToPosXZ(member.positionIndex);
            var hero = opponent.characters.Find(one => one.characterId == member.characterId);
            SpawnSaved(member, hero, new(GameFixedConfig.BATTLE_ASTAR_MAX_POSITION_X - x, z), BattleSpawnType.PvPOpponent, scarecrow);
        }
    }

    private void SpawnSavedPlayers()
    {
        var scarecrow = FindScarecrow(State.savedFormation.savedFormationArtifact, BattleSpawnType.PvPFormation);
        foreach (var member in SavedSquad())
        {
            var hero = State.GetCharacter(member.characterId);
            var character = battleData.AddBattleCharacter(hero, member.battleGrade, out _);
            if (character != null) BattleData.PutOnGround(character, member.positionIndex);
            var cell = GetBattleGroundIndexToPosXZ(member.positionIndex);
            if (SpawnSaved(member, hero, cell, BattleSpawnType.PvPFormation, scarecrow, character?.uid ?? 0) is not { } unit) continue;
            unit.onStartSkill += OnStartSkill;
            ApplySynergyBuff(unit);
        }
    }

    private List<ServerSavedFormationCharacter> SavedSquad()
    {
        var heroes = State.savedFormation.savedFormation;
        if (IsTotalWar) return GetPvPTotalWarSavedFormation(heroes, TeamType.Blue);
        if (SceneType != SceneType.GuildRaidBoss) return heroes;
        var mode = (int)selectedSceneData.EPresetBattleMode.GetSavedFormationBattleMode();
        return heroes.FindAll(hero => hero.battleMode == mode);
    }

    private BattlePlayer? SpawnSaved(
        ServerSavedFormationCharacter member, ServerCharacterData? hero, GridPos cell, BattleSpawnType spawnType, ClientArtifactData? scarecrow,
        int uid = 0)
    {
        Board.ForceDeathCharacterPosXZ(cell);
        var info = NewUnit(member.characterId, spawnType, spawnType == BattleSpawnType.PvPOpponent ? TeamType.Red : TeamType.Blue);
        info.uid = uid;
        info.spawnPosXZ = cell;
        info.spawnPosition = GetCellPosition(cell);
        info.battleGrade = member.battleGrade;
        info.serverCharacterData = hero;
        if (scarecrow != null && (int)scarecrow.EffectValue == member.characterId)
            (info.isArtifactScarecrow, info.artifactScarecrowHpRate) = (true, scarecrow.GetStatusValueFirst());
        if (CharacterFactory.Instance.CreateCharacter(info) is not { } unit) return null;
        Board.AddPlayer(unit);
        EquipItem(unit, Cell.Ints(member.equipItemIds));
        return unit;
    }

    /// <summary>The artifact that sets up a scarecrow, at the grade that its owner has.</summary>
    private static ClientArtifactData? FindScarecrow(List<ServerSavedFormationArtifact> artifacts, BattleSpawnType owner) => artifacts
        .Select(artifact => State.GetArtifact(owner, artifact.did))
        .Select(owned => owned == null ? null : Data.GetArtifact(owned.did, owned.grade))
        .FirstOrDefault(static row => row?.EArtifactEffectType == ArtifactEffectType.Scarecrow);

    /// <summary>The scarecrow of the chosen squad joins the bench.</summary>
    private void CreateArtifactScarecrow()
    {
        var artifact = State.GetFormationArtifactByType(
            Device.LastSelectedPresetId, ArtifactEffectType.Scarecrow, BattleSpawnType.OwnPlayer, SceneType);
        if (artifact == null) return;
        var scarecrow = battleData.AddBattleCharacter(new() { characterId = (int)artifact.EffectValue }, 1, out _);
        if (scarecrow == null) return;
        scarecrow.isFixedType = scarecrow.isArtifactScarecrow = true;
        scarecrow.artifactScarecrowHpRate = artifact.GetStatusValueFirst();
        CreateGroundCharacter(scarecrow, isWaiting: true, isResetAllStatus: true);
        RefreshWaitingPlayer();
    }
}
