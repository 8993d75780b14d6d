/*
 * Checks which access tokens and sign-ins the server accepts, and that simulated failures reach
 * the client as error codes. The tests run as the player that RichPlayer prepares and mostly ask
 * through Client. AskWith goes around the client, so that a test can send a token that the client
 * no longer holds or never had.
 */
namespace Karvex.LocalServer.Tests;

public sealed class IdentityTests : RichPlayer
{
    [Fact]
    public void Signing_in_on_another_device_invalidates_earlier_access_tokens()
    {
        var former = Store.accessToken;
        for (var device = 0; device < 3; device++)
        {
            // Each sign-in replaces the token in Store, while the copy taken before the loop stays
            // the oldest one. It must be recognised as outdated after one, two and three newer
            // sign-ins.
            Client.SignIn("rich");
            Assert.Equal(ServerErrorCode.SIGN_IN_NEW_DEVICE, AskWith(former));
        }

        // Unknown and empty tokens get a different error than a token that was once valid.
        Assert.Equal(ServerErrorCode.JWT_TOKEN_INVALID, AskWith("forged"));
        Assert.Equal(ServerErrorCode.JWT_TOKEN_INVALID, AskWith(""));
        Assert.Equal(default, AskWith(Store.accessToken));
    }

    [Theory]
    [InlineData(PlatformType.GUEST, "", "", ServerErrorCode.INVALID_REQUEST)]
    [InlineData(PlatformType.GOOGLE, "somebody", "no.real.token", ServerErrorCode.JWT_TOKEN_INVALID)]
    [InlineData((PlatformType)77, "somebody", "", ServerErrorCode.NOT_EXIST_PLATFOR)]
    internal void Sign_ins_with_an_invalid_platform_or_identity_are_rejected(PlatformType type, string id, string proof, ServerErrorCode code) =>
        Assert.Equal((int)code, Client.Post<HttpResponse>("/account/signin", Engine.RecordJson.Write(new SignInRequest
        {
            platformType = (int)type, platformId = id, idToken = proof, clientVersion = Content.ContentHost.ClientVersion,
        })).errorCode);

    [Fact]
    public void Deleting_an_account_invalidates_its_access_token_and_frees_its_name()
    {
        Assert.Equal(default, Client.Ask(it => it.DeleteAccount()));
        Assert.Equal(ServerErrorCode.JWT_TOKEN_INVALID, AskWith(Store.accessToken));
        // Beginning again with the same id and the same name only works if the deletion has
        // released both. Level 1 shows that the character is new.
        Client.Begin("rich", "Robin");
        Assert.Equal(1, Store.GetCharacter(1)!.level);
    }

    [Fact]
    public void Server_errors_that_are_simulated_for_tests_reach_the_client()
    {
        Server.SimulatedFailures.RefuseNext(ServerErrorCode.CHANGED_PICKUP_INFO);
        // The simulated refusal is used up by one request, so the same request succeeds right
        // afterwards.
        Refused(ServerErrorCode.CHANGED_PICKUP_INFO, it => it.GetQuest());
        Refused(default, it => it.GetQuest());
        Server.SimulatedFailures.Maintenance = new() { startDate = 0, endDate = long.MaxValue / 1_000_000 };
        Refused(ServerErrorCode.SERVER_MAINTENANCE, it => it.GetQuest());
        // Maintenance has to end first, because the next check expects the error for an old client
        // instead.
        Server.SimulatedFailures.Maintenance = new();
        Server.SimulatedFailures.IsClientTooOld = true;
        Refused(ServerErrorCode.INVALID_CLIENT_VERSION, it => it.SignIn(PlatformType.GUEST, "rich", ""));
    }

    private ServerErrorCode AskWith(string token) =>
        (ServerErrorCode)Peer.Send<HttpResponse>($"{Server.Address}/quest/getQuest", token, "{}").errorCode;
}
