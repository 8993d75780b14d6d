using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>All that changes a hero's stats before a battle begins. In the trial dungeon gear and dice are left at home.</summary>
    /// <param name="savedMode">Of the formation that counts, where those of several modes are known; 0 where there is only one.</param>
    public static List<ChangeStatusInfo> GetPlayerLobbyStatusInfos(
        BattleSpawnType battleSpawnType, int characterId, int characterGrade, int presetId, SceneType sceneType, int savedMode = 0)
    {
        var hero = new HeroStatChanges(battleSpawnType, characterId);
        hero.AddGrades(characterGrade);
        if (sceneType.IsFoughtWithOwnHeroes())
        {
            hero.AddWeapon();
            hero.AddRunes();
            hero.AddAccessories();
        }

        hero.AddPets();
        hero.AddArtifacts();
        if (sceneType.IsFoughtWithOwnHeroes()) hero.AddDice();
        var mastery = ServerDataStore.Instance.GetMastery(battleSpawnType, presetId);
        hero.AddMastery(savedMode == 0 ? mastery : mastery.FindAll(one => one.battleMode == savedMode));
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
    /// <param name="savedMode">Of a formation that was saved for it, and has the masteries of its own squad; None for the squad itself.</param>
    public static int GetBattlePower(int characterId, int presetId, SavedFormationBattleMode savedMode = SavedFormationBattleMode.None)
    {
        if (ServerDataStore.Instance.GetCharacter(characterId) is not { } owned
            || ClientDataStore.Instance.GetCharacterData(characterId) is not { } row) return 0;
        return GetBattlePower(GetOwnHeroStatus(characterId, owned.level, owned.grade, presetId, savedMode), row);
    }

    /// <summary>With all that the player has given the hero, as a member of a squad preset.</summary>
    public static CharacterStatusData GetOwnHeroStatus(
        int characterId, int level, int grade, int presetId, SavedFormationBattleMode savedMode = SavedFormationBattleMode.None)
    {
        var side = savedMode == SavedFormationBattleMode.None ? BattleSpawnType.OwnPlayer : BattleSpawnType.PvPFormation;
        var status = GetBaseCharacterStatus(characterId, level, grade, CharacterGrowthTargetType.Ally);
        status.ChangeStatus(GetPlayerLobbyStatusInfos(side, characterId, grade, presetId, SceneType.None, (int)savedMode));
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
