/*
 * Shows other people to the requesting player and ranks everybody by battle power. Everybody and
 * Person give real and computer players a common form, so the handlers rarely need to tell them
 * apart; GetFormation does so to choose the squad. Nothing is stored here, and ranks are computed
 * anew on each call.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles requests for other players' profiles and formations, and for the ranking by battle power.</summary>
internal static class OtherPlayerPaths
{
    private const int Ranked = 50;

    public static void Add(Routes routes)
    {
        routes.AddShared<GetRankingInfoRequest, GetRankingInfoResponse>("/lobby/getRankingInfo", GetRanking);
        routes.AddShared<GetOtherFormationRequest, GetOtherFormationResponse>("/lobby/getOtherFormation", GetFormation);
        routes.AddShared<GetOtherAccountInfoRequest, GetOtherAccountInfoResponse>("/lobby/getOtherAccountInfo", GetAccount);
    }

    /// <summary>
    /// Returns 0 for a player without battle power. Otherwise counts those who are strictly
    /// stronger, so equal players share a rank: with powers 900, 700, 700 and 500, the ranks are 1,
    /// 2, 2 and 4.
    /// </summary>
    public static int RankOf(Call call)
    {
        var own = Person.Of(call.Player).BattlePower.battlePower;
        return own == 0 ? 0 : 1 + Everybody.All(call).Count(one => one.BattlePower.battlePower > own);
    }

    /// <summary>
    /// Leaves out people without battle power and numbers the rest by position, up to 50. Players
    /// with equal power therefore get consecutive places here, unlike in RankOf.
    /// </summary>
    private static GetRankingInfoResponse GetRanking(Call call, GetRankingInfoRequest request) => new()
    {
        battlePowerRankings = [.. Everybody.All(call).Where(one => one.BattlePower.battlePower > 0)
            .OrderByDescending(one => one.BattlePower.battlePower).Take(Ranked).Select((one, place) => new ServerBattlePowerRanking
            {
                ranking = place + 1,
                accountId = one.Id,
                profilePortraitId = one.PortraitId,
                battlePower = one.BattlePower.battlePower,
                nickName = one.NameFor(call),
                exp = one.Exp,
                presetId = one.BattlePower.presetId,
            })],
    };

    private static GetOtherFormationResponse GetFormation(Call call, GetOtherFormationRequest request)
    {
        // The check must precede the cast, because a negative number would turn into a huge
        // unsigned id.
        var id = request.opponentId > 0 ? (ulong)request.opponentId : throw new Refusal();
        var army = Everybody.Get(call, id).Army();
        // For a real player, the squad is taken from the requested preset; anyone else has just
        // the squad of their army. Heroes, artifacts and pets come from the army in both cases.
        return new GetOtherFormationResponse
        {
            formation = call.Other(id) is { } player ? Person.SquadOf(player, request.presetId) : army.Squad,
            characters = army.Heroes,
            artifacts = army.Artifacts,
            pets = army.Pets,
        };
    }

    private static GetOtherAccountInfoResponse GetAccount(Call call, GetOtherAccountInfoRequest request)
    {
        var person = Everybody.Get(call, request.otherId);
        return new GetOtherAccountInfoResponse
        {
            otherAccount = new()
            {
                nickname = person.NameFor(call),
                exp = person.Exp,
                profilePortraitId = person.PortraitId,
                characters = person.Army().Heroes,
            },
        };
    }
}
