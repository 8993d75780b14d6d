/*
 * Compares what the server holds for player 1 before and after a battle scene is left, with the
 * losses that the confirmation dialog admits. Count takes the snapshots, Leave and SetUp click
 * through the dialogs, and said translates a dialog's text key into the losses it stands for. One
 * test plays each mode until there is something to lose and then retreats. The other visits each
 * formation board twice, because the first save is free. Look runs while a board is open, so
 * covered buttons are found along the way.
 */
using System.Runtime.CompilerServices;
using Engine.Tests;
using Karvex.Battle;
using Karvex.LocalServer.Players;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Enters every fight and every board on which a formation is set. Usable buttons must be visible in windows of different shapes. The confirmation
/// dialog before leaving must name everything that the player loses, and nothing else.
/// </summary>
public sealed class AllModesTests : ModeTests
{
    /// <summary>
    /// These names are both the keys of Count and the values in said, so the two can be compared
    /// directly. Gold and gems are counted without a constant because no dialog names them, and
    /// losing either fails the test.
    /// </summary>
    private const string Entries = "entries", Defeat = "defeat", Score = "score", Changes = "changes of formation";

    /// <summary>The losses that each confirmation dialog names. Nothing else may be lost.</summary>
    private static readonly Dictionary<string, string[]> said = new()
    {
        ["RetreatDesc"] = [Entries],
        ["RetreatAlchemistDungeonDesc"] = [Entries],
        ["RetreatBattleGroundDesc"] = [Entries, Score],
        ["RetreatPvPBattleDesc"] = [Defeat, Entries],
        ["RetreatGuildRaidDesc"] = [Entries],
        ["RetreatPracticeDesc"] = [Score],
        ["RetreatKeepEntryDesc"] = [],
        ["RetreatSetPvPFormationDesc"] = [],
        ["RetreatTotalWarFormationDesc"] = [],
    };

    private static readonly Action<LobbyMain> setUpTotalWar = static it => it.OnClick_StartPvPSetFormation(PvPType.TotalWar);

    /// <summary>
    /// The prefab path of each window contains "Window", so as a shown name this text matches them
    /// all.
    /// </summary>
    public AllModesTests() : base("Window") => SkipTutorials();

    public static TheoryData<SceneType, bool> Fights
    {
        get
        {
            // The guild raid's practice shares its scene type with the real raid, so the flag
            // tells them apart. Practice is expected to cost the score but no entry.
            var all = new TheoryData<SceneType, bool> { { SceneType.GuildRaidBoss, true } };
            foreach (var mode in Modes) all.Add(mode, false);
            return all;
        }
    }

    public static TheoryData<SavedFormationBattleMode, Action<LobbyMain>> Boards
    {
        get
        {
            var all = Formations;
            all.Add(SavedFormationBattleMode.PvP_TotalWar, setUpTotalWar);
            return all;
        }
    }

    /// <summary>
    /// Looked up anew on each use, so Count sees the server's state and not the client's copy of
    /// it.
    /// </summary>
    private Player Player => Server.Realm.Players.Find(1)!;

    [Theory]
    [MemberData(nameof(Fights))]
    public void Leaving_a_fight_costs_exactly_what_the_confirmation_says(SceneType mode, bool isPractice)
    {
        Arrange(mode);
        Train();
        // This request comes before the first count, so nothing it changes on the server can pass
        // for a loss caused by leaving.
        if (mode == SceneType.GuildRaidBoss) Client.Get<GetGuildRaidResponse>(it => it.GetGuildRaid());
        var before = Count();
        if (isPractice) Start(it => it.OnClick_GuildRaidBtn(), it => it.OnClick_SelectRaidBossSlot(1), it => it.OnClick_GuildRaidPracticeBtn(1));
        else Begin(mode);
        Look();
        // Plays until a round is running and, in modes that show a score, until some score has
        // been reached. With a score of 0, leaving could cost no score and the check below would
        // prove nothing.
        var player = new ScriptedPlayer(Client.World);
        while (!Board.IsStartBattle() || (mode.IsShowScore() && Reached == 0)) player.PlayOn(Battle);
        Look();
        // Must be read before Leave, because it comes from fields of the battle that is about to
        // end.
        var reached = Reached;
        var question = Leave();
        Client.World.StepUntil(() => Find<LobbyMain>() != null || Player.Battle.kind == BattleKind.None);

        var after = Count();
        // A score is lost by not being recorded, which lowers no number. With 0 before, 120
        // reached and still 0 after, the entry becomes -1 and so counts as a loss. With 120 after,
        // it stays as it is.
        if (reached > 0 && after[Score] < before[Score] + reached) after[Score] = -1;
        // The losses are sorted by name, so the arrays in said must be in alphabetical order too.
        // The test fails for an unannounced loss as well as for an announced one that doesn't
        // happen.
        Assert.Equal(said[question], before.Keys.Where(name => after[name] < before[name]).Order());
    }

    /// <summary>Saving the first formation is free, and so is leaving the board without saving.</summary>
    [Theory]
    [MemberData(nameof(Boards))]
    public void Saving_a_formation_uses_up_a_formation_change_only_if_the_confirmation_says_so(SavedFormationBattleMode mode, Action<LobbyMain> begin)
    {
        if (mode == SavedFormationBattleMode.GuildRaid1) FoundGuild();
        if (mode == SavedFormationBattleMode.PvP_TotalWar) ArrangeTotalWar();
        // The first visit saves a formation where there was none, the second replaces it. Each
        // visit first leaves without saving, which must change nothing.
        for (var visit = 0; visit < 2; visit++)
        {
            Start(it => it.OnClick_GuildRaidBtn(), begin);
            Look();
            var before = Count();
            Assert.Empty(said[Leave()]);
            Assert.Equal(before, Count());

            Start(begin);
            // The text has a placeholder in braces. Only the part before it is the same whatever
            // is filled in, so only that part is searched for.
            var note = TextManagerExtension.GetText("TakesFormationChange").Split('{')[0];
            var isTold = SetUp(mode).Contains(note);
            Client.World.StepUntil(() => Find<LobbyMain>() != null);
            // Adjusts the old snapshot to what the dialog announced. Comparing whole snapshots
            // then also shows that saving costs nothing else.
            before[Changes] -= isTold ? 1 : 0;
            Assert.Equal(before, Count());
            // Saving for these two modes is free even on the second visit, so their dialog must
            // not mention a change.
            var isCounted = mode is not (SavedFormationBattleMode.InfiniteTower or SavedFormationBattleMode.GoldDungeon);
            Assert.Equal(isCounted && visit > 0, isTold);
        }
    }

    /// <summary>
    /// Reads a non-public field without reflection. The name must match the field in BattleMain,
    /// otherwise the call throws at run time.
    /// </summary>
    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "score")]
    private static extern ref int ScoreOf(BattleMain main);

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "guildRaidDamage")]
    private static extern ref int DamageOf(BattleMain main);

    /// <summary>
    /// Adding both lets one test handle modes that count points and modes that count damage.
    /// </summary>
    private int Reached => ScoreOf(Battle) + DamageOf(Battle);

    /// <summary>Waits until no banner covers the board, and checks that no usable button is covered.</summary>
    private void Look()
    {
        // Gives up after 20 waits of half a second, so a banner that stays open can't hang the
        // test.
        for (var i = 0; i < 20 && Find<UIBattleStateWindow>() is { IsOpened: true }; i++) Wait(0.5f);
        Assert.Empty(CoveredButtons.Find(Client.World));
    }

    /// <summary>Leaves the battle, and returns the text key of the confirmation dialog.</summary>
    private string Leave()
    {
        Battle.OnClick_BattleReturn(isRetreat: true);
        // The text has to be read before SayYes, which answers the dialog. First throws if no key
        // in said has this text, so an unknown dialog fails the test.
        var text = Find<UICommonConfirmWindow>()!.messageText.Text;
        SayYes();
        return said.Keys.First(key => TextManagerExtension.GetText(key) == text);
    }

    /// <summary>Sets up and saves a formation, and returns the text of the confirmation dialog.</summary>
    private string SetUp(SavedFormationBattleMode mode)
    {
        var isTotalWar = mode == SavedFormationBattleMode.PvP_TotalWar;
        Battle.OnClick_BuyAllCharacter();
        if (isTotalWar)
        {
            // Total war has two squads. The first is confirmed here and heroes are bought again
            // for the second, whose dialog is the one returned.
            Battle.OnClick_TotalWarPvPAFormationBtn();
            SayYes();
            Battle.OnClick_BuyAllCharacter();
            Battle.OnClick_TotalWarPvPBFormationBtn();
        }
        else Battle.OnClick_SetPvPFormationBtn();

        var question = Find<UICommonConfirmWindow>()!.messageText.Text;
        SayYes();
        return question;
    }

    private Dictionary<string, int> Count()
    {
        var (account, modes) = (Player.Account, Player.Modes);
        // A player without a guild, or without raids in it, gets an empty list, which adds 0 to
        // the sums below.
        var raids = Server.Realm.Guilds.Find(account.guildId)?.memberRaids.FindAll(one => one.memberId == Player.Id) ?? [];
        // Each value is arranged so that a smaller number means a loss. Defeats are therefore
        // negated: going from 2 to 3 defeats turns -2 into -3. Entries of all kinds are added up,
        // so spending one in any mode shows.
        return new()
        {
            [Entries] = account.entrancePoint + modes.dailyDungeons.Sum(static one => one.entranceCount)
                + modes.alchemistFormations.Sum(static one => one.entranceCount) + modes.pvp.Sum(static one => one.entranceCount)
                + raids.Sum(static one => one.entranceCount),
            [Changes] = modes.pvp.Sum(static one => one.setFormationCount) + raids.Sum(static one => one.setFormationCount),
            [Defeat] = -modes.pvp.Sum(static one => one.loseCount),
            [Score] = modes.battleGround.bestScore + raids.Sum(static one => one.damage),
            ["gold"] = account.gold,
            ["gems"] = account.gem,
        };
    }
}
