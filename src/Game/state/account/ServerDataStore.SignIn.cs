using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The signed-in user and the platform that was used for the sign-in.</summary>
public sealed partial class ServerDataStore
{
    public string AccessToken => accessToken;

    /// <summary>Sets the platform, and saves the settings for the next automatic sign-in.</summary>
    public void SetPlatform(ServerPlatform? platform, ServerPlatformLink? platformLink)
    {
        this.platform = platform ?? new();
        this.platformLink = platformLink ?? new();
        var settings = ClientLocalDataStore.Instance;
        settings.IsAutoLogin = true;
        settings.LastLoginPlatformType = (PlatformType)this.platformLink.platformType;
        if (settings.LastLoginPlatformType == PlatformType.GUEST) settings.LastLoginGuestId = this.platformLink.platformId;
    }

    public ServerPlatform GetPlatform() => platform;

    public ServerPlatformLink GetPlatformLink() => platformLink;

    public string GetPlatformId() => platformLink.platformId;

    public void SetPlatformLink(List<ServerPlatformLink> links) => platformLinks = links;

    public List<ServerPlatformLink> GetPlatformLinks() => platformLinks;

    public void SetAccessToken(string token) => accessToken = token;

    public bool IsAlreadySignIn() => platform.accountId != 0;

    /// <summary>Whether the account has been loaded, which happens after the sign-in.</summary>
    public bool IsAlreadyLogin() => account.id != 0;
}
