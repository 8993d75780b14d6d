using Engine;
using Engine.UI;
using Karvex.LocalServer.Players;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Clicks the buttons that cost something, and then presses Enter again and again. The player must pay only once and see the result.
/// </summary>
public sealed class ManyEntersTests : LobbyVisit
{
    private const int Hero = 1, Pet = 1, Artifact = 1, Stage = 1, Season = 1;

    /// <summary>The tabs of the summon window: any hero, a featured hero, a hero of the player's choice, and the same for pets.</summary>
    private const int SummonTabs = 6;

    private const int MostAlike = 4;

    /// <summary>A button whose purchase shows no result, because the player claims its rewards one by one later.</summary>
    private const string OpensPresents = "shopClearChapterRewardBtn";

    /// <summary>The number of frames for which a result must stay open at least.</summary>
    private const int LongEnough = 10;

    private readonly Till till;
    private readonly List<string> faults = [];
    private readonly SortedSet<string> paid = [];

    public ManyEntersTests()
    {
        Server.Change(1, Equip);
        LearnAll();
        EnterAtRest();
        till = new(Server);
        CommonObject.FindOrCreate().serverConnector.SetIpAddress(till.Address);
    }

    /// <summary>Client and server share one clock.</summary>
    protected override DateTime Now => Client?.World.Clock.UtcNow ?? new WorldOptions().FixedStart;

    private IEnumerable<Action<IUILobbyEventHandler>> Screens =>
    [
        // The ways to a battle come first, because buttons of the squad editor remove all heroes from the squads.
        it => it.OnClick_BattleChapter(Stage), it => it.OnClick_SweepStageBtn(Stage, 1), it => it.OnClick_PvPModeBtn(PvPType.Normal),
        it => it.OnClick_DailyDungeonSlot(DailyDungeonType.GoldDungeon),
        .. Enum.GetValues<BattleMode>().Select(mode => (Action<IUILobbyEventHandler>)(it => it.OnClick_BattleModeBtn(mode))), OpenAlchemistDungeon,
        it => it.OnClick_CharacterSlot(Hero), it => it.OnClick_CharacterDiceStatusBtn(Hero), it => it.OnClick_OpenExclusiveWeaponBtn(Hero, 0),
        it => it.OnClick_OpenSkinWindow(Hero), it => it.OnClick_PetInfoBtn(1, Pet),
        it => it.OnClick_FormationArtifactSlot(PresetBattleMode.EditSquad, 1, Artifact), it => it.OnClick_CategorySlot(1, Mastery),
        .. Enumerable.Range(0, SummonTabs).Select(tab => (Action<IUILobbyEventHandler>)(_ => OpenSummons(tab))), BuyTickets,
        it => it.OnClick_FormationArtifactSlot(PresetBattleMode.EditSquad, 1, 0), it => it.OnClick_ResetArtifactBtn(),
        it => it.OnClick_AddEntranceBtn(), ChangeName, _ => FoundGuild(), it => it.OnClick_DispatchWindow(), GoAway,
        it => it.OnClick_OpenSeasonPassWindow(), it => it.OnClick_BuyPremiumPass(Season),
        it => it.OnClick_EventShopBtn(), it => it.OnClick_AlchemistShopBtn(), it => it.OnClick_ShopOutbreakListBtn(),
        .. Enum.GetValues<ShopDisplayCategory>().Select(category => (Action<IUILobbyEventHandler>)(it => it.OnClick_ShopBtn(category))),
    ];

    [Fact]
    public void Players_pay_only_once_and_see_the_result_if_they_press_Enter_repeatedly_during_a_purchase()
    {
        foreach (var screen in Screens)
            for (HashSet<string> clicked = []; TryClick(screen, clicked) is { } button;)
            {
                Glances seen = new(World);
                World.HammerEnter(seen.Look);
                // Buying missing tickets for a summon pays once for the tickets and once for the summon.
                if (till.Payments.Distinct().Count() < till.Payments.Count) faults.Add($"{button} pays for {string.Join(", ", till.Payments)}");
                if (till.Payments.Exists(HasResult) && !button.Contains(OpensPresents) && !seen.HasSeen) faults.Add($"{button} shows no result");
                if (seen.Question is { } question && till.Payments.Count > 0) faults.AddRange(FindHiddenPrices(question));
                paid.UnionWith(till.Payments);
            }

        faults.MustBeNone();
        CostlyPaths.All().Except(paid).Select(static path => $"{path} can cost something, but no button tried here leads there").MustBeNone();
    }

    /// <summary>Returns the prices that the player has paid although the confirmation dialog didn't name them.</summary>
    private IEnumerable<string> FindHiddenPrices(string question) =>
        from price in till.LastPrice
        where price.Value > 1 && !question.Replace(",", "").Contains($"{price.Value}")
        select $"\"{question}\" takes {price.Value} {price.Key}";

    private static bool HasResult(string path) => path is "/lobby/draw/character" or "/lobby/draw/Pet" or "/lobby/draw/artifact" or "/shop/buyProduct";

    private static int Mastery => ClientDataStore.Instance.GetMasteryCategoryAll((MasteryCategory)1)[0].Id;

    /// <summary>Opens the alchemist's dungeon with a confirmed squad, so that it can be reset.</summary>
    private void OpenAlchemistDungeon(IUILobbyEventHandler lobby)
    {
        Server.Change(1, static player => player.Modes.alchemistFormations =
            [new() { presetId = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID, locked = true }]);
        lobby.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon);
    }

    private void ChangeName(IUILobbyEventHandler lobby)
    {
        lobby.OnClick_ChangeNicknameBtn();
        Find<UIChangeNicknameWindow>()!.inputField.Text = "Wren";
    }

    private void OpenSummons(int tab)
    {
        Do(it => it.OnClick_SummonWindowBtn());
        var chosen = Find<UISummonWindow>()!.mainGrid.GetComponentsInChildren<UISummonWindowTab>()[tab];
        var (featured, type) = (chosen.pickupRotation, chosen.pickupRotation.GetDrawType());
        if (featured is { isCustom: true, did: 0 })
            Do(it => it.OnClick_SetCustomSummonCharacter(type, featured.id, type == CommonDrawType.Pet ? Pet : Hero));
        chosen.toggle.Submit();
    }

    /// <summary>Opens the purchase of tickets for a summon. The summon continues after the purchase.</summary>
    private void BuyTickets(IUILobbyEventHandler lobby)
    {
        Do(it => it.OnClick_SummonWindowBtn());
        var ticket = ClientDataStore.Instance.GetItemDataItemType(SummonTickets.Ordinary(CommonDrawType.Character))!;
        lobby.OnShow_SummonTicketPurchaseWindow(ticket.Id, 10, DrawCountType.Count10, 0);
    }

    private void FoundGuild()
    {
        Do(it => it.OnClick_GuildBtn());
        if (Find<UIGuildJoinWindow>() is not { IsOpened: true } window) return;
        window.tabGrid.Object.GetComponentsInChildren<Toggle>()[1].Submit();
        window.nameInput.Text = "Lantern";
    }

    /// <summary>Opens the window of the offline mode as if the mode had started yesterday.</summary>
    private void GoAway(IUILobbyEventHandler lobby)
    {
        var start = new DateTimeOffset(Now.AddDays(-1), TimeSpan.Zero).ToUnixTimeMilliseconds();
        Server.Change(1, player => player.Account.offlineModeStartTime = start);
        Store.account.offlineModeStartTime = start;
        lobby.OnClick_OfflineModeBtn();
    }

    private static void Equip(Player player)
    {
        player.Roster.pets = [new() { did = Pet, grade = 1, card = 500 }];
        player.Roster.artifacts = [new() { did = Artifact, grade = 1, exp = 500, isLock = true }, new() { did = Artifact + 1 }];
        player.Account.entrancePoint = 500;
        foreach (var place in player.Squads.members) place.characterId = player.Roster.characters[place.formationId].characterId;
        // The free duels of the day are used up.
        foreach (var duels in player.Modes.pvp) duels.entranceCount = 0;
        foreach (var mode in new[] { SavedFormationBattleMode.PvP_Normal, SavedFormationBattleMode.GoldDungeon, SavedFormationBattleMode.InfiniteTower })
            player.Formations.saved.savedFormation.AddRange(player.Roster.characters.Take(8).Select((hero, cell) => new ServerSavedFormationCharacter
            {
                battleMode = (int)mode, characterId = hero.characterId, battleGrade = 3, positionIndex = cell, phase = 1,
            }));
    }

    /// <summary>
    /// Clicks the next button of the screen. If several buttons have the same name, only the first ones are clicked. Returns the names of the window
    /// and the button, or null if all buttons have been clicked.
    /// </summary>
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

    /// <summary>Counts the frames for which each result is open.</summary>
    private sealed class Glances(World world)
    {
        private readonly List<UIWindowBase> windows = world.Scenes.FindComponents<UIWindowBase>(includeHidden: true)
            .FindAll(static window => window is UIRewardInfoWindow or UIToastMessageWindow || window.GetType().Name.EndsWith("ResultWindow"));
        private readonly UICommonConfirmWindow? question = world.Scenes.FindComponent<UICommonConfirmWindow>(includeHidden: true);
        private readonly Dictionary<string, int> frames = [];

        /// <summary>The text of the confirmation dialog that the player has accepted, or null if there was none.</summary>
        public string? Question { get; private set; }

        public bool HasSeen => frames.Count > 0 && frames.Values.All(static count => count >= LongEnough);

        public void Look()
        {
            if (question is { IsOpened: true }) Question = question.messageText.Text;
            foreach (var window in windows.Where(static window => window.IsOpened))
                frames[window.GetType().Name] = frames.GetValueOrDefault(window.GetType().Name) + 1;
        }

        public override string ToString() => string.Join(", ", frames);
    }
}
