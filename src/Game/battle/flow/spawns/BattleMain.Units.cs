using System.Numerics;
using Karvex.Battle.AI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Creates the units of the run's heroes, on the board or on the bench.</summary>
public sealed partial class BattleMain
{
    /// <summary>Returns the cell of the board that belongs to a <see cref="BattleCharacterData.groundPositionIndex"/>.</summary>
    public static GridPos GetBattleGroundIndexToPosXZ(int index) => new(index % BattleData.GroundColumns, index / BattleData.GroundColumns);

    public Vector3 GetBattleGroundPosition(int index) => GetCellPosition(GetBattleGroundIndexToPosXZ(index));

    private Vector3 GetCellPosition(GridPos cell) => pathGrid.NodeAt(cell.X, cell.Z)?.Position ?? Vector3.Zero;

    /// <summary>Returns the values that all units of this battle have in common.</summary>
    private CharacterCreateInfo NewUnit(int characterId, BattleSpawnType spawnType, TeamType teamType) => new()
    {
        characterId = characterId,
        battleSpawnType = spawnType,
        teamType = teamType,
        state = IdleState.Instance,
        parent = characterParent,
        uiParent = battleUI.battleUIParent,
        uiCamera = characterCamera, // HP bars are rendered by the camera of the units, because the bars move with the units.
        characterCamera = characterCamera,
        scale = scaleRate,
        secondsToDrop = phase.State == BattleMainState.BattleFinish ? SecondsUnderCover : 0,
        stageCount = battleData.GetCurrentRound(),
        isFixedType = Data.GetCharacterData(characterId) is { IsFixedType: 1 },
    };

    private void SpawnGroundCharacters()
    {
        foreach (var hero in battleData.GetBattleGroundCharacter()) CreateGroundCharacter(hero, isWaiting: false, isResetAllStatus: false);
    }

    private BattlePlayer? CreateGroundCharacter(BattleCharacterData character, bool isWaiting, bool isResetAllStatus)
    {
        var cell = isWaiting ? GridPos.None : GetBattleGroundIndexToPosXZ(character.groundPositionIndex);
        if (!isWaiting) Board.ForceDeathCharacterPosXZ(cell);
        var info = NewUnit(character.characterData.characterId, Loadout.Own.Side, TeamType.Blue);
        info.uid = character.uid;
        info.spawnPosXZ = cell;
        info.spawnPosition = GetCellPosition(cell);
        info.battleGrade = character.Grade;
        info.serverCharacterData = character.characterData;
        info.onDied = OnPlayerDied;
        info.isFixedType |= character.isFixedType;
        info.isArtifactScarecrow = character.isArtifactScarecrow;
        info.artifactScarecrowHpRate = character.artifactScarecrowHpRate;
        info.eternalChangeStatusInfos = character.eternalChangeStatusInfos;
        if (CharacterFactory.Instance.CreateCharacter(info) is not { } unit) return null;
        unit.onStartSkill += OnStartSkill;
        if (isWaiting) Board.AddWaitPlayer(unit);
        else Board.AddPlayer(unit);
        unit.EquipItems(character.equipItems);
        ApplySynergyBuff(unit);
        if (isResetAllStatus) ResetAllPlayerStatus();
        return unit;
    }

    /// <summary>Moves the survivors of a fight back to their cells. Duplicated and summoned units are removed.</summary>
    private void RepositionPlayers(TeamType teamType)
    {
        foreach (var unit in Board.GetAlivePlayersSameTeam(teamType))
        {
            if (unit.IsTemporary)
            {
                unit.ForceDeath();
                continue;
            }

            var hero = battleData.GetBattleGroundCharacter().Find(hero => hero.uid == unit.Id);
            unit.ChangeState(IdleState.Instance, true);
            unit.ForceChangePos(hero != null ? GetBattleGroundPosition(hero.groundPositionIndex) : unit.CreateInfo.spawnPosition);
            unit.RemoveAllStatusEffect();
            unit.EnableHPBar(true);
        }
    }

    /// <summary>Gives an enemy its items. Unlike the player's items, they aren't saved with the run.</summary>
    private static void EquipItem(BattlePlayer player, List<int> equipItems)
    {
        if (equipItems.Count > 0) player.EquipItems(equipItems.ConvertAll(id => new BattleItem(Data.GetBattleItem(id))));
    }
}
