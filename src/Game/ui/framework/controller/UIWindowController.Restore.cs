using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Back from a battle the lobby looks as the player left it.</summary>
public sealed partial class UIWindowController
{
    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>Keeps the open windows before the lobby is left for a battle.</summary>
    public void SaveWindowStackType() => Device.SaveWindowTypeStack(
        OpenFromTheFront().Where(static window => window.Layer == WindowLayer.Screen).Select(static window => window.GetType().Name));

    public void RestoreWindowStack()
    {
        if (Device.BattleFailHelpType != BattleFailHelpType.None)
        {
            OpenHelp(Device.BattleFailHelpType);
            Device.BattleFailHelpType = BattleFailHelpType.None;
        }
        else if (Device.IsFinishedFirstBattleTutorial) Device.IsFinishedFirstBattleTutorial = false;
        else
            foreach (var name in Device.SavedWindowTypeStack.ToArray())
                Reopen(GetWindowType(name));

        // Whoever has tapped the result away, and taps on, would begin the next battle. Nothing on the home screen costs anything.
        if (Top is { isFirstOpen: false } restored) restored.AwaitPause();
        if (Device.AreSavedWindowsUnprepared) ServerDataStore.Instance.LetWindowsAskAnew();
        Device.ClearSavedWindowTypeStack();
    }

    /// <summary>Shows the next timed offer that waits. Its window calls for the one after it when it closes.</summary>
    public void ShowOutbreakWindow()
    {
        if (Device.DequeShopOutbreakInfo() is not { } offer || offer.outBreakType == ShopOutbreakType.None) return;
        OpenWindowType<UIShopOutbreakProductWindow>(window => (window.productId, window.outBreakType) = (offer.productId, offer.outBreakType));
    }

    private void OpenHelp(BattleFailHelpType help)
    {
        if (help == BattleFailHelpType.Summon)
        {
            OpenWindowType<UISummonWindow>();
            ServerDataStore.Instance.LetWindowsAskAnew(); // The featured heroes may not have been asked for yet.
            return;
        }

        var editor = OpenWindowType<UIEditSquadWindow>(window =>
        {
            window.presetBattleMode = SquadPresets.ModeOf(Device.BattleFailHelpPresetId);
            window.reservedTabType = help switch
            {
                BattleFailHelpType.Artifact => UICharacterListTabType.Artifact,
                BattleFailHelpType.Pet => UICharacterListTabType.Pet,
                BattleFailHelpType.Mastery => UICharacterListTabType.Mastery,
                _ => UICharacterListTabType.None,
            };
        });
        editor?.TurnTo(Device.BattleFailHelpPresetId);
    }

    private void Reopen(UIWindowBase? window)
    {
        // Those are open already.
        if (window is null or { isFirstOpen: true }) return;
        if (window is UIPvPInfoWindow pvp) pvp.pvpType = Device.SelectedPvPType;
        if (window is UIPvPRankingWindow ranking) ranking.pvpType = Device.SelectedPvPType;
        if (window is UIPvPOtherFormationWindow rival) rival.pvpType = Device.SelectedPvPType;
        if (window is UIEventBossDungeonWindow dungeon)
            (dungeon.eventType, dungeon.subId) = (Device.LastStartedBattleEventType, Device.EventDungeonSubId);
        OpenWindow(window);
        if (window is UIAlchemistMapWindow && ServerDataStore.Instance.alchemistDungeon is { isSelectableBuff: true })
            OpenWindowType<UIAlchemistBuffSelectWindow>();
    }
}
