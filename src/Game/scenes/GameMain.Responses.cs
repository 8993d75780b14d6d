/*
 * Applies the results of sign-in, account, shop and cheat requests to the shared stores. A sign-in
 * sets the access token and requests the account. If none exists, the nickname window opens; the
 * name entered there creates an account, and `OnCreateAccount` then requests it, so both paths
 * lead to `OnGetAccount`.
 */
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

    public virtual void OnGetAccount(GetAccountResponse response)
    {
        // Without an account in the response, the local data stays as it is, but the response is
        // still stored.
        if (response.account is { } account) Device.ResetForOtherAccount(account.id);
        State.SetAccountResponse(response);
    }

    public virtual void OnGetCountry(GetCountryResponse response) { }

    /// <summary>Called for most successful responses, before the request's callback. Overrides apply changes to the player's possessions.</summary>
    public virtual void OnResponse(HttpResponse envelope) { }

    public void SuccessSignIn(SignInResponse response)
    {
        commonObject.IdentityConnector.KeepUser();
        State.SetPlatform(response.platform, response.platformLink);
        State.SetAccessToken(response.accessToken);
        // The connector gets the token separately from the store, and must have it before the
        // account request below.
        Server.SetAccessToken(response.accessToken);
        Server.GetAccount();
    }

    public void OnLinkPlatform(LinkPlatformResponse response)
    {
        commonObject.IdentityConnector.KeepUser();
        State.SetPlatformLink(response.platformLinks);
        windowController.RefreshWindow<UILobbyOptionWindow>();
    }

    public void OnRegisterShopOutbreak(RegisterShopOutbreakResponse response)
    {
        State.AddShopOutbreakProduct(response.shopOutbreakProduct);
        // The store gets the product in any case, but the device records it only if the shop table
        // has a row for it, because the type comes from that row.
        if (Data.GetShopData(response.productId) is { } row)
            Device.AddShopOutbreakInfo(new ShopOutbreakInfo(response.productId, row.EOutBreakType));
    }

    public void OnSendGameCheat(SendGameCheatResponse response)
    {
        Replace(ref State.quests, response.quests);
        Replace(ref State.characters, response.characters);
        Replace(ref State.artifacts, response.artifacts);
        Replace(ref State.pets, response.pets);
        Replace(ref State.characterDiceStatus, response.characterDiceStatus);
        Replace(ref State.inventoryRune, response.InventoryRunes);
        Replace(ref State.characterWeaponRunes, response.characterWeaponRunes);
        Replace(ref State.battleSquad, response.battleFormations);
        Replace(ref State.battleFormationPets, response.battleFormationPets);
        Replace(ref State.battleFormationArtifacts, response.battleFormationArtifacts);
        Replace(ref State.masteryData, response.masteries);
        Replace(ref State.exclusiveWeapons, response.exclusiveWeapons);
        Replace(ref State.guildMemberRaids, response.guildMemberRaid);
        State.ChangeBattleScene(response.battleScene);
        // This list has its own flag, so even an empty one is applied when the flag is set.
        if (response.isChangeTutorialProgress) State.SetTutorialProgress(response.tutorialProgress);
        windowController.RefreshWindow();
    }

    /// <summary>
    /// Swaps in the whole list without merging, and takes an empty list as no change: with 5 known
    /// pets, a response with 2 leaves those 2, and a response with 0 leaves the 5.
    /// </summary>
    private static void Replace<T>(ref List<T> known, List<T> changed)
    {
        if (changed.Count > 0) known = changed;
    }
}
