/*
 * Builds quest names with a switch whose order matters: the cases for certain event types come
 * first and apply only if the arguments they need aren't empty. Other quests fall through to their
 * NameTextKey, or to the name of the event type as the text key if NameTextKey is empty. For
 * example, CollectCharacter with Arg1 "5" puts 5 into the text CollectCharacterArg, but with an
 * empty Arg1 it uses the quest's own text. The helpers below turn raw arguments into readable
 * text.
 */
using Karvex.Data.Client;
using Karvex.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Returns the text for a quest's goal, usually the quest's own text. Some types use another text if the quest has arguments.</summary>
    public static string GetQuestName(ClientQuestBase quest, IUICommonDataStore dataStore) => quest switch
    {
        { EEventType: QuestEventType.StageClear, Arg1: not "", Arg2: not "" } =>
            string.Format(GetText(quest.NameTextKey), GetSceneName(quest.Arg1, dataStore), GetDifficultyText(quest.Arg2)),
        { EEventType: QuestEventType.CollectCharacter, Arg1: not "" } => string.Format(GetText("CollectCharacterArg"), quest.Arg1),
        { EEventType: QuestEventType.InfiniteTowerClear, Arg1: not "" } => string.Format(GetText("InfiniteTowerFloorClear"), quest.Arg1),
        { EEventType: QuestEventType.ConquerStage, Arg1: not "", Arg2: not "", Arg3: not "" } => string.Format(
            GetText("ConquerStageArg"),
            GetMemberText<StageBattleMode>(quest.Arg3),
            GetSceneName(quest.Arg1, dataStore),
            GetDifficultyText(quest.Arg2)),
        { EEventType: QuestEventType.CollectGuardian, Arg1: not "" } => string.Format(GetText("CollectGuardianArg"), quest.Arg1),
        { EEventType: QuestEventType.ReachPvPRanking, Arg2: not "" } => string.Format(GetText("ReachPvPRanking"), quest.Arg2),
        { EEventType: QuestEventType.ReachBattlePowerRank, Arg1: not "" } => string.Format(GetText("ReachBattlePowerRank"), quest.Arg1),
        { EEventType: QuestEventType.CollectAccessory, Arg1: not "" } =>
            string.Format(GetText("CollectAccessoryArg"), GetMemberText<AccessoryGrade>(quest.Arg1)),
        { NameTextKey: "" } => GetText(quest.EEventType.ToString()),
        _ => GetText(quest.NameTextKey),
    };

    /// <summary>
    /// Returns an empty string if the id isn't a number or has no scene, so the quest name is still
    /// built, with nothing in the scene's place.
    /// </summary>
    private static string GetSceneName(string sceneId, IUICommonDataStore dataStore) =>
        int.TryParse(sceneId, out var id) && dataStore.GetBattleScene(id) is { } scene ? GetText(scene.NameKey) : "";

    /// <summary>
    /// Accepts a member's name or number. Other text gives an empty string, unlike in
    /// GetMemberText, which then uses the argument itself as the text key.
    /// </summary>
    private static string GetDifficultyText(string difficulty) =>
        Enum.TryParse<WorldDifficulty>(difficulty, out var value) ? value.GetText() : "";

    /// <summary>Returns the text for an enum member. The member is given by its name or its number, as in the tables.</summary>
    private static string GetMemberText<T>(string member) where T : struct, Enum =>
        GetText(Enum.TryParse<T>(member, out var value) ? value.ToString() : member);
}
