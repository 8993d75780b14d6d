using Karvex.Global;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Callbacks for successful account and shop requests. Errors are shown by the window controller.</summary>
public abstract partial class GameMain
{
    public void OnCreateAccount()
    {
        Device.Reset();
        Close<UISetNicknameWindow>();
        Server.GetAccount();
    }

    public virtual void OnNotExistAccount() => windowController.OpenWindowType<UISetNicknameWindow>();

    public virtual void OnGetAccount(GetAccountResponse answer)
    {
        if (answer.account is { } account) Device.Welcome(account.id);
        State.SetAccountResponse(answer);
    }

    public virtual void OnGetCountry(GetCountryResponse answer) { }

    /// <summary>Called for most successful responses, before the request's callback. Overrides apply changes to the player's possessions.</summary>
    public virtual void OnResponse(HttpResponse envelope) { }

    public void SuccessSignIn(SignInResponse answer)
    {
        commonObject.IdentityConnector.KeepUser();
        State.SetPlatform(answer.platform, answer.platformLink);
        State.SetAccessToken(answer.accessToken);
        Server.SetAccessToken(answer.accessToken);
        Server.GetAccount();
    }

    public void OnLinkPlatform(LinkPlatformResponse answer)
    {
        commonObject.IdentityConnector.KeepUser();
        State.SetPlatformLink(answer.platformLinks);
        windowController.RefreshWindow<UILobbyOptionWindow>();
    }

    public void OnRegisterShopOutbreak(RegisterShopOutbreakResponse answer)
    {
        State.AddShopOutbreakProduct(answer.shopOutbreakProduct);
        if (Data.GetShopData(answer.productId) is { } row)
            Device.AddShopOutbreakInfo(new ShopOutbreakInfo(answer.productId, row.EOutBreakType));
    }

    public void OnSendGameCheat(SendGameCheatResponse answer)
    {
        Replace(ref State.quests, answer.quests);
        Replace(ref State.characters, answer.characters);
        Replace(ref State.artifacts, answer.artifacts);
        Replace(ref State.pets, answer.pets);
        Replace(ref State.characterDiceStatus, answer.characterDiceStatus);
        Replace(ref State.inventoryRune, answer.InventoryRunes);
        Replace(ref State.characterWeaponRunes, answer.characterWeaponRunes);
        Replace(ref State.battleSquad, answer.battleFormations);
        Replace(ref State.battleFormationPets, answer.battleFormationPets);
        Replace(ref State.battleFormationArtifacts, answer.battleFormationArtifacts);
        Replace(ref State.masteryData, answer.masteries);
        Replace(ref State.exclusiveWeapons, answer.exclusiveWeapons);
        Replace(ref State.guildMemberRaids, answer.guildMemberRaid);
        State.ChangeBattleScene(answer.battleScene);
        if (answer.isChangeTutorialProgress) State.SetTutorialProgress(answer.tutorialProgress);
        windowController.RefreshWindow();
    }

    private static void Replace<T>(ref List<T> known, List<T> changed)
    {
        if (changed.Count > 0) known = changed;
    }
}
