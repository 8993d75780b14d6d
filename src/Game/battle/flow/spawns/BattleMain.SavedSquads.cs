/*
 * Turns saved formations into units on the board. SpawnPvPOpponent creates the red side from the
 * opponent's data, and SpawnSavedPlayers the blue side from the player's, which it also records in
 * battleData. Both build their units with NewSaved and place them with Spawn, and in total war
 * both first pass the squad through GetPvPTotalWarSavedFormation. A scarecrow comes from an
 * artifact: in a saved squad it is a member whose id matches the artifact's effect value, while
 * CreateArtifactScarecrow puts a new one on the bench.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Battle;

/// <summary>Creates the squads that were set up before the battle: the player's own and that of an opponent.</summary>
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
            // Mirror the column, because the opponent saved the squad from their own side of the
            // board. Column 0 becomes the highest column, column 1 the one before it, and the row
            // stays the same.
            var info = NewSaved(member, new(GameFixedConfig.BATTLE_ASTAR_MAX_POSITION_X - x, z), BattleSpawnType.PvPOpponent, scarecrow);
            // This is null if the opponent's character list doesn't contain the member.
            info.serverCharacterData = opponent.characters.Find(one => one.characterId == member.characterId);
            Spawn(info, ItemsOf(member));
        }
    }

    /// <summary>Creates the units of the player's saved squad, and adds their heroes to the run for later rounds.</summary>
    private void SpawnSavedPlayers()
    {
        battleData.PendingRewards.scarecrow = false; // The saved formation already contains the scarecrow.
        var scarecrow = FindScarecrow(State.savedFormation.savedFormationArtifact, BattleSpawnType.PvPFormation);
        foreach (var member in SavedSquad())
        {
            var info = NewSaved(member, GetBattleGroundIndexToPosXZ(member.positionIndex), BattleSpawnType.PvPFormation, scarecrow);
            // A scarecrow may not be among the player's characters, so it gets data that holds
            // just its id. Another member that isn't found keeps null.
            info.serverCharacterData = State.GetCharacter(member.characterId)
                ?? (info.isArtifactScarecrow ? new() { characterId = member.characterId } : null);
            var items = ItemsOf(member);
            // If the run doesn't accept the hero, the unit is still created below, but without a
            // link to a hero of the run.
            if (battleData.AddBattleCharacter(info.serverCharacterData, member.battleGrade, out _) is { } hero)
            {
                // Store the cell and the scarecrow values in the hero as well, because
                // CreateGroundCharacter rebuilds the unit from the hero and not from the saved
                // formation.
                BattleData.PutOnGround(hero, member.positionIndex);
                (hero.isFixedType, hero.isArtifactScarecrow) = (info.isFixedType, info.isArtifactScarecrow);
                (hero.artifactScarecrowHpRate, hero.equipItems) = (info.artifactScarecrowHpRate, items);
                // Set the uid before Spawn. RepositionPlayers compares it with the unit's id to
                // find the cell to which a survivor returns.
                info.uid = hero.uid;
            }

            // If no unit could be created, the hero nevertheless remains in the run.
            if (Spawn(info, items) is not { } unit) continue;
            unit.onStartSkill += OnStartSkill;
            ApplySynergyBuff(unit);
        }
    }

    /// <summary>Drops the formations of other modes that the lobby may have loaded, because this battle must not use them.</summary>
    private void TakeSavedSquad()
    {
        // Must run before SavedSquad and SpawnSavedPlayers, which read State.savedFormation
        // directly.
        if (SceneType.IsFoughtBySavedFormation()) State.SetSavedFormation(State.savedFormation.Only(SavedFormationModes.Of(selectedSceneData)));
    }

    private List<ServerSavedFormationCharacter> SavedSquad()
    {
        var heroes = State.savedFormation.savedFormation;
        return IsTotalWar ? GetPvPTotalWarSavedFormation(heroes, TeamType.Blue) : heroes;
    }

    /// <summary>
    /// Fills in what both sides have in common. The team follows from the spawn type: PvPOpponent
    /// is red, and other types are blue. The caller adds the character data and, for the player,
    /// the uid.
    /// </summary>
    private CharacterCreateInfo NewSaved(ServerSavedFormationCharacter member, GridPos cell, BattleSpawnType spawnType, ClientArtifactData? scarecrow)
    {
        var info = NewUnit(member.characterId, spawnType, spawnType == BattleSpawnType.PvPOpponent ? TeamType.Red : TeamType.Blue);
        info.spawnPosXZ = cell;
        info.spawnPosition = GetCellPosition(cell);
        info.battleGrade = member.battleGrade;
        // The artifact stores the character id of its scarecrow as its effect value. With a value
        // of 12, the member with character id 12 becomes the scarecrow and takes its HP rate from
        // the artifact's first status value.
        if (scarecrow != null && (int)scarecrow.EffectValue == member.characterId)
            (info.isArtifactScarecrow, info.artifactScarecrowHpRate) = (true, scarecrow.GetStatusValueFirst());
        return info;
    }

    private static BattlePlayer? Spawn(CharacterCreateInfo info, List<BattleItem> items)
    {
        // Empty the cell before the new unit joins the board, because this call selects its target
        // by position and could otherwise hit the new unit.
        Board.ForceDeathCharacterPosXZ(info.spawnPosXZ);
        if (CharacterFactory.Instance.CreateCharacter(info) is not { } unit) return null;
        Board.AddPlayer(unit);
        if (items.Count > 0) unit.EquipItems(items);
        return unit;
    }

    /// <summary>
    /// Creates new item objects on each call. SpawnSavedPlayers therefore calls it once per member
    /// and gives the same list to the hero and the unit.
    /// </summary>
    private static List<BattleItem> ItemsOf(ServerSavedFormationCharacter member) =>
        Cell.Ints(member.equipItemIds).ConvertAll(static id => new BattleItem(Data.GetBattleItem(id)));

    /// <summary>Returns the table row of the formation's scarecrow artifact at its current grade, or null if the formation has none.</summary>
    private static ClientArtifactData? FindScarecrow(List<ServerSavedFormationArtifact> artifacts, BattleSpawnType owner) => artifacts
        .Select(artifact => State.GetArtifact(owner, artifact.did))
        .Select(owned => owned == null ? null : Data.GetArtifact(owned.did, owned.grade))
        .FirstOrDefault(static row => row?.EArtifactEffectType == ArtifactEffectType.Scarecrow);

    /// <summary>Adds the scarecrow of the selected squad to the bench.</summary>
    private void CreateArtifactScarecrow()
    {
        // Without a scarecrow artifact in the selected squad, the bench stays as it is.
        if (Loadout.Own.FindArtifact(ArtifactEffectType.Scarecrow) is not { } artifact) return;
        var scarecrow = battleData.AddBattleCharacter(new() { characterId = (int)artifact.EffectValue }, 1, out _);
        if (scarecrow == null) return;
        // Set these values before CreateGroundCharacter, which copies them into the new unit. A
        // later change to the hero wouldn't reach that copy.
        scarecrow.isFixedType = scarecrow.isArtifactScarecrow = true;
        scarecrow.artifactScarecrowHpRate = artifact.GetStatusValueFirst();
        // A waiting unit gets no cell. The reset recalculates the stats of both teams, now with
        // the scarecrow on the bench.
        CreateGroundCharacter(scarecrow, isWaiting: true, isResetAllStatus: true);
        RefreshWaitingPlayer();
    }
}
