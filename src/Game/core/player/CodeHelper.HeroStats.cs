using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Returns the stat changes that a hero has before a battle.</summary>
    /// <param name="savedMode">The mode whose saved formation determines the masteries; 0 for all masteries of the preset or saved formation.</param>
    public static List<ChangeStatusInfo> GetPlayerLobbyStatusInfos(
        BattleSpawnType battleSpawnType, int characterId, int characterGrade, int presetId, SceneType sceneType, int savedMode = 0)
    {
        var hero = new HeroStatChanges(battleSpawnType, characterId);
        hero.AddGrades(characterGrade);
        // In trials, ignore gear and dice lines (random stat bonuses), because the player borrows the heroes.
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

    /// <summary>Returns the skills that a hero's accessories add, with their effect values, by skill id.</summary>
    public static Dictionary<int, float> GetAccessoryOptionSkillId(BattleSpawnType battleSpawnType, int characterId)
    {
        var skills = new Dictionary<int, float>();
        foreach (var worn in ServerDataStore.Instance.GetCharacterAccessory(battleSpawnType, characterId))
            foreach (var (option, line) in GetAccessoryOptions(battleSpawnType, worn.uid, AccessoryEffectType.Skill))
                skills[option.SkillId] = skills.GetValueOrDefault(option.SkillId) + line.optionValue;
        return skills;
    }

    /// <summary>Returns the options of an accessory that have this type of effect, together with their table rows.</summary>
    internal static IEnumerable<(ClientAccessoryOption Row, ServerAccessoryOption Line)> GetAccessoryOptions(
        BattleSpawnType battleSpawnType, ulong uid, AccessoryEffectType effect)
    {
        foreach (var line in ServerDataStore.Instance.GetAccessoryOptions(battleSpawnType))
            if (line.uid == uid && ClientDataStore.Instance.GetAccessoryOptionData(line.optionId) is { } row && row.EApplyType == effect)
                yield return (row, line);
    }

    /// <summary>Returns the battle power of a hero in a squad preset, or 0 if there is no record of the hero.</summary>
    /// <param name="savedMode">The mode whose saved formation determines the masteries, or None to use those of the preset.</param>
    public static int GetBattlePower(int characterId, int presetId, SavedFormationBattleMode savedMode = SavedFormationBattleMode.None)
    {
        if (ServerDataStore.Instance.GetCharacter(characterId) is not { } owned
            || ClientDataStore.Instance.GetCharacterData(characterId) is not { } row) return 0;
        return GetBattlePower(GetOwnHeroStatus(characterId, owned.level, owned.grade, presetId, savedMode), row);
    }

    /// <summary>Returns a hero's stats as a member of a squad preset, including gear and masteries.</summary>
    public static CharacterStatusData GetOwnHeroStatus(
        int characterId, int level, int grade, int presetId, SavedFormationBattleMode savedMode = SavedFormationBattleMode.None)
    {
        var side = savedMode == SavedFormationBattleMode.None ? BattleSpawnType.OwnPlayer : BattleSpawnType.PvPFormation;
        var status = GetBaseCharacterStatus(characterId, level, grade, CharacterGrowthTargetType.Ally);
        status.ChangeStatus(GetPlayerLobbyStatusInfos(side, characterId, grade, presetId, SceneType.None, (int)savedMode));
        return status;
    }

    public static int GetBattlePower(List<ServerBattleSquad> squad) => squad.Sum(member => GetBattlePower(member.characterId, member.presetId));

    /// <summary>Returns the battle powers of the ordinary squad presets, by which the server ranks players.</summary>
    public static List<ServerBattlePowerInfo> GetServerBattlePowerInfos() =>
        [.. Enumerable.Range(1, ClientDataStore.Instance.GetGameConfigValueInt("MaxSquadPresetCount")).Select(presetId => new ServerBattlePowerInfo
        {
            presetId = presetId,
            battlePower = GetBattlePower(ServerDataStore.Instance.GetBattleSquadPresetId(presetId)),
        })];
}
