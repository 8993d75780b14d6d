/*
 * Checks the duel screens: the info window with its start button, the formation, ranking and
 * record windows, and the texts for ranks and rewards. Tests fill Store with server records built
 * by the small factories at the end of the class, open a window and compare what it shows. Windows
 * that serve several duel modes get their pvpType through the callback passed to Open. FirstHero
 * identifies a displayed squad by the hero in its first place, so the squads compared in a test
 * must differ there.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class DuelScreenTests : ModeScreenTests
{
    /// <summary>
    /// The parameter unset names the mode that still lacks a formation. Total war without one
    /// doesn't block a normal duel, but the normal mode without one does, even with 5 attempts
    /// left. Once the free attempts are used up, the counter switches to the paid ones, as in 2/3.
    /// </summary>
    [Theory]
    [InlineData(5, 3, PvPType.TotalWar, true, false, "5/5")]
    [InlineData(0, 2, PvPType.None, true, true, "2/3")]
    [InlineData(0, 0, PvPType.None, false, true, "0/3")]
    [InlineData(5, 3, PvPType.Normal, false, false, "5/5")]
    public void A_duel_can_start_only_if_a_formation_is_saved_and_an_attempt_is_left(
        int free, int paid, PvPType unset, bool canStart, bool costs, string count)
    {
        Store.SetAccount(new() { gem = 1000 });
        Store.SetPvPStatus([new() { pvpType = 1, entranceCount = free, additionalEntranceCount = paid, additionalEntranceCountMax = 3 }]);
        Store.SetPvPState([new() { type = unset, state = PvPState.SetFormation }]);
        var window = Open<UIPvPInfoWindow>();
        Assert.Equal((canStart, costs, count), (window.startBtn.IsLit(), window.additionalCountObj.IsActive, window.entranceCountText.Text));
        // Calls the click method directly, so the request is expected even where the button is not
        // lit. The handler receives the cost flag along with the mode.
        window.OnClick_Start();
        Assert.Contains($"OnClick_PvPBattleStartBtn({costs}, Normal)", Calls);
    }

    /// <summary>
    /// Hero 5 stands in the current squad and hero 7 in the saved one, so the hero shown tells
    /// which source the window used.
    /// </summary>
    [Theory]
    [InlineData(PvPState.SetFormation, 5)]
    [InlineData(PvPState.Progress, 7)]
    public void The_total_war_window_shows_the_current_squads_until_the_player_saves_a_formation(PvPState state, int expected)
    {
        Store.SetAccountResponse(new()
        {
            characters = [Hero(5), Hero(7)],
            battleFormations = [new() { presetId = 50, formationId = 1, characterId = 5 }],
        });
        Store.SetPvPStatus([new() { pvpType = (int)PvPType.TotalWar }]);
        Store.SetPvPState([new() { type = PvPType.TotalWar, state = state }]);
        Store.SetSavedFormation(new() { savedFormationPreset = [Saved(SavedFormationBattleMode.PvP_TotalWar, 7)] });
        Assert.Equal(expected, FirstHero(Open<UIPvPInfoWindow>(it => it.pvpType = PvPType.TotalWar)));
    }

    [Fact]
    public void Both_total_war_squads_of_another_player_can_be_viewed()
    {
        Store.SetPvPOtherOpponent(new()
        {
            savedFormationPreset = [Saved(SavedFormationBattleMode.PvP_TotalWar, 5), Saved(SavedFormationBattleMode.PvP_TotalWar2, 7)],
        });
        Store.SetOtherOpponentInfo([Hero(5), Hero(7)], [], []);
        var window = Open<UIPvPOtherFormationWindow>(it => it.pvpType = PvPType.TotalWar);
        Assert.Equal(5, FirstHero(window));
        ClientLocalDataStore.Instance.LastSelectedSavedTotalWarPresetId = 51; // As the lobby does when it is told of the choice.
        // Index 1 stands for preset 51, as the presets of total war start at 50. The change must
        // both notify the handler and redraw the squad.
        CellsOf<UIEditSquadPage>(window)[0].presetDropDown.Index = 1;
        Assert.Contains("OnClick_SquadPresetNum(PvPTotalWar, 51)", Calls);
        Assert.Equal(7, FirstHero(window));
    }

    /// <summary>
    /// One win in three duels gives 33.33%. Without any duels the rate is 0%, so the division by
    /// zero has to be avoided.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "0%")]
    [InlineData(1, 2, "33.33%")]
    public void The_win_rate_in_duels_is_shown_as_a_percentage(int won, int lost, string expected)
    {
        Store.SetPvPStatus([new() { pvpType = 1, winCount = won, loseCount = lost, score = 100_000 }]);
        var window = Open<UIPvPInfoWindow>();
        // At this score the next tier has no image, and the text holds the score itself.
        Assert.Equal((expected, "100,000", false), (window.winRateText.Text, window.nextTierText.Text, window.nextTierImage.Object.IsActive));
    }

    /// <summary>
    /// Rank 0 means that the player has no rank, so the medal follows the score, which is zero
    /// here. Rank 1 has a medal of its own.
    /// </summary>
    [Theory]
    [InlineData(0, "icon_PvP_Tier_01")]
    [InlineData(1, "icon_PvP_Tier_Rank_1st")]
    public void Players_without_a_duel_rank_see_the_medal_for_their_score(int rank, string medal)
    {
        // The id matches one of the ranker entries below. Those entries carry no names, so a row
        // called Robin must have taken its name from this account.
        Store.account = new() { id = 7, nickName = "Robin" };
        Store.SetPvPStatus([new() { pvpType = 1 }]);
        Store.SetMyPvPRank(rank);
        Store.SetPvPRankerInfos([new() { accountId = 8, pvpType = 1 }, new() { accountId = 7, pvpType = 1 }]);
        Store.SetPvPRankerScores([new() { pvpType = 1 }, new() { pvpType = 1 }]);
        var rows = Open<UIPvPRankingWindow>(it => it.pvpType = PvPType.Normal).Object.GetComponentsInChildren<UIPvPRankerCellView>();
        var own = rows.Single(row => row.nameText.Text == "Robin");
        Assert.Equal((medal, true), (own.tierImg.Sprite!.Name, own.ownImage.Object.IsActive));
    }

    [Fact]
    public void Past_duels_are_listed_newest_first()
    {
        // The records are stored out of order, so the expected order can come only from sorting by
        // battleTime.
        Store.SetPvPRecentRecord(
        [
            Duel("old", 1, PvPResult.Win, 7), Duel("new", 3, PvPResult.Draw, 0), Duel("mid", 2, PvPResult.Lose, -12),
        ]);
        var window = Open<UIPvPRecordWindow>();
        var rows = CellsOf<UIPvPRecordSlot>(window);
        Assert.Equal(["new", "mid", "old"], rows.Select(row => row.nameText.Text));
        // A change of zero has no sign and shares the colour of a loss; only a gain gets a plus
        // sign.
        Assert.Equal(["<#ff1f00ff>(0)</color>", "<#ff1f00ff>(-12)</color>", "<#ffe564ff>(+7)</color>"], rows.Select(row => row.changeScoreText.Text));
        Assert.Equal([false, false, true], rows.Select(row => row.victoryImage.IsActive));
        // Emptying the list and refreshing the open window must also remove the rows that were
        // already built.
        Store.SetPvPRecentRecord([]);
        window.Refresh();
        Assert.Empty(CellsOf<UIPvPRecordSlot>(window));
    }

    [Fact]
    public void Ranks_with_the_same_reward_are_grouped()
    {
        List<int> last = [1, 2, 3, 10, 20];
        // Each range starts one after the previous entry's last place: 10 after 3 gives 4 to 10.
        // The first entry passes 0, and a range of one place is written as a single rank.
        Assert.Equal(["Rank 1", "Rank 2", "Rank 3", "Ranks 4 to 10", "Ranks 11 to 20"],
            last.Select((place, i) => UIHelper.GetRankRange(place, i > 0 ? last[i - 1] : 0)));
    }

    [Fact]
    public void Rewards_are_listed_by_place_for_the_top_ranks_and_by_percentage_below_them()
    {
        // The table is created by hand and not through Open, so it needs its grid, data store and
        // event handler before Show can build rows.
        var window = Canvas.AddComponent<Table>(it => it.grid = Canvas);
        window.SetDataStore(DataStore, CallRecorder.Of<Karvex.UI.IUILobbyEventHandler>().Handler);
        // Rows with a place are labelled by rank. Those with place 0 use the percentage and start
        // where the previous percentage ended, so 30 after 10 becomes 10 to 30%.
        window.Show([Row(3, 0), Row(10, 0), Row(0, 10), Row(0, 30)]);
        Assert.Equal(["Rank 3", "Ranks 4 to 10", "Top 10%", "Top 10 to 30%"],
            CellsOf<UIBattleGroundRewardInfoSlot>(window).Select(row => row.rankText.Text));
    }

    /// <summary>
    /// Finds the slot by its id and not by its position in the list. If slot 1 is missing, the test
    /// stops with a null reference.
    /// </summary>
    private static int FirstHero(UILobbyWindowBase window) => CellsOf<UICharacterFormationSlot>(window).Find(slot => slot.id == 1)!.characterId;

    private static ServerCharacterData Hero(int id) => new() { characterId = id, grade = 1, level = 1 };

    /// <summary>
    /// Uses formationId 1 because FirstHero reads that slot.
    /// </summary>
    private static ServerSavedFormationPreset Saved(SavedFormationBattleMode mode, int hero) =>
        new() { battleMode = (int)mode, formationId = 1, characterId = hero };

    /// <summary>
    /// Callers set either the place or the percentage and leave the other at zero, which decides
    /// how the row is labelled.
    /// </summary>
    private static ClientRankingReward Row(int place, float percent) => new() { Ranking = place, RankingPercent = percent, RewardType1 = "Gem" };

    private static ServerPvPRecentRecord Duel(string name, long time, PvPResult result, int change) =>
        new() { nickName = name, battleTime = time, result = (int)result, changeScore = change };

    /// <summary>
    /// Makes the inherited UpdateSlots callable from the test, so that it can pass its own rows
    /// instead of those in the game data.
    /// </summary>
    private sealed class Table : UIRankingRewardInfoWindow
    {
        public void Show(List<ClientRankingReward> rows) => UpdateSlots(rows);
    }
}
