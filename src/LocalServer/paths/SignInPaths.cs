using Engine;
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles sign-ins, and requests for creating, linking and deleting accounts.</summary>
internal static class SignInPaths
{
    private const int LongestGuestId = 100;

    /// <summary>The number of earlier tokens kept per player. Devices that still use them are told about the new sign-in.</summary>
    private const int FormerTokens = 8;

    /// <summary>
    /// The country code with which the client selects a server from the list. Any code in the list would do, because all its entries point to
    /// this server.
    /// </summary>
    private const string Country = "US";

    public static void Add(Routes routes)
    {
        routes.AddShared<GetCountryRequest, GetCountryResponse>(
            "/account/getCountry", (_, _) => new() { country = Country }, Asker.Anybody);
        routes.AddShared<SignInRequest, SignInResponse>("/account/signin", SignIn, Asker.Anybody);
        routes.Add<GetAccountRequest, GetAccountResponse>("/account/getAccount", AccountState.Make, Asker.SignedIn);
        routes.AddShared<CreateAccountRequest, CreateAccountResponse>("/account/createAccount", CreateAccount, Asker.SignedIn);
        routes.AddShared<DeleteAccountRequest, DeleteAccountResponse>("/account/deleteAccount", DeleteAccount, Asker.SignedIn);
        routes.AddShared<LinkPlatformRequest, LinkPlatformResponse>("/account/linkPlatform", LinkPlatform, Asker.SignedIn);
    }

    /// <summary>Signs a player in. Only one device can be signed in at a time, so the previous token becomes invalid.</summary>
    private static SignInResponse SignIn(Call call, SignInRequest request)
    {
        Refusal.If(call.Realm.SimulatedFailures.IsClientTooOld, ServerErrorCode.INVALID_CLIENT_VERSION);
        Refusal.Unless(request.clientVersion == Content.ContentHost.ClientVersion, ServerErrorCode.INVALID_CLIENT_VERSION);
        var (type, id) = Verify(call, (PlatformType)request.platformType, request.platformId, request.idToken);
        var player = call.Realm.Players.FindByIdentity(type, id);
        Refusal.If(player is { Identity.isBlocked: true }, ServerErrorCode.SANCTION_ACCOUNT);
        if (player == null)
        {
            player = call.Realm.Players.Create();
            player.Identity.links.Add(new ServerPlatformLink { accountId = player.Id, platformType = type, platformId = id });
        }

        call.Touched.Add(player);
        var token = PlayerRegister.MakeToken();
        if (player.Identity.token.Length > 0) player.Identity.formerTokens = [player.Identity.token, .. player.Identity.formerTokens.Take(FormerTokens - 1)];
        player.Identity.token = PlayerRegister.HashOf(token);
        (player.Identity.language, player.Identity.release) = (request.language, call.Realm.Release);
        return new SignInResponse
        {
            accessToken = token,
            platform = new ServerPlatform { accountId = player.Id, csId = $"K-{player.Id}" },
            platformLink = player.Identity.links.Find(link => link.platformType == type),
        };
    }

    /// <summary>Identifies a player. Guests are identified by an id that their device has generated. All other players need a signed token.</summary>
    private static (int Type, string Id) Verify(Call call, PlatformType type, string guestId, string idToken)
    {
        if (type == PlatformType.GUEST)
        {
            Refusal.If(guestId.Length is 0 or > LongestGuestId);
            return ((int)type, guestId);
        }

        Refusal.Unless(type is PlatformType.NONE or PlatformType.GOOGLE or PlatformType.APPLE, ServerErrorCode.NOT_EXIST_PLATFOR);
        var user = IdentityToken.Verify(idToken, call.Now) ?? throw new Refusal(ServerErrorCode.JWT_TOKEN_INVALID);
        var provider = user.Provider == IdentityProvider.Google ? PlatformType.GOOGLE : PlatformType.APPLE;
        Refusal.Unless(type == PlatformType.NONE || type == provider, ServerErrorCode.JWT_TOKEN_INVALID);
        return ((int)provider, user.Id);
    }

    private static CreateAccountResponse CreateAccount(Call call, CreateAccountRequest request)
    {
        Refusal.If(call.Player.HasAccount);
        Refusal.Unless(call.Player.Identity.links.Exists(link => link.platformId == request.platformId && link.platformType == request.platformType));
        Names.CheckNickname(call, request.nickname);
        Refusal.If(Everybody.IsTaken(call, request.nickname), ServerErrorCode.DUPLICATED_NICKNAME);
        NewPlayer.Begin(call, request.nickname);
        return new CreateAccountResponse { isExistAccount = true, account = call.Player.Account };
    }

    /// <summary>Deletes the account, after removing the player from the friends' lists and the guild.</summary>
    private static DeleteAccountResponse DeleteAccount(Call call, DeleteAccountRequest request)
    {
        Friendship.EndAllFriendships(call);
        if (call.Player.Account.guildId != 0) Membership.LeaveBeforeDeletion(call);
        call.Player.Erase();
        return new DeleteAccountResponse();
    }

    private static LinkPlatformResponse LinkPlatform(Call call, LinkPlatformRequest request)
    {
        Refusal.If(request.platformType == (int)PlatformType.GUEST, ServerErrorCode.NOT_EXIST_PLATFOR);
        var (type, id) = Verify(call, (PlatformType)request.platformType, "", request.idToken);
        var (links, owner) = (call.Player.Identity.links, call.Realm.Players.FindByIdentity(type, id));
        Refusal.If(owner is { HasAccount: true } || links.Exists(link => link.platformType == type), ServerErrorCode.ALREADY_LINK_OTHER_PLATFORM);
        if (owner != null)
        {
            // This identity has been used to sign in, but never to create an account. Free the identity, so that it can be linked.
            call.Touched.Add(owner);
            owner.Erase();
        }

        links.Add(new ServerPlatformLink { accountId = call.Player.Id, platformType = type, platformId = id });
        return new LinkPlatformResponse { platformLinks = links };
    }
}
