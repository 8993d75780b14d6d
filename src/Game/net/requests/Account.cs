/*
 * Defines the messages for signing in and for loading, creating, deleting and linking an account,
 * each with a handler that passes the answer to the current scene. HandlerResponse in the base
 * class reads the JSON and, on success, calls Succeed, which runs the callback given to the
 * constructor. The handlers for loading and creating an account override Succeed to add analytics.
 * Those based on ResponseHandler first let the scene apply changed possessions through OnResponse.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetCountryRequest : HttpResponse;

public class GetCountryResponse : HttpResponse { public string country = ""; }

public sealed class GetCountryResponseHandler
    : TypedResponseHandler<GetCountryResponseHandler, GetCountryResponse, IServerResponseObserver>
{
    /// <summary>
    /// The callback needs no null check, because the base class calls it only when there is a
    /// scene.
    /// </summary>
    private GetCountryResponseHandler() : base((scene, response) => scene.OnGetCountry(response)) { }
}

/// <summary>
/// Has no base class, so it carries only the fields listed here.
/// </summary>
public class SignInRequest
{
    public int platformType;
    public string zorvPid = "";
    public string deviceId = "";
    public string platformId = "";
    public string accessToken = "";
    public string clientVersion = "";
    public string did = "";
    public string os = "";
    public int language;
    public string deviceModel = "";
    public int market;
    public string authCode = "";
    public string idToken = "";
}

public class SignInResponse : HttpResponse
{
    public string accessToken = "";
    public ServerPlatform? platform;
    public ServerPlatformLink? platformLink;
}

/// <summary>
/// The handler stores nothing itself, so SuccessSignIn is where the scene gets the access token and
/// the platform data.
/// </summary>
public sealed class SignInResponseHandler
    : TypedResponseHandler<SignInResponseHandler, SignInResponse, IServerResponseObserver>
{
    private SignInResponseHandler() : base((scene, response) => scene.SuccessSignIn(response)) { }
}

public class GetAccountRequest : HttpResponse;

public sealed class GetAccountResponseHandler
    : TypedResponseHandler<GetAccountResponseHandler, GetAccountResponse, IServerResponseObserver>
{
    private GetAccountResponseHandler() { }

    /// <summary>
    /// Replaces the callback, because a successful response can also mean that the player has no
    /// account yet. Analytics starts only if there is an account, but doesn't depend on a scene
    /// being present.
    /// </summary>
    protected override void Succeed(GetAccountResponse response, IServerResponseObserver? scene)
    {
        if (!response.isExistAccount)
        {
            scene?.OnNotExistAccount();
            return;
        }

        scene?.OnGetAccount(response);
        // Takes no arguments, so its values come from state kept elsewhere. Keep it after
        // OnGetAccount, which hands the new account data to the scene.
        AnalyticsManager.Instance.SetUserProperties();
        // The id becomes text, for example 42 becomes "42". Without an account object it becomes
        // an empty text instead of causing an exception.
        AnalyticsManager.Instance.InitAnalyticsWithUserId($"{response.account?.id}", response.isWhite);
    }
}

public class CreateAccountRequest : HttpResponse
{
    public string platformId = "";
    public int platformType;
    public string nickname = "";
    public string deviceId = "";
    public string os = "";
    public string deviceModel = "";
    public int market;
    public string clientVersion = "";
    public int language;
}

public class CreateAccountResponse : HttpResponse
{
    public bool isExistAccount;
    public ServerAccount? account;
}

public sealed class CreateAccountResponseHandler
    : TypedResponseHandler<CreateAccountResponseHandler, CreateAccountResponse, IServerResponseObserver>
{
    /// <summary>
    /// The scene learns only that the account was created; the response isn't passed on.
    /// </summary>
    private CreateAccountResponseHandler() : base((scene, response) => scene.OnCreateAccount()) { }

    /// <summary>
    /// Logs the event and sets the flag even if there is no scene. The base call comes last, so
    /// Created is already true when OnCreateAccount runs.
    /// </summary>
    protected override void Succeed(CreateAccountResponse response, IServerResponseObserver? scene)
    {
        AnalyticsManager.Instance.LogAppEvent("CreateAccount");
        ClientLocalDataStore.Instance.Created = true;
        base.Succeed(response, scene);
    }
}

public class DeleteAccountRequest : HttpRequest
{
    public ulong AccountId; // Always 0, because the server identifies the account by the token.
}

public class DeleteAccountResponse : HttpResponse { public ulong AccountId; }

/// <summary>
/// Only a scene that implements IServerLobbyResponseObserver is told. For another scene the cast
/// gives null and the callback is skipped, though HandlerResponse still returns the error code.
/// </summary>
public sealed class DeleteAccountResponseHandler
    : TypedResponseHandler<DeleteAccountResponseHandler, DeleteAccountResponse, IServerLobbyResponseObserver>
{
    private DeleteAccountResponseHandler() : base((lobby, response) => lobby.OnDeleteAccount(response)) { }
}

public class LinkPlatformRequest : HttpResponse
{
    public int platformType;
    public string idToken = "";
}

public class LinkPlatformResponse : HttpResponse { public List<ServerPlatformLink> platformLinks = []; }

/// <summary>
/// Based on ResponseHandler, so the scene's OnResponse runs before OnLinkPlatform, and the same
/// JSON is read twice: once as a plain HttpResponse and once as this type.
/// </summary>
public sealed class LinkPlatformResponseHandler
    : ResponseHandler<LinkPlatformResponseHandler, LinkPlatformResponse, IServerResponseObserver>
{
    private LinkPlatformResponseHandler() : base((scene, response) => scene.OnLinkPlatform(response)) { }
}

/// <summary>Part of the protocol, but never sent, because the account response contains the platform links.</summary>
public class GetPlatformLinkRequest : HttpResponse;

public class GetPlatformLinkResponse : HttpResponse { public List<ServerPlatformLink> PlatformLinks = []; }

public sealed class GetPlatformLinkResponseHandler
    : ResponseHandler<GetPlatformLinkResponseHandler, GetPlatformLinkResponse, IServerLobbyResponseObserver>
{
    private GetPlatformLinkResponseHandler() : base((lobby, response) => lobby.OnGetPlatformLink(response)) { }
}

/// <summary>
/// A tool for developers on their own servers. No screen sends this request, and the local server doesn't support it.
/// </summary>
public class SendGameCheatRequest : HttpResponse
{
    public string cheatType = "";
    public List<string> args = [];
}

/// <summary>
/// The lists start empty, so code can loop over a list that the response leaves out. battleScene is
/// null in that case and needs a check.
/// </summary>
public class SendGameCheatResponse : HttpResponse
{
    public List<ServerQuestData> quests = [];
    public List<ServerCharacterData> characters = [];
    public List<ServerArtifactData> artifacts = [];
    public List<ServerPetData> pets = [];
    public ServerBattleScene? battleScene;
    /// <summary>
    /// Goes with tutorialProgress, since an empty list alone can't show whether the progress was
    /// cleared or left as it was.
    /// </summary>
    public bool isChangeTutorialProgress;
    public List<ServerTutorialProgress> tutorialProgress = [];
    public List<ServerCharacterDiceStatus> characterDiceStatus = [];
    public List<ServerInventoryRune> InventoryRunes = [];
    public List<ServerCharacterWeaponRune> characterWeaponRunes = [];
    public List<ServerBattleSquad> battleFormations = [];
    public List<ServerBattleFormationPet> battleFormationPets = [];
    public List<ServerBattleFormationArtifact> battleFormationArtifacts = [];
    public List<ServerMasteryData> masteries = [];
    public List<ServerExclusiveWeapon> exclusiveWeapons = [];
    public List<ServerGuildMemberRaid> guildMemberRaid = [];
}

public sealed class SendGameCheatResponseHandler
    : ResponseHandler<SendGameCheatResponseHandler, SendGameCheatResponse, IServerResponseObserver>
{
    private SendGameCheatResponseHandler() : base((scene, response) => scene.OnSendGameCheat(response)) { }
}
