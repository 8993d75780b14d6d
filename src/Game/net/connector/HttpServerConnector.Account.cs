/*
 * Builds the requests that sign a player in and that create, load, link or delete an account. Each
 * method gives Send a server path, a request object and the shared handler for the response. The
 * methods return nothing, so callers see the outcome only through what the handler does.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetCountry() =>
        Send("/account/getCountry", new GetCountryRequest(), GetCountryResponseHandler.Instance);

    /// <param name="platformId">The id of a guest, or empty for other players.</param>
    /// <param name="authCode">An authentication code or id token, or empty for guests.</param>
    public void SignIn(PlatformType platformType, string platformId, string authCode)
    {
        var device = World.Service<Device>();
        // The same value fills authCode and idToken, because the caller may hold either kind. A
        // guest has a platformId and leaves both empty, while other players leave platformId
        // empty.
        Send("/account/signin", new SignInRequest
        {
            platformType = (int)platformType,
            deviceId = device.Id,
            platformId = platformId,
            clientVersion = World.Service<Application>().Version,
            os = device.System,
            language = (int)ClientLocalDataStore.Instance.SystemLanguage,
            deviceModel = device.Model,
            authCode = authCode,
            idToken = authCode,
        }, SignInResponseHandler.Instance);
    }

    /// <summary>
    /// HttpRequestQueueInfo.IsForAccount recognizes this request by the type of its handler, so
    /// another handler type here would make it false.
    /// </summary>
    public void GetAccount() =>
        Send("/account/getAccount", new GetAccountRequest(), GetAccountResponseHandler.Instance);

    public void CreateAccount(string platformId, PlatformType platformType, string nickname) =>
        Send("/account/createAccount",
            new CreateAccountRequest { platformId = platformId, platformType = (int)platformType, nickname = nickname },
            CreateAccountResponseHandler.Instance);

    public void DeleteAccount() =>
        Send("/account/deleteAccount", new DeleteAccountRequest(), DeleteAccountResponseHandler.Instance);

    /// <summary>
    /// Unlike the other requests here, this one accepts a callback for failure, which is optional.
    /// </summary>
    public void LinkPlatform(PlatformType platformType, string idToken, Action? onFailed = null) =>
        Send("/account/linkPlatform",
            new LinkPlatformRequest { platformType = (int)platformType, idToken = idToken },
            LinkPlatformResponseHandler.Instance, onFailed);
}
