using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Presses whatever the entrances of the modes, the squads on the way to them and their pages offer, as different players.</summary>
public sealed class OfferedModesTests(ITestOutputHelper output) : DifferentPlayers
{
    /// <summary>Of buttons with the same name; the first cells of a list are of all sorts.</summary>
    private const int MostAlike = 3;

    /// <summary>Their ends speak for themselves.</summary>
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
    public void What_is_lit_is_granted_and_what_is_grey_says_why(Means means)
    {
        Become(means);
        EnterAtRest();
        foreach (var screen in Screens().ToList())
            while (TryPress(screen)) { }
        output.WriteLine($"{pressed} buttons, {string.Join(", ", granted)}");
        faults.MustBeNone();
        if (means == Means.Rich) Assert.Empty(starts.Except(granted));
    }

    /// <summary>The ways to a battle first: whoever goes through the editor afterwards sends everybody home.</summary>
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
        new("cellar's room", OpenCellar, it => it.OnClick_AlchemistNode(1)),
        new("cellar's entrance", OpenCellar, it => it.OnClick_AlchemistNode(1), it => it.OnClick_AlchemistEntranceBtn()),
        .. Editor("trial's squad", OpenTrials, it => it.OnClick_TrialNode(1), it => it.OnClick_SetTrialFormation(1)),
        .. Editor("squad of total war", it => it.OnClick_PvPTotalWarEditSquad()),
        .. Editor("cellar's squad", it => it.OnClick_AlchemistEditSquad()),
        new("cellar", OpenCellar),
        new("cellar's shop", it => it.OnClick_AlchemistShopBtn()),
        new("shop", it => it.OnClick_ShopBtn(ShopDisplayCategory.Goods)),
    ];

    private static void OpenTrials(IUILobbyEventHandler it) => it.OnClick_BattleModeBtn(BattleMode.Trial);

    private static void OpenCellar(IUILobbyEventHandler it) => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon);

    /// <summary>All of it, tab by tab, then the small buttons of a member, of somebody else, and of the last, whom few players have.</summary>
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

    /// <returns>False when the screen has nothing new to offer.</returns>
    private bool TryPress(Screen screen)
    {
        if (!Lobby.Exists())
        {
            // Or each further battle would first ask what is to become of this one.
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

    /// <summary>A padlock lies over it.</summary>
    private static bool IsClosed(Button button) => button.Object.GetComponentInParents<UIContentsOpen>() != null
        || button.Object.Parent!.GetComponentsInChildren<UIContentsOpen>().Exists(closed => closed.targetBtn == button);

    /// <param name="Steps">That lead there from the lobby.</param>
    private sealed record Screen(string Name, params Action<IUILobbyEventHandler>[] Steps)
    {
        /// <summary>Where the buttons are looked for, if not everywhere.</summary>
        public Func<SceneObject>? Part { get; init; }

        public HashSet<string> Done { get; init; } = [];
    }
}
