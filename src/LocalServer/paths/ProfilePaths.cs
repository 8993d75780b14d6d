/*
 * Registers the lobby requests for nickname, portrait and titles, and answers each from the
 * calling player's own data. The handlers that change something share one order: check the
 * request, refuse it if a check fails, then write to call.Player and return the new value. Titles
 * pass through two stages across separate requests: RewardTitle marks an earned title as rewarded,
 * and only then does SetTitle accept it for display.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles the player's profile, which other players can see.</summary>
internal static class ProfilePaths
{
    public static void Add(Routes routes)
    {
        routes.AddShared<ChangeNicknameRequest, ChangeNicknameResponse>("/lobby/changeNickname", ChangeName);
        routes.Add<ChangeProfilePortraitRequest, ChangeProfilePortraitResponse>("/lobby/changeProfilePortrait", ChangePortrait);
        routes.AddShared<GetAccountTitleRequest, GetAccountTitleResponse>("/lobby/getAccountTitle", GetTitles);
        routes.Add<RewardAccountTitleRequest, RewardAccountTitleResponse>("/lobby/rewardAccountTitle", RewardTitle);
        routes.Add<SetAccountTitleRequest, SetAccountTitleResponse>("/lobby/setAccountTitle", SetTitle);
    }

    private static ChangeNicknameResponse ChangeName(Call call, ChangeNicknameRequest request)
    {
        Names.CheckNickname(call, request.nickname);
        Refusal.If(Everybody.IsTaken(call, request.nickname), ServerErrorCode.ALREADY_EXIST_NICK_NAME);
        // Payment follows both name checks, so a malformed or taken nickname costs no gems.
        call.Goods.PayGem(call.Prices.NewNickname);
        // The nickname is kept in both Identity and Account. Change them together, or the two
        // copies will disagree.
        call.Player.Identity.nickName = call.Player.Account.nickName = request.nickname;
        return new ChangeNicknameResponse { nickname = request.nickname };
    }

    private static ChangeProfilePortraitResponse ChangePortrait(Call call, ChangeProfilePortraitRequest request)
    {
        // The pattern also fails on null, so an unknown portrait id is refused in the same way as
        // a portrait whose IsFree isn't 1.
        Refusal.Unless(call.Data.GetProfilePortraitData(request.portraitId) is { IsFree: 1 });
        call.Player.Account.profilePortraitId = request.portraitId;
        return new ChangeProfilePortraitResponse { portraitId = request.portraitId };
    }

    /// <summary>
    /// Returns the player's titles. The response must contain all friends and achievements, because the client replaces its own lists with them.
    /// </summary>
    private static GetAccountTitleResponse GetTitles(Call call, GetAccountTitleRequest request) => new()
    {
        accountTitles = call.Player.Profile.titles,
        friends = FriendPaths.Friends(call),
        achievements = call.Player.Tasks.achievements,
        prevPvPStatuses = call.Player.Modes.pvpBefore,
        battlePowerRank = OtherPlayerPaths.RankOf(call),
    };

    private static RewardAccountTitleResponse RewardTitle(Call call, RewardAccountTitleRequest request)
    {
        var row = call.Data.GetAccountTitleData(AccountTitleCategory.None).Find(one => one.Id == request.id) ?? throw new Refusal();
        // The title must exist twice: as a row in the game data, which holds the reward, and in
        // the player's own list, which holds the rewarded flag.
        var title = call.Player.Profile.titles.Find(one => one.id == row.Id) ?? throw new Refusal();
        Refusal.Unless(!title.rewarded && Titles.IsEarned(call, row, title));
        title.rewarded = true;
        call.Goods.Give(row.ERewardType, row.RewardId, row.RewardCount);
        return new RewardAccountTitleResponse { accountTitles = call.Player.Profile.titles };
    }

    private static SetAccountTitleResponse SetTitle(Call call, SetAccountTitleRequest request)
    {
        // Id 0 is stored without a lookup. Any other id must belong to a title whose reward was
        // claimed, so an earned but unclaimed title is refused.
        Refusal.Unless(request.id == 0 || call.Player.Profile.titles.Exists(one => one.id == request.id && one.rewarded));
        call.Player.Account.accountTitleId = request.id;
        return new SetAccountTitleResponse { accountTitleId = request.id };
    }
}
