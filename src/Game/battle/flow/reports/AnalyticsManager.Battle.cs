/*
 * Turns the state of a run into analytics events.
 */
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The analytics events of a run.</summary>
public sealed partial class AnalyticsManager
{
    /// <summary>
    /// The caller chooses the event's name. The squad size counts the heroes on the ground, not
    /// those on the bench, and the skill count comes from the last pet skill of the blue team, or
    /// is 0 without one.
    /// </summary>
    public void LogRoundInfo(string key, int stageId, int stageLevel, BattleData run) => LogEvent(key,
        ("stage_id", stageId), ("stage_level", stageLevel), ("round_index", run.GetCurrentRound()), ("remain_life", run.GameLifeCount),
        ("gold", run.BattleGold), ("squad", run.GetBattleGroundCharacter().Count), ("squad_capacity", run.SquadCapacity),
        ("skill_cnt", BattleMapManager.Instance.GetPetSkills(TeamType.Blue).LastOrDefault()?.UsableCountStage ?? 0));

    public void LogStageGiveUp(int stageId, int stageLevel, StageBattleMode mode) =>
        LogEvent("stage_give_up", ("stage_id", stageId), ("stage_level", stageLevel), ("mode", (int)mode));
}
