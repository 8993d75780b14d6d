/*
 * Turns the outcome of game actions such as tutorials, stages, upgrades, squad changes, summons
 * and purchases into named analytics events. Each method is a single call of LogEvent, which adds
 * the common properties and records the event at once. Nothing here checks for a loaded account:
 * before sign-in the events are still recorded, only without account data. The key strings, not
 * the parameter names, are what gets recorded.
 */
namespace Karvex.Global;

/// <summary>Analytics events for server responses.</summary>
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// The id is part of the event name, so tutorial 3 is recorded as "tutorial_start_3". The group
    /// is fixed at 1 here and at -1 for the finish.
    /// </summary>
    public void LogTutorialStart(int tutorialId) =>
        LogEvent($"tutorial_start_{tutorialId}", ("tutorial_id", tutorialId), ("tutorial_group", 1));

    public void LogTutorialFinish(int tutorialId) =>
        LogEvent($"tutorial_finish_{tutorialId}", ("tutorial_id", tutorialId), ("tutorial_group", -1));

    /// <summary>
    /// Unlike start and finish, a skip has one event name for all tutorials, so only the properties
    /// tell them apart, and the group comes from the caller.
    /// </summary>
    public void LogTutorialSkip(int tutorialId, int group) =>
        LogEvent("tutorial_skip", ("tutorial_id", tutorialId), ("tutorial_group", group));

    public void LogSkipAllTutorial(int tutorialId) => LogEvent("skip_all_tutorial", ("tutorial_id", tutorialId));

    public void LogStageStart(int stageId, int stageLevel, bool isContinue, bool isRetry) =>
        LogEvent("stage_start",
            ("stage_id", stageId), ("stage_level", stageLevel), ("is_continue", isContinue), ("is_retry", isRetry));

    public void LogStageClear(int stageId, int stageLevel, int mode) =>
        LogEvent("stage_clear", ("stage_id", stageId), ("stage_level", stageLevel), ("mode", mode));

    public void LogStageFail(int stageId, int stageLevel, int mode) =>
        LogEvent("stage_fail", ("stage_id", stageId), ("stage_level", stageLevel), ("mode", mode));

    /// <summary>
    /// A sweep is one event however many runs it covers: 10 runs give a single event with
    /// sweep_count 10.
    /// </summary>
    public void LogSweepStage(int stageId, int worldDifficulty, int sweepCount) =>
        LogEvent("sweep_stage", ("stage_id", stageId), ("world_difficulty", worldDifficulty), ("sweep_count", sweepCount));

    /// <param name="eventName">"level_up" or "promotion".</param>
    public void LogCharacterLevelUp(string eventName, int characterId, int level, int grade) =>
        LogEvent(eventName, ("id", characterId), ("level", level), ("grade", grade));

    /// <param name="members">The squad's hero ids joined with "@".</param>
    public void LogUpdateMemberCharacter(int presetId, int characterId, string members) =>
        LogEvent("add_member", ("preset_id", presetId), ("character_id", characterId), ("members", members));

    public void LogReleaseMemberCharacter(int presetId, bool isAllRelease, int characterId) =>
        LogEvent("release_member", ("preset_id", presetId), ("is_all", isAllRelease), ("character_id", characterId));

    public void LogEquipArtifact(int presetId, int did) => LogEvent("equip_artifact", ("preset_id", presetId), ("id", did));

    public void LogEquipGuardian(int presetId, int did) => LogEvent("equip_guardian", ("preset_id", presetId), ("id", did));

    public void LogMasteryLevelUp(int masteryId, int level) =>
        LogEvent("mastery_level_up", ("mastery_id", masteryId), ("level", level));

    /// <summary>
    /// One event stands for the whole summon, not for each character drawn. The counts are recorded
    /// as the caller passes them; nothing here checks that they agree with each other.
    /// </summary>
    public void LogSummonCharacter(
        int pickUpId, bool isCustom, int drawCount, int characterCount, int zeroGradeCount, int beforeContractCount) =>
        LogEvent("summon_character",
            ("pick_up_id", pickUpId), ("is_custom", isCustom), ("draw_count", drawCount), ("characters", characterCount),
            ("zero_grade_characters", zeroGradeCount), ("before_contract_characters", beforeContractCount));

    public void LogSummonGuardian(
        int pickUpId, bool isCustom, int drawCount, int guardianCount, int zeroGradeCount, int beforeContractCount) =>
        LogEvent("summon_guardian",
            ("pick_up_id", pickUpId), ("is_custom", isCustom), ("draw_count", drawCount), ("guardians", guardianCount),
            ("zero_grade_guardians", zeroGradeCount), ("before_contract_characters", beforeContractCount));

    /// <summary>
    /// Carries only the artifact's id, without the draw counts of the other summon events.
    /// </summary>
    public void LogSummonArtifact(int did) => LogEvent("summon_artifact", ("id", did));

    public void LogBuyShopProduct(int productId, int price) =>
        LogEvent("buy_product", ("product_id", productId), ("price", price));
}
