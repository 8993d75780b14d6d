/*
 * Posts JSON bodies through one shared HTTP client and reads the answers back as typed records.
 * The constructor signs in, creates the account and reads its id, so a finished object can go
 * straight to Ask, which sends its token and fails the test on a refusal. Send makes no such
 * check, and TestClient also uses it for bodies that bypass the connector.
 */
using Engine;

namespace Karvex.LocalServer.Tests;

/// <summary>Another player, who sends requests directly and has no player state store.</summary>
internal sealed class Peer
{
    private static readonly HttpClient web = new();

    private readonly string address;

    public Peer(string address, string name)
    {
        this.address = address;
        // Token is still empty for this request. It must be set before the next two, which send
        // it.
        var signedIn = Ask<SignInResponse>("/account/signin", new SignInRequest
        {
            platformType = (int)PlatformType.GUEST, platformId = name, clientVersion = Content.ContentHost.ClientVersion,
        });
        Token = signedIn.accessToken;
        Ask<HttpResponse>("/account/createAccount",
            new CreateAccountRequest { platformId = name, platformType = (int)PlatformType.GUEST, nickname = name });
        Id = (int)Ask<GetAccountResponse>("/account/getAccount", new GetAccountRequest()).account!.id;
    }

    public int Id { get; }
    public string Token { get; private set; } = "";

    public T Ask<T>(string path, object request) where T : HttpResponse
    {
        var answer = Send<T>(address + path, Token, RecordJson.Write(request));
        Assert.True(answer.isSuccess, $"{path}: {(ServerErrorCode)answer.errorCode}");
        return answer;
    }

    public static T Send<T>(string url, string token, string body, string? key = null)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = new StringContent(body) };
        // Skips validation, because a bare token, or the empty one at sign-in, need not have the
        // standard form of this header.
        request.Headers.TryAddWithoutValidation("Authorization", token);
        if (key != null) request.Headers.Add(RequestHeaders.Key, key);
        using var answer = web.Send(request);
        using var text = new StreamReader(answer.Content.ReadAsStream());
        return RecordJson.Read<T>(text.ReadToEnd());
    }
}
