using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Handles the chat and the buttons that only open or close a window.</summary>
public sealed partial class BattleMain
{
    public override void BackWindow(UIWindowBase window) => windowController.CloseWindow(window);

    public void CloseStackWindow(UIBattleWindowBase window) => windowController.CloseWindow(window);

    public void OnClick_OptionBtn() => windowController.OpenWindowType<UIBattleOptionWindow>();

    public void OnClick_ItemShopHelpBtn() => windowController.OpenWindowType<UIBattleEquipmentListWindow>();

    public void OnClick_BattleHelpWindow() => windowController.OpenWindowType<UIBattleFailHelpWindow>();

    public void OnClick_ChatBtn() => Server.GetChatMessage();

    public void OnClose_ContentsOpenWindow(ContentsOpenType contentsOpenType) => State.RemoveOpenedContentsOpen(contentsOpenType);

    public void OnChanged_OptionShowBattleGrid(bool enabled)
    {
        if (phase.State == BattleMainState.Start) battleUI.mapAllGrid.IsActive = enabled;
    }

    /// <summary>Does nothing, because the window's own button toggles its panel.</summary>
    public void OnClick_StatisticsBtn() { }

    private void OnCloseWindow(UIWindowBase window) => SaveBattleDataLocal();

    private void GoBack()
    {
        if (!isTutorialProgress) windowController.BackWindow(GoBackOnBoard);
    }

    private void GoBackOnBoard()
    {
        if (WaitingWindow?.CloseTips() != true) OnClick_OptionBtn();
    }

    private void ListenToChat()
    {
        var chat = commonObject.chatConnector;
        chat.onReceiveMessage = message => ShowChat(message, Data.AddChatMessage, isGuild: false);
        chat.onReceiveGuildMessage = message => ShowChat(message, Data.AddGuildChatMessage, isGuild: true);
        chat.onReceiveNoticeMessage = AddNotice;
        // Don't react if the player's guild changes during the battle, because the lobby handles this afterwards.
        chat.onGainGuild = chat.onLoseGuild = null;
        ShowNotices();
    }

    private void ShowChat(ServerChatMessage message, Action<ServerChatMessage> keep, bool isGuild)
    {
        keep(message);
        windowController.RefreshWindowType<UIChatWindow>();
        Hud?.ShowChatLine(message, isGuild);
    }

    /// <summary>Shows the name of a skill that a unit casts. Skills that belong to a synergy aren't shown.</summary>
    private void OnStartSkill(int characterId, string skillName, int skillId)
    {
        if (!Data.GetBattleSynergyAll().Exists(row => row.SkillIdList.Contains(skillId))) Hud?.ShowSkillCastSlot(characterId, skillName);
    }
}
