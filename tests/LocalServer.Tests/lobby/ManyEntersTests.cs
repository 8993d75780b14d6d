using Engine;
using Engine.Tests;
using Engine.UI;
using Karvex.LocalServer.Players;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Clicks every button that pays, and then hammers Enter: it is paid for once, and what came of it is seen.</summary>
public sealed class ManyEntersTests : LobbyVisit
{
    private const int Hero = 1, Pet = 1, Artifact = 1;
    private const int MostAlike = 4;

    /// <summary>What this one buys is taken later, present by present.</summary>
    private const string OpensPresents = "shopClearChapterRewardBtn";

    private const int Presses = 20;

    /// <summary>Between two of them; five a second.</summary>
    private const int Frames = 4;

    /// <summary>For which a result must stand, at the least.</summary>
    private const int LongEnough = 10;

    private readonly Till till;
    private readonly List<string> faults = [];
    private readonly SortedSet<string> paid = [];

    public ManyEntersTests()
    {
        Server.Change(1, player => (player.Roster.pets, player.Roster.artifacts) =
            ([new() { did = Pet, grade = 1, card = 500 }], [new() { did = Artifact, grade = 1, exp = 500 }]));
        LearnAll();
        EnterAtRest();
        till = new(Server);
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
    }

    private IEnumerable<Action<IUILobbyEventHandler>> Screens =>
    [
        it => it.OnClick_CharacterSlot(Hero), it => it.OnClick_CharacterDiceStatusBtn(Hero), it => it.OnClick_OpenExclusiveWeaponBtn(Hero, 0),
        it => it.OnClick_OpenSkinWindow(Hero), it => it.OnClick_PetInfoBtn(1, Pet),
        it => it.OnClick_FormationArtifactSlot(PresetBattleMode.EditSquad, 1, Artifact), it => it.OnClick_CategorySlot(1, Mastery),
        it => it.OnClick_SummonWindowBtn(), it => it.OnClick_AddEntranceBtn(), ChangeName, it => it.OnClick_DispatchWindow(),
        it => it.OnClick_EventShopBtn(), it => it.OnClick_AlchemistShopBtn(), it => it.OnClick_ShopOutbreakListBtn(),
        .. Enum.GetValues<ShopDisplayCategory>().Select(category => (Action<IUILobbyEventHandler>)(it => it.OnClick_ShopBtn(category))),
    ];

    [Fact]
    public void One_click_pays_once_and_shows_its_result_however_often_Enter_follows()
    {
        foreach (var screen in Screens)
            for (HashSet<string> clicked = []; TryClick(screen, clicked) is { } button;)
            {
                Glances seen = new(World);
                for (var press = 0; press < Presses; press++) PressEnter(seen);
                if (till.Payments.Count > 1) faults.Add($"{button} pays {till.Payments.Count} times: {string.Join(", ", till.Payments)}");
                if (till.Payments.Exists(HasResult) && !button.Contains(OpensPresents) && !seen.HasSeen) faults.Add($"{button} shows no result");
                paid.UnionWith(till.Payments);
            }

        Assert.Empty(faults);
        Assert.True(paid.Count >= 10, $"Only {string.Join(", ", paid)} was paid for.");
    }

    private static bool HasResult(string path) => path.StartsWith("/lobby/draw") || path == "/shop/buyProduct";

    private static int Mastery => ClientDataStore.Instance.GetMasteryCategoryAll((MasteryCategory)1)[0].Id;

    private void ChangeName(IUILobbyEventHandler lobby)
    {
        lobby.OnClick_ChangeNicknameBtn();
        Find<UIChangeNicknameWindow>()!.inputField.Text = "Wren";
    }

    /// <summary>The next one of the screen; of many that are called the same a few are enough.</summary>
    private string? TryClick(Action<IUILobbyEventHandler> screen, HashSet<string> clicked)
    {
        if (!Lobby.Exists()) EnterAtRest();
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
        Windows.CloseAllWindow();
        Do(screen);
        if (Windows.Top is not { isBaseWindow: false } window) return null;
        var (name, button) = window.Object.GetComponentsInChildren<Button>()
            .Where(button => button.IsInteractable && !window.closeBtns.Contains(button))
            .GroupBy(static button => button.Object.Name)
            .SelectMany(static same => same.Take(MostAlike).Select((button, at) => (Name: $"{same.Key} {at}", Button: button)))
            .FirstOrDefault(one => clicked.Add(one.Name));
        if (button == null) return null;
        till.Payments.Clear();
        button.Object.GetComponentInParents<Scroll>()?.Reveal(button.Rect);
        World.Step(0);
        Tap(button);
        return $"{window.GetType().Name}/{name}";
    }

    private void PressEnter(Glances seen)
    {
        World.Service<Input>().Press(Key.Enter);
        for (var i = 0; i < Frames; i++)
        {
            World.Step(0);
            seen.Look();
        }
    }

    /// <summary>For how many frames each result was open.</summary>
    private sealed class Glances(World world)
    {
        private readonly List<UIWindowBase> windows = world.Scenes.FindComponents<UIWindowBase>(includeHidden: true)
            .FindAll(static window => window is UIRewardInfoWindow || window.GetType().Name.EndsWith("ResultWindow"));
        private readonly Dictionary<string, int> frames = [];

        public bool HasSeen => frames.Count > 0 && frames.Values.All(static count => count >= LongEnough);

        public void Look()
        {
            foreach (var window in windows.Where(static window => window.IsOpened))
                frames[window.GetType().Name] = frames.GetValueOrDefault(window.GetType().Name) + 1;
        }

        public override string ToString() => string.Join(", ", frames);
    }

    /// <summary>Notes every request that has cost something.</summary>
    private sealed class Till(GameServer server) : Relay(server)
    {
        private readonly GameServer server = server;

        public List<string> Payments { get; } = [];

        private Player Player => server.Realm.Players.Find(1)!;

        protected override TestAnswer Pass(TestRequest request)
        {
            var before = Purse();
            var answer = Ask(request);
            var after = Purse();
            if (before.Any(one => after.GetValueOrDefault(one.Key) < one.Value)) Payments.Add(request.Path);
            return answer;
        }

        private Dictionary<int, long> Purse()
        {
            var purse = Player.Pack.items.ToDictionary(item => item.itemDid, item => (long)item.stackCount);
            (purse[-1], purse[-2], purse[-3]) = (Player.Account.gem, Player.Account.gold, Player.Account.characterExp);
            return purse;
        }
    }
}
