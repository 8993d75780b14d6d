namespace Karvex.LocalServer.People;

/// <summary>Sets up the squads of computer players.</summary>
internal static class ComputerSquads
{
    // The cells for melee and ranged attackers, in the order in which they are filled. Cells are numbered in rows of four, towards the enemy.
    private static readonly int[] frontCells = [7, 11, 15, 19, 23, 3, 27, 10];
    private static readonly int[] backCells = [8, 12, 16, 4, 20, 13, 0, 24];
    private const int SquadSize = GameFixedConfig.MAX_CHARACTER_SQUAD_MEMBER_COUNT;

    public static OtherFormation Preset(List<ServerCharacterData> heroes, ServerPetData pet, ServerArtifactData artifact) => new()
    {
        battleFormation = [.. heroes.Take(SquadSize).Select(
            (hero, slot) => new ServerBattleSquad { presetId = 1, formationId = slot + 1, characterId = hero.characterId })],
        battleFormationPet = [new() { presetId = 1, did = pet.did }],
        battleFormationArtifact = [new() { presetId = 1, did = artifact.did }],
    };

    /// <summary>Returns the saved formations: one squad for normal duels, and two squads for the total war mode.</summary>
    public static SavedFormation Saved(
        ClientDataStore data, List<ServerCharacterData> heroes, ServerPetData pet, ServerArtifactData artifact, int battleGrade)
    {
        var saved = new SavedFormation();
        Add(SavedFormationBattleMode.PvP_Normal, phase: 1, skip: 0);
        Add(SavedFormationBattleMode.PvP_TotalWar, phase: 1, skip: 0);
        Add(SavedFormationBattleMode.PvP_TotalWar2, phase: 2, skip: SquadSize);
        return saved;

        void Add(SavedFormationBattleMode mode, int phase, int skip)
        {
            var squad = heroes.Skip(skip).Take(SquadSize).ToList();
            saved.savedFormation.AddRange(Place(data, squad, battleGrade, phase, (int)mode));
            saved.savedFormationPet.Add(new() { did = pet.did, battleMode = (int)mode });
            saved.savedFormationArtifact.Add(new() { did = artifact.did, battleMode = (int)mode });
            saved.savedFormationPreset.AddRange(squad.Select(
                (hero, slot) => new ServerSavedFormationPreset { formationId = slot + 1, characterId = hero.characterId, battleMode = (int)mode }));
        }
    }

    /// <summary>Places the heroes of a squad, with melee attackers in front.</summary>
    private static IEnumerable<ServerSavedFormationCharacter> Place(
        ClientDataStore data, List<ServerCharacterData> squad, int battleGrade, int phase, int mode)
    {
        var (front, back) = (0, 0);
        foreach (var hero in squad)
        {
            var isShort = data.GetCharacterData(hero.characterId)?.GetAttackType() == BattleAttackType.Melee;
            yield return new ServerSavedFormationCharacter
            {
                characterId = hero.characterId,
                battleGrade = battleGrade,
                positionIndex = isShort ? frontCells[front++] : backCells[back++],
                phase = phase,
                battleMode = mode,
            };
        }
    }
}
