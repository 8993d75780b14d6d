/*
 * Checks the windows of the tower, the daily, alchemist, event and trial dungeons, and the
 * battleground. A test stores the progress that the server would report, opens the window and
 * compares the state of cells and buttons, or triggers a click and looks for the resulting entry
 * in Calls. Progress is mostly a count or id of what has been cleared, and many expectations
 * derive from it which single entry is open. Some windows complete their work only in the next
 * frame, so those tests call World.Step before they look.
 */
using System.Numerics;
using Engine.UI;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class DungeonScreenTests : ModeScreenTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void Every_floor_of_the_tower_can_be_viewed_but_only_the_next_one_can_be_entered(int cleared)
    {
        Store.SetInfiniteTower(new() { floor = cleared });
        var window = Open<UIInfiniteTowerWindow>();
        World.Step(0);
        // Searches the cells by floor number each time it is called and doesn't rely on their
        // order. A floor without a cell ends the test with a null reference.
        UIInfiniteTowerFloorCellView Cell(int floor) => CellsOf<UIInfiniteTowerFloorCellView>(window).Find(cell => cell.floor == floor)!;
        var next = Cell(cleared + 1);
        Assert.Equal((true, false, false), (next.brightImg.IsActive, next.lockImg.IsActive, next.checkImg.IsActive));
        Assert.True(Cell(cleared + 2).lockImg.IsActive);
        Assert.True(window.enterBtn.IsLit());
        // A locked floor can still be selected: its number appears and the enter button goes dark.
        // Returning to the next floor lights the button again.
        Cell(cleared + 2).OnClick_Floor();
        Assert.Equal(($"Floor {cleared + 2}", false), (window.floorText.Text, window.enterBtn.IsLit()));
        Assert.True(Cell(cleared + 2).selectedImg.IsActive);
        Cell(cleared + 1).OnClick_Floor();
        Assert.True(window.enterBtn.IsLit());
    }

    [Fact]
    public void No_floor_can_be_entered_after_the_top_floor_of_the_tower_is_cleared()
    {
        // Taken from the game data, so the test still holds if floors are added. With nothing left
        // to clear, the window stays on the top floor instead of showing one that doesn't exist.
        var top = ClientDataStore.Instance.GetInfiniteTowerData().Max(row => row.Floor);
        Store.SetInfiniteTower(new() { floor = top });
        var window = Open<UIInfiniteTowerWindow>();
        Assert.Equal(($"Floor {top}", false), (window.floorText.Text, window.enterBtn.IsLit()));
    }

    [Fact]
    public void A_dungeon_with_no_attempts_left_has_no_notification_dot()
    {
        // Only the first two cards get a record. The third has none and must show no dot, and its
        // counter is left out of the comparison.
        Store.SetDailyDungeon([new() { entranceType = 1, entranceCount = 0, entranceCountMax = 3 },
            new() { entranceType = 2, entranceCount = 2, entranceCountMax = 3 }]);
        var window = Open<UIDailyDungeonSelectWindow>();
        window.Refresh();
        var cards = CellsOf<UIDailyDungeonModeSlot>(window);
        Assert.Equal([false, true, false], cards.Select(card => card.alarmImage.IsActive));
        Assert.Equal(["0/3", "2/3"], cards.Take(2).Select(card => card.countText.Text));
    }

    [Theory]
    [InlineData(0, 0, true, "1/1")]
    [InlineData(2, 1, false, "0/1")]
    public void Rooms_of_the_alchemist_dungeon_unlock_one_by_one(int cleared, int adverts, bool canWatch, string left)
    {
        Store.SetAlchemistDungeonFormation([new() { presetId = 200, locked = true }]);
        // The resets are already used up, which keeps the reset button dark in both cases and
        // leaves the advert as the only varying option.
        Store.SetAlchemistDungeon(new() { clearNodeId = cleared, resetCount = DataStore.GetGameConfigInt("AlchemistDungeonMaxResetCount") });
        var advert = DataStore.GetAdvertisementRewardData(AdvertisementCategory.ResetAlchemistDungeon)!;
        // With no adverts watched, no record is stored at all, and the window must treat that as a
        // count of zero and show 1/1.
        if (adverts > 0) Store.SetAdvertisementReward([new() { id = advert.Id, count = adverts }]);
        var window = Open<UIAlchemistMapWindow>();
        var rooms = CellsOf<UIAlchemistMapNode>(window);
        // Rooms before the cleared count are marked as cleared and those after it are locked. The
        // room at that index is neither, so with 2 cleared the third room is open.
        Assert.Equal(Enumerable.Range(0, rooms.Count).Select(i => (i < cleared, i > cleared)),
            rooms.Select(room => (room.clearImage.IsActive, room.lockBtn.Object.IsActive)));
        Assert.Equal((canWatch, false), (window.adsBtn.IsLit(), window.resetBtn.IsLit()));
        Assert.Contains($"({left})", window.adsBtnText.Text);
    }

    [Fact]
    public void An_alchemist_dungeon_that_has_not_started_cannot_be_reset()
    {
        // Enough gems to pay for a reset, so the price can't be what keeps the button dark.
        Store.account.gem = 10000;
        List<(bool, bool)> lit = [];
        foreach (var isConfirmed in new[] { false, true })
        {
            Store.SetAlchemistDungeonFormation([new() { presetId = 200, locked = isConfirmed }]);
            var window = Open<UIAlchemistMapWindow>();
            lit.Add((window.adsBtn.IsLit(), window.resetBtn.IsLit()));
        }

        Assert.Equal([(false, false), (true, true)], lit);
    }

    /// <summary>Each case lists the number of heroes in each squad and, once the squads are confirmed, the fights that each has left.</summary>
    [Theory]
    [InlineData("8 0 0", "", 200, "8", "ERROR_Not_Confirm_Alchemist_Squad")]
    [InlineData("8 8 3", "", 200, "4", "ERROR_Not_Confirm_Alchemist_Squad")]
    [InlineData("8 0 0", "8 0 0", 200, "8", "")]
    [InlineData("8 8 0", "0 2 0", 201, "2", "")]
    [InlineData("8 0 0", "0 0 0", 200, "0", "AllSquadsAreTired")]
    [InlineData("8 8 8", "0 0 0", 200, "0", "AllSquadsAreTired")]
    public void The_alchemist_dungeon_shows_how_many_fights_a_squad_has_left_or_why_it_cannot_fight(
        string heroes, string fights, int shown, string left, string refusal)
    {
        // Heroes per squad, so "8 8 3" means two full squads and one of three. Before confirmation
        // a single full squad is shown with 8 fights, while two full squads have 4 each; the squad
        // of three doesn't count.
        var counts = heroes.Split(' ').Select(int.Parse).ToList();
        Store.battleSquad = [.. from squad in Enumerable.Range(0, 3)
                                from place in Enumerable.Range(1, 8)
                                select new ServerBattleSquad
                                {
                                    // The ids are unique across squads: place 1 of the second
                                    // squad is hero 9. Places beyond the squad's count hold 0,
                                    // which means empty.
                                    presetId = 200 + squad, formationId = place, characterId = place <= counts[squad] ? squad * 8 + place : 0,
                                }];
        // An empty string gives an empty list, which leaves the squads unconfirmed. "0 0 0" gives
        // three entries, so those squads are confirmed but have no fights left.
        var entries = fights.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList();
        Store.SetAlchemistDungeonFormation([.. Enumerable.Range(0, 3).Select(squad => new ServerAlchemistDungeonFormation
        {
            presetId = 200 + squad, locked = entries.Count > 0, entranceCount = entries.ElementAtOrDefault(squad),
        })]);
        var window = Open<UIAlchemistEntranceWindow>();
        // The window opens on a squad that can still fight: with "0 2 0" the first one is passed
        // over and 201 is shown.
        Assert.Equal(shown, window.editSquadPagePivot.GetComponentInChildren<UIEditSquadPage>()!.selectedPresetId);
        Assert.Equal(string.Format(TextManagerExtension.GetText("RemainSquadActionCountDesc"), left), window.entranceCountText.Text);
        // The button is pressed even when a refusal is expected, because the press is what brings
        // up the message with the reason.
        window.enterBtn.Submit();
        Assert.Contains(refusal.Length == 0 ? "OnClick_StartAlchemistBattle()" : $"OnShowToastMessage({TextManagerExtension.GetText(refusal)})", Calls);
    }

    [Fact]
    public void The_alchemist_dungeon_starts_with_the_squad_that_was_viewed_last()
    {
        Store.SetAlchemistDungeonFormation([.. Enumerable.Range(200, 3)
            .Select(static id => new ServerAlchemistDungeonFormation { presetId = id, locked = true, entranceCount = 3 })]);
        // Makes 201 the last squad viewed before the window is first opened.
        Store.ChangeBattleModePreset((int)PresetBattleMode.AlchemistDungeon, 201);
        List<int> shown = [];
        // Each pass notes the squad shown on opening and then picks another, which the next pass
        // must find. The pick in the last pass is not checked.
        foreach (var next in new[] { 200, 202, 201 })
        {
            var page = Open<UIAlchemistEntranceWindow>().editSquadPagePivot.GetComponentInChildren<UIEditSquadPage>()!;
            shown.Add(page.selectedPresetId);
            page.OnClick_PresetNum(next);
        }

        Assert.Equal([201, 200, 202], shown);
    }

    /// <summary>The alchemist's dungeon must also be shown as closed in the list of battle modes.</summary>
    [Theory]
    [InlineData(22, true)]
    [InlineData(23, false)]
    public void The_alchemist_dungeon_is_closed_while_the_weekly_reset_is_in_progress(int hour, bool isOpen)
    {
        // Set the clock to a Sunday evening in server time.
        World.Options.FixedStart += new DateTime(2026, 1, 11, hour, 30, 0) - CodeHelper.GetServerTime();
        // The squad is confirmed and has 8 fights left, so only the clock can close the dungeon.
        Store.SetAlchemistDungeonFormation([new() { presetId = 200, locked = true, entranceCount = 8 }]);
        Assert.Equal(isOpen, Open<UIAlchemistEntranceWindow>().enterBtn.IsLit());
        Assert.Equal(!isOpen, UIBattleModeSlot.GetRemainText(BattleMode.AlchemistDungeon, CodeHelper.GetServerTime())
            == TextManagerExtension.GetText("InitInProgress"));
    }

    [Fact]
    public void The_alchemist_dungeon_preselects_the_last_chosen_difficulty_and_lets_the_player_change_it()
    {
        Store.SetAlchemistDungeon(new() { clearNodeId = 1 });
        ClientLocalDataStore.Instance.SelectedAlchemistNodeId = 1;
        ClientLocalDataStore.Instance.SelectedAlchemistDifficultyType = AlchemistDifficultyType.Hard;
        var window = Open<UIAlchemistNodeInfoWindow>();
        var rows = CellsOf<UIAlchemistDifficultySlot>(window);
        // Single also fails if two difficulties are switched on at once.
        Assert.Equal(AlchemistDifficultyType.Hard, rows.Single(row => row.toggle.IsOn).difficulty);
        rows[2].toggle.Submit();
        // Compares the complete list of selections, so the preselection made while the window
        // opened must not have been reported as a choice by the player.
        Assert.Equal(["OnSelect_AlchemistDifficulty(VeryHard)"], Calls.Where(call => call.StartsWith("OnSelect")));
        Assert.True(window.entranceBtn.IsInteractable);
    }

    [Fact]
    public void Buff_cards_of_the_alchemist_dungeon_stay_in_their_slots_if_other_slots_are_empty()
    {
        // The cards arrive in reverse order and leave a gap at slot 1. Each must go to the slot
        // given by its order value, not to the next free one.
        Store.SetAlchemistDungeonBuff([new() { order = 2, buffId = 5 }, new() { order = 0, buffId = 1 }]);
        var places = CellsOf<UIAlchemistBuffCardInventorySlot>(Open<UIAlchemistBuffCardInventoryWindow>());
        Assert.Equal(DataStore.GetGameConfigInt("AlchemistDungeonBuffMaxInventoryCount"), places.Count);
        Assert.Equal([false, true, false, true], places.Take(4).Select(place => place.noCardDesc.IsActive));
        // The handler gets the slot index 2, not the buff id 5.
        places[2].OnClick_Delete();
        Assert.Contains("OnClick_DeleteAlchemistDungeonBuff(2)", Calls);
    }

    [Fact]
    public void A_buff_card_that_the_alchemist_dungeon_no_longer_offers_is_removed_from_the_window()
    {
        Store.SetAlchemistDungeonDrawnBuff([new() { buffId = 3 }, new() { buffId = 7 }, new() { buffId = 4 }]);
        var window = Open<UIAlchemistBuffSelectWindow>();
        CellsOf<UIAlchemistBuffSelectSlot>(window)[1].OnClick_Slot();
        // The argument is the card's index in the drawn list, not its buffId, which is 7.
        Assert.Contains("OnClick_AlchemistDungeonBuff(1)", Calls);
        // Shrinks the offer from three cards to one while the window stays open, so that Refresh
        // has to drop the cells left over.
        Store.SetAlchemistDungeonDrawnBuff([new() { buffId = 3 }]);
        window.Refresh();
        Assert.Single(CellsOf<UIAlchemistBuffSelectSlot>(window));
    }

    [Theory]
    [InlineData(0, "Fight")]
    [InlineData(10, "Cleared")]
    public void Only_the_next_difficulty_of_an_event_dungeon_can_be_attempted(int cleared, string first)
    {
        Store.SetEventDungeonBoss(new() { clearDifficulty = cleared });
        var steps = CellsOf<UIEventBossDungeonSlot>(Open<UIEventBossDungeonWindow>(it => (it.eventType, it.subId) = (GameEventType.BossDungeon, 1)));
        Assert.Equal(first, steps[0].btnText.Text);
        // Steps count from zero, so the number cleared is also the index of the next step. Only
        // that step has an active button, whether the first step reads Fight or Cleared.
        Assert.Equal(Enumerable.Range(0, steps.Count).Select(i => i == cleared), steps.Select(step => step.challengeBtn.Object.IsActive));
    }

    [Theory]
    [InlineData(GameEventType.BossDungeon, 1, 201, 2)]
    [InlineData(GameEventType.HeroDungeon, 2, 7, 3)]
    [InlineData(GameEventType.ScarecrowDungeon, 3, 501, 0)]
    public void An_event_dungeon_shows_its_enemies_and_scrolls_to_the_next_difficulty(GameEventType type, int subId, int leader, int others)
    {
        // With 8 cleared, the next difficulty is at index 8, far enough down to need scrolling.
        Store.SetEventDungeonBoss(new() { clearDifficulty = 8 });
        var window = Open<UIEventBossDungeonWindow>(it => (it.eventType, it.subId) = (type, subId));
        Assert.Equal(TextManagerExtension.GetText(DataStore.GetCharacterData(leader)!.NameKey), window.monsterInfo.bossNameText.Text);
        // Counts active slots only, because unused ones may remain in the grid as hidden children.
        Assert.Equal(others, window.monsterInfo.monsterSlotGrid.Children.Count(static slot => slot.IsActive));
        // The scroll position is read only after a step, which gives the list time to move.
        World.Step(0);
        var (next, view) = (EndsOf(CellsOf<UIEventBossDungeonSlot>(window)[8].Rect), EndsOf(window.stepScroll.Rect));
        // Both ends of the row must lie within the view, so it is fully visible. The margin of
        // 0.01 allows for rounding in the world coordinates.
        Assert.InRange(next.Bottom, view.Bottom - 0.01f, view.Top);
        Assert.InRange(next.Top, view.Bottom, view.Top + 0.01f);
    }

    [Fact]
    public void An_event_window_closes_by_itself_if_its_event_has_ended()
    {
        // No running event matches this id. The window must not ask to be closed while it is still
        // being opened, but only in the next step.
        Open<UIEventBossDungeonWindow>(it => (it.eventType, it.subId) = (GameEventType.BossDungeon, 99));
        Assert.DoesNotContain(Calls, call => call.StartsWith("BackWindow"));
        World.Step(0);
        Assert.Contains(Calls, call => call.StartsWith("BackWindow"));
    }

    [Fact]
    public void Trial_stages_must_be_cleared_in_order()
    {
        Store.SetTrialDungeon(new() { clearedStageId = 2 });
        var stages = CellsOf<UITrialMapNodeSlot>(Open<UITrialMapWindow>());
        // Stage ids start at 1 and the list at 0, so with stage 2 cleared, index 2 is stage 3, the
        // only one that can be entered.
        Assert.Equal(Enumerable.Range(0, stages.Count).Select(i => i == 2), stages.Select(stage => stage.button.IsLit()));
    }

    [Fact]
    public void Selecting_another_trial_stage_removes_the_synergy_limits_of_the_previous_one()
    {
        // The synergies are separated by @, so this text stands for two slots. Stage 2 gets no
        // record and therefore has no limits.
        Store.SetTrialInfos([new() { stageId = 1, limitedSynergies = "Brave@Wild" }]);
        var window = Open<UITrialEntranceWindow>(it => it.selectedTrialId = 1);
        Assert.Equal(2, window.synergyGrid.GetComponentsInChildren<UILobbySynergySlot>().Count);
        Store.SetTrialDungeon(new() { clearedStageId = 1 });
        window.selectedTrialId = 2;
        // The window is reused, not reopened, so the two slots of stage 1 have to be cleared away
        // by the refresh.
        window.Refresh();
        Assert.Empty(window.synergyGrid.GetComponentsInChildren<UILobbySynergySlot>());
    }

    /// <summary>
    /// The claim needs both an unclaimed reward and a score above zero in the previous week. The
    /// bestScore of 9 is the same in each case and doesn't trigger it.
    /// </summary>
    [Theory]
    [InlineData(false, 50, true)]
    [InlineData(true, 50, false)]
    [InlineData(false, 0, false)]
    public void The_battleground_reward_for_the_previous_week_is_claimed_automatically(bool isRewarded, int score, bool isClaimed)
    {
        Store.SetBattleGround(new() { bestScore = 9 }, new() { myRankInfo = new() { nickName = "Robin", ranking = -1 } },
            new() { reward = isRewarded, score = score });
        // Entrance type 4 holds the attempts for the battleground. None are left, so the enter
        // button stays dark, while the claim doesn't depend on them.
        Store.SetDailyDungeon([new() { entranceType = 4, entranceCount = 0, entranceCountMax = 3 }]);
        var window = Open<UIBattleGroundWindow>();
        Assert.Equal(isClaimed, Calls.Contains("OnReward_PrevBattleGroundRanking()"));
        Assert.Equal(("Not ranked", false), (window.myRankInfoSlot.rankingText.Text, window.enterBtn.IsLit()));
    }

    /// <summary>
    /// Returns the lower and upper edge in world space, so that rectangles with different parents
    /// can be compared. Corners 0 and 2 are diagonal opposites, which is enough to get both
    /// heights.
    /// </summary>
    private static (float Bottom, float Top) EndsOf(RectNode rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        return (corners[0].Y, corners[2].Y);
    }
}
