using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Presses the buttons in the windows of the battle modes, in the squad editors on the way to them and in their tabs, as players with different
/// progress.
/// </summary>
public sealed class OfferedModesTests(ITestOutputHelper output) : DifferentPlayers
{
    /// <summary>The number of buttons with the same name that are pressed. In most lists, the first cells cover all kinds.</summary>
    private const int MostAlike = 3;

    /// <summary>Buttons that change an amount. They turn grey at its limits without a message, because the reason is obvious.</summary>
    private static readonly string[] counters = ["minBtn", "minusBtn", "plusBtn", "maxBtn"];

    private static readonly string[] starts =
    [
        "/battle/startStageBattle", "/battle/startDailyDungeon", "/lobby/infiniteTower/start", "/battle/startBattleGround", "/battle/startEventBossDungeon",
        "/battle/startTrialDungeon", "/battle/startAlchemistDungeon", "/guild/startGuildRaid", "/pvp/matchmaking",
    ];

    private readonly List<string> faults = [];
    private readonly SortedSet<string> granted = [];
    private int pressed;

    [Theory]
    [InlineData(Means.FirstDay)]
    [InlineData(Means.WeeksOld)]
    [InlineData(Means.Rich)]
    public void Enabled_buttons_in_all_battle_mode_windows_work_and_grey_buttons_show_a_reason(Means means)
    {
        Become(means);
        EnterAtRest();
        foreach (var screen in Screens().ToList())
            while (TryPress(screen)) { }
        output.WriteLine($"{pressed} buttons, {string.Join(", ", granted)}");
        faults.MustBeNone();
        if (means == Means.Rich) Assert.Empty(starts.Except(granted));
    }

    /// <summary>The ways to a battle come first, because the squad editor removes all heroes from the squads afterwards.</summary>
    private static IEnumerable<Screen> Screens()
    {
        yield return new("modes", it => it.OnClick_CombatBtn());
        yield return new("duels", it => it.OnClick_OpenPvPWindowBtn());
        yield return new("stages", it => it.OnClick_BattleModeBtn(BattleMode.Stage));
        yield return new("stage", it => it.OnClick_StageBattleMode(StageBattleMode.NormalMode), it => it.OnClick_BattleChapter(1));
        if (Store.CheckContentsOpen(ContentsOpenType.StageTotalWar, out _))
            foreach (var screen in LaterScreens()) yield return screen;
        foreach (var screen in Editor("squad", it => it.OnClick_CharacterBtn())) yield return screen;
    }

    private static IEnumerable<Screen> LaterScreens() =>
    [
        new("double stage", it => it.OnClick_StageBattleMode(StageBattleMode.TwoXMode), it => it.OnClick_BattleChapter(1)),
        new("total war stage", it => it.OnClick_StageBattleMode(StageBattleMode.TotalWarMode), it => it.OnClick_BattleChapter(1)),
        new("dungeons", it => it.OnClick_BattleModeBtn(BattleMode.DailyDungeon)),
        new("dungeon", it => it.OnClick_DailyDungeonSlot(DailyDungeonType.GoldDungeon)),
        new("tower", it => it.OnClick_BattleModeBtn(BattleMode.InfiniteTower)),
        new("tower's formation", it => it.OnClick_SetInfiniteTowerFormationBtn()),
        new("battleground", it => it.OnClick_BattleModeBtn(BattleMode.BattleGround)),
        new("event", it => it.OnClick_EventBossDungeon(GameEventType.BossDungeon, 1)),
        new("duel", it => it.OnClick_PvPModeBtn(PvPType.Normal)),
        new("duel of total war", it => it.OnClick_PvPModeBtn(PvPType.TotalWar)),
        new("raids", it => it.OnClick_GuildRaidBtn()),
        new("raid", it => it.OnClick_GuildRaidBtn(), it => it.OnClick_SelectRaidBossSlot(1)),
        new("trials", OpenTrials),
        new("trial", OpenTrials, it => it.OnClick_TrialNode(1)),
        new("alchemist's room", OpenAlchemistDungeon, it => it.OnClick_AlchemistNode(1)),
        new("alchemist's entrance", OpenAlchemistDungeon, it => it.OnClick_AlchemistNode(1), it => it.OnClick_AlchemistEntranceBtn()),
        .. Editor("trial's squad", OpenTrials, it => it.OnClick_TrialNode(1), it => it.OnClick_SetTrialFormation(1)),
        .. Editor("squad of total war", it => it.OnClick_PvPTotalWarEditSquad()),
        .. Editor("alchemist's squad", it => it.OnClick_AlchemistEditSquad()),
        new("alchemist", OpenAlchemistDungeon),
        new("alchemist's shop", it => it.OnClick_AlchemistShopBtn()),
        new("shop", it => it.OnClick_ShopBtn(ShopDisplayCategory.Goods)),
    ];

    private static void OpenTrials(IUILobbyEventHandler it) => it.OnClick_BattleModeBtn(BattleMode.Trial);

    private static void OpenAlchemistDungeon(IUILobbyEventHandler it) => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon);

    /// <summary>
    /// Returns the tabs of a squad editor, and for each tab with a list the buttons on single cells: a squad member, another cell, and the last one,
    /// which few players own.
    /// </summary>
    private static IEnumerable<Screen> Editor(string name, params Action<IUILobbyEventHandler>[] steps)
    {
        HashSet<string> done = [];
        foreach (var tab in Enum.GetValues<UICharacterListTabType>().Where(static tab => tab != UICharacterListTabType.None))
        {
            yield return new($"{name}, {tab}", [.. steps, _ => Editing.ChangeTab(tab)]) { Done = done };
            if (tab == UICharacterListTabType.Mastery) continue;
            foreach (var at in new[] { 0, 9, int.MaxValue })
                yield return new($"{name}, {tab} {at}", [.. steps, _ => Editing.ChangeTab(tab), _ => CellAt(at).GetComponentsInChildren<Button>()[0].Submit()])
                {
                    Part = () => CellAt(at),
                };
        }
    }

    private static UIEditSquadWindow Editing => World.Current.Scenes.FindComponent<UIEditSquadWindow>()!;

    private static SceneObject CellAt(int at)
    {
        var cells = Editing.Object.GetComponentsInChildren<UISquadCandidateSlot>();
        return cells[Math.Min(at, cells.Count - 1)].Object;
    }

    /// <summary>Presses the next button of the screen. Returns false if all buttons have been pressed.</summary>
    private bool TryPress(Screen screen)
    {
        if (!Lobby.Exists())
        {
            // Give up the battle, because each further battle would ask about it first.
            InterruptedRun.GiveUp();
            EnterAtRest();
        }

        Windows.CloseAllWindow();
        foreach (var step in screen.Steps) Do(step);
        var window = Windows.Top!;
        var (name, button) = (screen.Part?.Invoke() ?? window.Object).GetComponentsInChildren<Button>()
            .Where(button => !window.closeBtns.Contains(button) && !counters.Contains(button.Object.Name))
            .GroupBy(static button => button.Object.Name)
            .SelectMany(static same => same.Take(MostAlike).Select((button, at) => (Name: $"{same.Key} {at}", Button: button)))
            .FirstOrDefault(one => screen.Done.Add(one.Name));
        if (button == null) return false;
        Press(button, $"{screen.Name}: {window.GetType().Name}/{name}");
        return true;
    }

    private void Press(Button button, string name)
    {
        pressed++;
        if (Find<UIToastMessageWindow>() is { IsOpened: true } last) last.BackWindow();
        var isLit = button.IsLit() && !IsClosed(button);
        var answers = button.IsInteractable ? Do(_ => button.Submit()) : [];
        var hasSaid = Find<UIToastMessageWindow>() is { IsOpened: true } || Find<UICommonMessageWindow>() is { IsOpened: true };
        granted.UnionWith(answers);
        if (answers.Exists(static answer => answer.Contains(' ')) || isLit == hasSaid)
            faults.Add($"{name} is {(isLit ? "lit" : "grey")}{(hasSaid ? " and says no" : "")}: {string.Join(", ", answers)}");
    }

    /// <summary>Whether the button is covered by a padlock.</summary>
    private static bool IsClosed(Button button) => button.Object.GetComponentInParents<UIContentsOpen>() != null
        || button.Object.Parent!.GetComponentsInChildren<UIContentsOpen>().Exists(closed => closed.targetBtn == button);

    /// <param name="Steps">The clicks that lead from the lobby to this screen.</param>
    private sealed record Screen(string Name, params Action<IUILobbyEventHandler>[] Steps)
    {
        /// <summary>Returns the part of the window whose buttons are pressed. Null for the whole window.</summary>
        public Func<SceneObject>? Part { get; init; }

        public HashSet<string> Done { get; init; } = [];
    }
}
