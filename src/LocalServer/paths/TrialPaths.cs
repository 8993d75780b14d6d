using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles requests for the trial: stages that players fight with borrowed heroes. Every stage bars heroes with certain synergies.</summary>
internal static class TrialPaths
{
    private const int Barred = 2;

    public static void Add(Routes routes)
    {
        routes.Add<GetTrialDungeonRequest, GetTrialDungeonResponse>("/battle/getTrialDungeon", Get);
        routes.Add<StartTrialDungeonDungeonRequest, StartTrialDungeonDungeonResponse>("/battle/startTrialDungeon", Start);
        routes.AddReport<FinishTrialDungeonRequest, FinishTrialDungeonResponse>("/battle/finishTrialDungeon", Finish);
    }

    /// <summary>Prepares the trial's squad for the next stage, and returns the state of the trial.</summary>
    private static GetTrialDungeonResponse Get(Call call, GetTrialDungeonRequest request)
    {
        var squads = call.Player.Squads;
        Presets.AddTrial(squads);
        // Remove heroes who are barred from the next stage, because each stage bars different synergies.
        var barred = BarredFrom(call, call.Player.Modes.trial.clearedStageId + 1);
        foreach (var slot in squads.members)
            if (slot.presetId == Presets.Trial && TrialLoans.IsBarred(call.Data, slot.characterId, barred)) slot.characterId = 0;
        return new GetTrialDungeonResponse
        {
            trialDungeon = call.Player.Modes.trial,
            trialInfos = call.Data.GetTrialDungeonData().ConvertAll(row => new ServerTrialInfo
            {
                stageId = row.Id,
                limitedSynergies = string.Join('@', BarredFrom(call, row.Id)),
            }),
            battleFormations = squads.members,
        };
    }

    /// <summary>Returns the synergies whose heroes can't take part in a stage. The barred synergies rotate from stage to stage.</summary>
    private static List<SynergyType> BarredFrom(Call call, int stageId)
    {
        var types = call.Data.GetBattleSynergyAll().Select(row => row.GetSynergyType()).Distinct().ToList();
        return [.. Enumerable.Range(0, Barred).Select(i => types[(stageId * Barred + i) % types.Count])];
    }

    private static StartTrialDungeonDungeonResponse Start(Call call, StartTrialDungeonDungeonRequest request)
    {
        Stages.NeedOpen(call, ContentsOpenType.TrialDungeon);
        WeeklyModes.NeedOpen(call);
        Refusal.Unless(request.presetId == Presets.Trial);
        SquadRules.NeedFull(call, request.presetId);
        // If an unfought battle from another week is still open, continue it at its old stage without checking the synergies again.
        if (Battles.IsUnfought(call) && call.Player.Battle is { kind: BattleKind.TrialDungeon } before && !WeeklyModes.IsFromThisWeek(call, before))
            return Enter(call, before.subId, Battles.Reopen(call));
        var stage = call.Data.GetTrialDungeonData(call.Player.Modes.trial.clearedStageId + 1) ?? throw new Refusal();
        var barred = BarredFrom(call, stage.Id);
        Refusal.If(SquadRules.Members(call.Player, Presets.Trial).Exists(slot => TrialLoans.IsBarred(call.Data, slot.characterId, barred)));
        return Enter(call, stage.Id, Battles.Open(call, BattleKind.TrialDungeon, stage.SceneId, request.presetId, subId: stage.Id));
    }

    private static StartTrialDungeonDungeonResponse Enter(Call call, int stageId, ServerStageBattle ticket) => new()
    {
        battleId = stageId,
        stageBattle = ticket,
        battleModePreset = SquadRules.Choose(call, (int)PresetBattleMode.Trial, Presets.Trial),
    };

    private static FinishTrialDungeonResponse Finish(Call call, FinishTrialDungeonRequest request)
    {
        var battle = Battles.Close(call, BattleKind.TrialDungeon, request.token);
        var stage = call.Data.GetTrialDungeonData(battle.subId)!;
        if (WeeklyModes.IsFromThisWeek(call, battle)) call.Player.Modes.trial.clearedStageId = stage.Id;
        call.Player.Squads.members.RemoveAll(slot => slot.presetId == Presets.Trial);
        call.Player.Squads.artifacts.RemoveAll(slot => slot.presetId == Presets.Trial);
        call.Player.Squads.pets.RemoveAll(slot => slot.presetId == Presets.Trial);
        call.Goods.Give(stage.RewardTypes, stage.RewardIds, stage.RewardCounts);
        return new FinishTrialDungeonResponse { trialDungeon = call.Player.Modes.trial };
    }
}
