using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>All that changes a hero's stats before a battle begins. In the trial dungeon gear and dice are left at home.</summary>
    /// <param name="totalWarPhase">1 or 2 in a total war between players, whose phases have masteries of their own.</param>
    public static List<ChangeStatusInfo> GetPlayerLobbyStatusInfos(
        BattleSpawnType battleSpawnType, int characterId, int characterGrade, int presetId, SceneType sceneType, int totalWarPhase = 0)
    {
        var hero = new HeroStatChanges(battleSpawnType, characterId);
        hero.AddGrades(characterGrade);
        if (sceneType != SceneType.TrialDungeon)
        {
            hero.AddWeapon();
            hero.AddRunes();
            hero.AddAccessories();
        }

        hero.AddPets();
        hero.AddArtifacts();
        if (sceneType != SceneType.TrialDungeon) hero.AddDice();
        var mastery = ServerDataStore.Instance.GetMastery(battleSpawnType, presetId);
        if (sceneType == SceneType.PvPBattleTotalWar)
            mastery = mastery.FindAll(one => one.battleMode == (int)SavedFormationBattleMode.PvP_TotalWar + totalWarPhase - 1);
        hero.AddMastery(mastery);
        return hero.Changes;
    }

    /// <summary>By how much a hero's accessories raise its skills.</summary>
    public static Dictionary<int, float> GetAccessoryOptionSkillId(BattleSpawnType battleSpawnType, int characterId)
    {
        var skills = new Dictionary<int, float>();
        foreach (var worn in ServerDataStore.Instance.GetCharacterAccessory(battleSpawnType, characterId))
            foreach (var (option, line) in GetAccessoryOptions(battleSpawnType, worn.uid, AccessoryEffectType.Skill))
                skills[option.SkillId] = skills.GetValueOrDefault(option.SkillId) + line.optionValue;
        return skills;
    }

    /// <summary>The lines of an accessory that act in that way, with their rows.</summary>
    internal static IEnumerable<(ClientAccessoryOption Row, ServerAccessoryOption Line)> GetAccessoryOptions(
        BattleSpawnType battleSpawnType, ulong uid, AccessoryEffectType effect)
    {
        foreach (var line in ServerDataStore.Instance.GetAccessoryOptions(battleSpawnType))
            if (line.uid == uid && ClientDataStore.Instance.GetAccessoryOptionData(line.optionId) is { } row && row.EApplyType == effect)
                yield return (row, line);
    }

    /// <summary>Of an owned hero as a member of a squad preset; 0 for one that the player has not.</summary>
    /// <param name="side">The player's own squad, or a formation saved for a mode: it keeps the masteries that it was saved with.</param>
    public static int GetBattlePower(int characterId, int presetId, BattleSpawnType side = BattleSpawnType.OwnPlayer)
    {
        if (ServerDataStore.Instance.GetCharacter(characterId) is not { } owned
            || ClientDataStore.Instance.GetCharacterData(characterId) is not { } row) return 0;
        return GetBattlePower(GetOwnHeroStatus(characterId, owned.level, owned.grade, presetId, side), row);
    }

    /// <summary>With all that the player has given the hero, as a member of a squad preset.</summary>
    public static CharacterStatusData GetOwnHeroStatus(
        int characterId, int level, int grade, int presetId, BattleSpawnType side = BattleSpawnType.OwnPlayer)
    {
        var status = GetBaseCharacterStatus(characterId, level, grade, CharacterGrowthTargetType.Ally);
        status.ChangeStatus(GetPlayerLobbyStatusInfos(side, characterId, grade, presetId, SceneType.None));
        return status;
    }

    public static int GetBattlePower(List<ServerBattleSquad> squad) => squad.Sum(member => GetBattlePower(member.characterId, member.presetId));

    /// <summary>Of every squad preset, as the server ranks players by it.</summary>
    public static List<ServerBattlePowerInfo> GetServerBattlePowerInfos() =>
        [.. Enumerable.Range(1, ClientDataStore.Instance.GetGameConfigValueInt("MaxSquadPresetCount")).Select(presetId => new ServerBattlePowerInfo
        {
            presetId = presetId,
            battlePower = GetBattlePower(ServerDataStore.Instance.GetBattleSquadPresetId(presetId)),
        })];
}
