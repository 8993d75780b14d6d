using System.Globalization;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>The parts of the player's state on which quests can depend. Both the client and the server fill them in.</summary>
public sealed class QuestFacts(ClientDataStore data)
{
    private const int ConqueredRound = 20;

    public int AccountLevel { get; init; }
    public int Gold { get; init; }
    public int TowerFloor { get; init; }
    public int FriendCount { get; init; }

    /// <summary>The player's rank by battle power; 0 or less if unknown.</summary>
    public int BattlePowerRank { get; init; }

    public Func<PvPType, int> PvPRank { get; init; } = static _ => int.MaxValue;
    public IReadOnlyList<ServerCharacterData> Characters { get; init; } = [];
    public IReadOnlyList<ServerPetData> Pets { get; init; } = [];
    public IReadOnlyList<ServerArtifactData> Artifacts { get; init; } = [];
    public IReadOnlyList<ServerInventoryAccessory> Accessories { get; init; } = [];
    public IReadOnlyList<ServerBattleScene> BattleScenes { get; init; } = [];

    /// <summary>Returns the progress of a quest that depends on the player's state, or null for a quest that counts actions.</summary>
    public int? GetProgress(ClientQuestBase quest) => quest.EEventType switch
    {
        QuestEventType.ReachAccountLevel => AccountLevel,
        QuestEventType.CollectCharacter => CountFromGrade(quest.Arg1, Characters, static one => one.grade),
        QuestEventType.CollectArtifact => Artifacts.Count,
        QuestEventType.InfiniteTowerClear => OneIf(TowerFloor >= Argument(quest.Arg1)),
        QuestEventType.ConquerStage =>
            OneIf(IsConquered(Argument(quest.Arg1), Argument(quest.Arg2), (StageBattleMode)Argument(quest.Arg3))),
        QuestEventType.SaveMoney => Gold,
        QuestEventType.MakeFriend => FriendCount,
        QuestEventType.CollectGuardian => CountFromGrade(quest.Arg1, Pets, static one => one.grade),
        QuestEventType.ReachPvPRanking => OneIf(PvPRank((PvPType)Argument(quest.Arg1)) <= Argument(quest.Arg2)),
        QuestEventType.ReachBattlePowerRank => OneIf(BattlePowerRank > 0 && BattlePowerRank <= Argument(quest.Arg1)),
        QuestEventType.CollectAccessory => CountAccessories(quest.Arg1),
        _ => null,
    };

    /// <summary>Whether the goal of a quest is to complete other quests of its type.</summary>
    public static bool AsksForOthers(ClientQuestData quest) =>
        quest.EEventType is QuestEventType.DailyQuestComplete or QuestEventType.WeeklyQuestComplete;

    /// <summary>Returns how many quests of the same type have reached their goals.</summary>
    public static int CountDone(ClientQuestData quest, IEnumerable<ClientQuestData> quests, List<ServerQuestData> records) => quests.Count(
        other => other.EQuestType == quest.EQuestType && records.Exists(one => one.id == other.Id && one.progressCount >= other.GoalCount));

    private bool IsConquered(int sceneId, int difficulty, StageBattleMode mode) => BattleScenes.Any(
        one => one.clearedRound >= ConqueredRound
            && (one.sceneId, one.worldDifficulty, one.mode) == (sceneId, difficulty, (int)mode));

    private int CountAccessories(string grade) => grade.Length == 0
        ? Accessories.Count
        : CountFromGrade(grade, Accessories, one => (int)(data.GetAccessoryData(one.did)?.EGrade ?? AccessoryGrade.None));

    /// <summary>Returns how many of the owned heroes, pets or accessories have at least the given grade.</summary>
    private static int CountFromGrade<T>(string grade, IReadOnlyList<T> owned, Func<T, int> gradeOf)
    {
        // Start at grade 1, because at grade 0 the player only has some cards of a hero or pet, but doesn't own it yet.
        var least = grade.Length == 0 ? 1 : Argument(grade);
        return owned.Count(one => gradeOf(one) >= least);
    }

    private static int Argument(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static int OneIf(bool isReached) => isReached ? 1 : 0;
}
