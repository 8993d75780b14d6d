/*
 * Turns a quest into a progress number, choosing the source by the quest's event type. Kinds that
 * ask for a state read it from the player's store, and the rest use the server's counter, or 0
 * without a server quest. The quest's arguments are texts whose meaning depends on the kind. Goals
 * that are either reached or not give 1 or 0.
 */
using System.Globalization;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>
    /// The id of the achievement whose counter stands in when a monster quest has no server quest.
    /// If that is missing too, the progress is 0.
    /// </summary>
    private const int MonsterKillAchievement = 1;
    /// <summary>
    /// A stage counts as conquered from this cleared round on: 19 gives 0 and 20 gives 1. A stage
    /// without a stored record also gives 0, because comparing null is false.
    /// </summary>
    private const int ConqueredRound = 20;

    /// <summary>How far a quest is. Some kinds ask for a state of the player, which is read anew; the others are counted by the
    /// server.</summary>
    public static int GetQuestProgressCount(ClientQuestBase questData, ServerQuestBase? serverQuest)
    {
        var player = ServerDataStore.Instance;
        // For ConquerStage, Arg3 is the battle mode, Arg1 the stage and Arg2 the difficulty, in
        // the order that GetBattleScene takes them.
        return questData.EEventType switch
        {
            QuestEventType.ReachAccountLevel => player.GetAccountLevel(),
            QuestEventType.MonsterKill =>
                (serverQuest ?? player.achievements.Find(one => one.id == MonsterKillAchievement))?.progressCount ?? 0,
            QuestEventType.CollectCharacter => player.characters.Count(one => one.grade >= NeededGrade(questData)),
            QuestEventType.CollectArtifact => player.artifacts.Count,
            QuestEventType.InfiniteTowerClear => OneIf(player.infiniteTower.floor >= Argument(questData.Arg1)),
            QuestEventType.ConquerStage => OneIf(player.GetBattleScene(
                Argument(questData.Arg3), Argument(questData.Arg1), Argument(questData.Arg2))?.clearedRound >= ConqueredRound),
            QuestEventType.SaveMoney => player.account.gold,
            QuestEventType.MakeFriend => player.friendList.Count,
            QuestEventType.CollectGuardian => player.pets.Count(one => one.grade >= NeededGrade(questData)),
            QuestEventType.ReachPvPRanking =>
                OneIf(player.GetMyPrevPvpRank((PvPType)Argument(questData.Arg1)) <= Argument(questData.Arg2)),
            // No rank is known before the server has told it.
            QuestEventType.ReachBattlePowerRank => OneIf(player.myBattlePowerRank > 0 && player.myBattlePowerRank <= Argument(questData.Arg1)),
            QuestEventType.CollectAccessory => CountAccessories(player.inventoryAccessories, questData.Arg1),
            _ => serverQuest?.progressCount ?? 0,
        };
    }

    /// <summary>A grade of 0 is a hero or pet of which only cards are owned.</summary>
    private static int NeededGrade(ClientQuestBase quest) => quest.Arg1.Length == 0 ? 1 : Argument(quest.Arg1);

    /// <summary>
    /// Without a grade every accessory counts, otherwise those of at least that grade. An accessory
    /// without a table row has a null grade and is left out.
    /// </summary>
    private static int CountAccessories(List<ServerInventoryAccessory> accessories, string grade) =>
        grade.Length == 0
            ? accessories.Count
            : accessories.Count(one => (int?)ClientDataStore.Instance.GetAccessoryData(one.did)?.EGrade >= Argument(grade));

    /// <summary>
    /// Throws on an empty text, so callers with an optional argument check its length first.
    /// </summary>
    private static int Argument(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static int OneIf(bool isReached) => isReached ? 1 : 0;
}
