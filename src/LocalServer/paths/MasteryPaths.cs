/*
 * Raises and resets masteries, which are stored in one list for all presets and told apart by
 * presetId. Both handlers first call SquadRules.ChangeableMembers for its check of the preset and
 * ignore the result. Points aren't stored as a balance: LevelUp compares the levels already
 * learned with the points of the account level, so a reset frees points just by removing entries.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class MasteryPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<LevelUpMasteryRequest, LevelUpMasteryResponse>("/lobby/mastery/levelUp", LevelUp);
        routes.Add<InitMasteryRequest, InitMasteryResponse>("/lobby/mastery/init", Reset);
    }

    private static LevelUpMasteryResponse LevelUp(Call call, LevelUpMasteryRequest request)
    {
        SquadRules.ChangeableMembers(call.Player, request.presetId);
        var row = call.Data.GetMasteryData(request.masteryId) ?? throw new Refusal();
        var learned = call.Player.Squads.mastery.FindAll(one => one.presetId == request.presetId);
        // Counts this preset alone, so each preset can use the full points. With 12 points, a sum
        // of 11 allows one more level and 12 is refused.
        Refusal.Unless(learned.Sum(one => one.level) < CodeHelper.GetMasteryPoints(call.Data.GetAccountLevel(call.Player.Account.exp)));
        // Passes a function that returns the learned level of a mastery in this preset, or 0 if it
        // isn't learned.
        Refusal.Unless(row.IsOpen(id => learned.Find(one => one.did == id)?.level ?? 0));
        var mastery = learned.Find(one => one.did == row.Id);
        if (mastery == null)
            call.Player.Squads.mastery.Add(mastery = new ServerMasteryData { presetId = request.presetId, did = row.Id });
        Refusal.Unless(mastery.level < row.MaxLevel);
        mastery.level++;
        return new LevelUpMasteryResponse { mastery = mastery };
    }

    private static InitMasteryResponse Reset(Call call, InitMasteryRequest request)
    {
        SquadRules.ChangeableMembers(call.Player, request.presetId);
        // Category 0 clears the whole preset. For other categories, an entry without a data row
        // compares as null and stays.
        call.Player.Squads.mastery.RemoveAll(one => one.presetId == request.presetId
            && (request.category == 0 || (int?)call.Data.GetMasteryData(one.did)?.ECategory == request.category));
        return new InitMasteryResponse { masteryData = call.Player.Squads.mastery };
    }
}
