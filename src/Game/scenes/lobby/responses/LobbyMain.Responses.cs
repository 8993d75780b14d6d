using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// Callbacks for responses that concern the whole lobby. Callbacks change the data store before they refresh or open windows that show it.
/// </summary>
public sealed partial class LobbyMain
{
    /// <summary>Called for most successful responses, before the request's callback. Applies and shows changes to the player's possessions.</summary>
    public override void OnResponse(HttpResponse response)
    {
        var changes = response.changeHavingResults;
        if (changes.Count == 0) return;
        var isReceived = changes[0].received;
        // If the player claims two rewards in quick succession, the reward window opens again and shows both.
        var shown = isReceived && windowController.IsOpenedWindow<UIRewardInfoWindow>() ? State.GetChangeHavingResult() : [];
        State.UpdateHavingChange(changes);
        if (shown.Count > 0)
        {
            State.RecallChanges(shown);
            Close<UIRewardInfoWindow>();
        }

        if (!isReceived && windowController.IsOpenedWindow<UIRewardInfoWindow>())
        {
            Close<UIRewardInfoWindow>();
            return;
        }

        foreach (var change in changes)
        {
            ShowChange(change);
            if (change.seasonPassRewards.Count > 0) Close<UISeasonPassPurchaseWindow>();
        }

        if (isReceived) windowController.RefreshWindow();
    }

    private void ShowChange(ChangeHavingResult change)
    {
        if (change.characterSkins is [var skin, ..])
            windowController.OpenWindowType<UICharacterSkinPurchaseResultWindow>(window =>
                (window.characterId, window.skinId) = (skin.characterId, skin.skinId));
        else if (change.shopClearChapter) Toast("PurchasedShopStageClearPackage");
        else if (change.seasonPassRewards.Count > 0) Toast("PurchasedSeasonPassPremium");
        // Don't open the reward window in front of the summon window, because tickets bought there are used for a summon immediately.
        else if (change.received && !windowController.IsOpenedTopWindow<UISummonWindow>())
            windowController.OpenWindowType<UIRewardInfoWindow>(window => window.reasonType = ChangeHavingReasonType.Normal);
    }

    public override void OnGetAccount(GetAccountResponse response)
    {
        base.OnGetAccount(response);
        if (windowController.GetWindowType<UILobbyMainWindow>() == null) InitWindows();
        else windowController.RefreshWindow();
    }

    public void OnGetContentsAlarm(GetContentsAlarmResponse response)
    {
        if (response.isAttendance) TakeAttendance(response);
        if (response.entrancePointChargeTime >= 1)
            State.SetAccountEntrancePoint(response.entrancePoint, response.entrancePointChargeTime);
        State.SetContentsAlarm(response.contentsAlarm);
        State.SetQuests(response.quests);
        State.SetSeasonPassReward(response.seasonPassRewards);
        windowController.RefreshContentsAlarm<UILobbyMainWindow>();
        windowController.RefreshWindow<UILobbyMainWindow>();
        Greet();
    }

    public void OnReceiveMessage(ServerChatMessage msg)
    {
        Data.AddChatMessage(msg);
        ShowChatLine(msg, isGuildText: false);
    }

    public void OnReceiveGuildMessage(ServerChatMessage msg)
    {
        Data.AddGuildChatMessage(msg);
        ShowChatLine(msg, isGuildText: true);
    }

    private void ShowChatLine(ServerChatMessage msg, bool isGuildText)
    {
        windowController.RefreshWindowType<UIChatWindow>();
        windowController.GetWindowType<UILobbyMainWindow>()?.SetOneLineText(msg.name, msg.msg, isGuildText);
    }
}
