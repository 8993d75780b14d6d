using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Restores the lobby's open windows when the player returns from a battle.</summary>
public sealed partial class UIWindowController
{
    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    /// <summary>Saves which screens to reopen after a battle. Call this before leaving the lobby for a battle.</summary>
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

        // Ignore taps that were meant for the battle result, because they could buy something. The home screen doesn't need this protection.
        if (Top is { isFirstOpen: false } restored) restored.AwaitPause();
        if (Device.AreSavedWindowsUnprepared) ServerDataStore.Instance.MarkWindowsOutdated();
        Device.ClearSavedWindowTypeStack();
    }

    /// <summary>Shows the next timed offer, if any. Called when the lobby opens, and after the window of a promotion or offer closes.</summary>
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
            ServerDataStore.Instance.MarkWindowsOutdated(); // Request the featured heroes, which may be unknown yet.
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
        // Skip windows with isFirstOpen, because they are already open.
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
