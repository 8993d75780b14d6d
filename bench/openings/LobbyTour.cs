/*
 * Walks through the lobby's windows and has WatchedFrames time each opening and each tab press.
 * Visit runs the menu entries first, then the further ones, and last opens by name what neither
 * has brought to the top. Open does the work for all three: it goes home, acts, remembers the top
 * window in a shared set and presses its tabs. A trial stops after the menu. The lobby must be
 * loaded before Visit is called.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Scenes;
using Karvex.Tests.Play;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Bench;

/// <summary>Opens all windows of the lobby: first those that a player reaches by tapping, then all others.</summary>
internal sealed class LobbyTour(ProgramRun run, WatchedFrames frames)
{
    /// <summary>
    /// Limits the presses per window, so that a window with many toggles does not dominate the run.
    /// </summary>
    private const int MostTabs = 14;

    /// <summary>
    /// These entries are marked as menu windows in Visit, so they count for the report's stricter
    /// limit of 33 ms as well as for the general one.
    /// </summary>
    private static readonly (string Name, Action<IUILobbyEventHandler> Open)[] menu =
    [
        ("heroes", it => it.OnClick_CharacterBtn()), ("summon", it => it.OnClick_SummonWindowBtn()), ("shop", it => it.OnClick_ShopBtn()),
        ("combat", it => it.OnClick_CombatBtn()), ("guild", it => it.OnClick_GuildBtn()), ("quests", it => it.OnClick_QuestBtn()),
        ("mail", it => it.OnClick_MailBtn()), ("pass", it => it.OnClick_OpenSeasonPassWindow()), ("profile", it => it.OnClick_ProfileBtn()),
        ("options", it => it.OnClick_OptionBtn()), ("friends", it => it.OnClick_OpenFriendWindow()), ("chat", it => it.OnClick_OpenChatWindow()),
        ("ranking", it => it.OnClick_RankingInfoBtn()), ("dispatch", it => it.OnClick_DispatchWindow()),
        ("collection book", it => it.OnClick_OpenCollectionBook()), ("attendance", it => it.OnClick_OpenAttendanceWindow()),
        ("announcements", it => it.OnClick_ShowAnnouncements()), ("offline mode", it => it.OnClick_OfflineModeBtn()),
        ("daily quests", it => it.OnClick_PeriodicDailyQuest()),
    ];

    /// <summary>
    /// These calls pass fixed ids, such as hero 1 and chapter 1, so the player's data must contain
    /// them. They count only for the general limit.
    /// </summary>
    private static readonly (string Name, Action<IUILobbyEventHandler> Open)[] further =
    [
        ("hero", it => it.OnClick_CharacterSlot(1)), ("next hero", it => it.OnClick_CharacterSlot(2)), ("dice", it => it.OnClick_CharacterDiceStatusBtn(1)),
        ("weapon", it => it.OnClick_OpenExclusiveWeaponBtn(1, 1)), ("accessories", it => it.OnClick_OpenAccessoryWindow(1)),
        ("skins", it => it.OnClick_OpenSkinWindow(1)), ("illustration", it => it.OnClick_IllustrateBtn(1)),
        ("hero scores", it => it.OnClick_CharacterScoreBtn(1)),
        ("squad", it => it.OnClick_EmptySquadPlace(PresetBattleMode.Stage, 1, UICharacterListTabType.Hero)),
        ("summon rates", it => it.OnClick_SummonRateBtn(CommonDrawType.Character, 0)), ("goods", it => it.OnClick_ShopBtn(ShopDisplayCategory.Goods)),
        ("chapters", it => it.OnClick_BattleModeBtn(BattleMode.Stage)), ("stage", it => it.OnClick_BattleChapter(1)),
        ("daily dungeon", it => it.OnClick_BattleModeBtn(BattleMode.DailyDungeon)), ("tower", it => it.OnClick_BattleModeBtn(BattleMode.InfiniteTower)),
        ("trial", it => it.OnClick_BattleModeBtn(BattleMode.Trial)), ("battle ground", it => it.OnClick_BattleModeBtn(BattleMode.BattleGround)),
        ("alchemist", it => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon)), ("duels", it => it.OnClick_OpenPvPWindowBtn()),
        ("duel", it => it.OnClick_PvPModeBtn(PvPType.Normal)), ("duel ranking", it => it.OnClick_PvPRankingBtn(PvPType.Normal)),
        ("event boss", it => it.OnClick_EventBossDungeon(GameEventType.BossDungeon, 1)), ("portraits", it => it.OnClick_ProfilePortrait()),
        ("titles", it => it.OnClick_AccountTitleInfoBtn()),
    ];

    /// <summary>
    /// Holds the windows that were on top after an action. A window that opened beneath another one
    /// is not in here, so the last loop of Visit still opens it directly.
    /// </summary>
    private readonly HashSet<UIWindowBase> seen = [];
    private readonly UILobbyEventHandler events = new();
    /// <summary>
    /// Set in Visit before the first call of GoHome, which already needs it.
    /// </summary>
    private UIWindowController windows = null!;

    public void Visit(bool isTrial)
    {
        var lobby = run.Find<LobbyMain>()!;
        // The menu actions call this handler instead of the lobby, so without an observer they
        // would reach nobody.
        events.AddObserver(lobby);
        windows = SceneParts.WindowsOf(lobby);
        // Close the windows that greet the player, and wait for a while, because every player looks around first.
        for (var i = 0; i < 10; i++) GoHome(30);
        foreach (var (name, open) in menu) Open(name, () => open(events), isInMenu: true);
        if (isTrial) return;
        foreach (var (name, open) in further) Open(name, () => open(events));
        // FindUnseen is asked anew for each name, so a window that an earlier turn brought to the
        // top is left out here.
        foreach (var name in SceneWindows.Lobby.Concat(SceneWindows.Common))
            if (FindUnseen(name) is { } window) Open(name, () => windows.OpenWindow(window));
        GoHome(5);
    }

    /// <summary>
    /// Starts from the bare lobby, so that the window on top afterwards comes from this action. If
    /// there is none, or only a base window, nothing is remembered and no tabs are pressed.
    /// </summary>
    private void Open(string name, Action open, bool isInMenu = false)
    {
        GoHome(5);
        frames.Watch(name, open, isInMenu);
        if (windows.Top is not { isBaseWindow: false } top) return;
        seen.Add(top);
        OpenTabs(name, top);
    }

    /// <summary>Presses all tabs of a window, but only the first toggle of any other group.</summary>
    private void OpenTabs(string name, UIWindowBase window)
    {
        // Toggles with the same parent name and own name form a group. Five toggles with the key
        // "Tabs/Cell" are all kept, but of five with "List/Cell" only the first. The list is
        // complete before the first press, because a press can change the toggles in the window.
        var tabs = window.Object.GetComponentsInChildren<Toggle>().Where(static tab => tab.IsInteractable)
            .GroupBy(static tab => $"{tab.Object.Parent?.Name}/{tab.Object.Name}")
            .SelectMany(static kind => kind.Key.Contains("tab", StringComparison.OrdinalIgnoreCase) ? kind : kind.Take(1)).Take(MostTabs).ToList();
        // Checked again before each press, because an earlier press may have closed the window or
        // removed or hidden this toggle.
        foreach (var (i, tab) in tabs.Index())
            if (window.IsOpened && tab.Exists() && tab.Object.IsActive) frames.Watch($"{name}, switch {i + 1}", tab.Submit, frames: 10);
    }

    private UIWindowBase? FindUnseen(string name) => run.World.Scenes.FindComponents<UIWindowBase>(includeHidden: true)
        .Find(window => window.Object.Name == name && window is { Layer: not WindowLayer.Notice, isBaseWindow: false } && !seen.Contains(window));

    /// <summary>
    /// The pause is in frames. The ten calls with 30 at the start of Visit make 300 frames, or
    /// about five seconds, but only 20 frames in a trial.
    /// </summary>
    private void GoHome(int pause)
    {
        windows.CloseAllWindow();
        frames.Rest(pause);
    }
}
