/*
 * Drags heroes and items across the board before a fight and checks what the board reports for
 * each pair of start and target. The constructor fills bench cell 0 and board cell 12, so the
 * other cells serve as empty targets or empty starts. A test clears the record or looks only at
 * its end, because a drag also reports sounds and steps on the way.
 */
namespace Karvex.Tests.UI;

public sealed class BoardDragTests : BoardWindowTests
{
    /// <summary>
    /// Names of objects in the window. Adding a cell number gives one slot, such as cell 12 of the
    /// board.
    /// </summary>
    private const string Bench = "UIBattleWaitingCharacterSlot", Ground = "UIBattleGroundCharacterSlot", Sale = "characterSellArea";

    private const int SummonTicket = 101;

    /// <summary>Puts one hero on cell 0 of the bench and another one on cell 12 of the board.</summary>
    public BoardDragTests()
    {
        var waiting = AddHero(1);
        Place(AddHero(2), 12);
        Assert.Equal(0, waiting.waitingPositionIndex);
        Board.Refresh();
    }

    /// <summary>
    /// The numbers are the integer arguments of the call: "0 5" means from cell 0 to cell 5. The
    /// last case starts on an empty cell, so nothing may be reported.
    /// </summary>
    [Theory]
    [InlineData(Bench + "0", Bench + "5", "OnDragged_BattleCharacterSlot 0 5")]
    [InlineData(Bench + "0", Ground + "7", "OnDragged_BattleGroundSlot 0 7")]
    [InlineData(Bench + "0", Sale, "OnDragEnd_Waiting_CharacterSellArea 0")]
    [InlineData(Bench + "0", "synergyPos", "OnDragEndWaitingCharacterSlot_NoSlot")]
    [InlineData(Ground + "12", Ground + "3", "OnDragEndGroundSlotOverGroundSlot 12 3")]
    [InlineData(Ground + "12", Bench + "4", "OnDragEndGround_OverWaitingCharacterSlot 12 4")]
    [InlineData(Ground + "12", Sale, "OnDragEnd_Ground_CharacterSellArea 12")]
    [InlineData(Ground + "12", "synergyPos", "OnGroundSlotDragEndNoSlot 12")]
    [InlineData(Bench + "1", Ground + "7", "")]
    public void Dragging_a_hero_is_reported_exactly_once_wherever_the_hero_is_dropped(string from, string to, string expected)
    {
        TakeReports();
        Drag(from, to);
        // Reports such as "OnDragged_" and "OnDragEnd" pass this filter, since the underscore in
        // "OnDrag_" keeps them from matching.
        var reports = TakeReports().FindAll(report => !report.StartsWith("OnDrag_") && !report.StartsWith("OnClick_"));
        // The hero sounds when picked up and when put down.
        Assert.Equal(expected.Length == 0 ? 0 : to.StartsWith("UIBattle") ? 2 : 1, reports.RemoveAll(static report => report.StartsWith("PlaySound")));
        // When nothing is expected, the remaining reports are joined, so that even a single one
        // fails the test.
        Assert.Equal(expected, expected.Length == 0 ? string.Concat(reports) : reports[^1]);
        if (expected.Length > 0) Assert.Equal("OnDragEnd_Slot", reports[^2]);
        Assert.False(Board.dragCharacter.IsEnableSpine());
        Assert.False(Board.characterSellArea.Object.IsActive);
    }

    [Fact]
    public void An_item_can_be_dropped_on_a_hero_but_not_on_the_sell_area()
    {
        Run.AddBattleItem(1);
        Board.Refresh();
        TakeReports();
        Drag("UIBattleInventoryItemSlot", Ground + "12");
        Assert.Equal(["OnDragEndItemSlot", "OnDragEnd_Slot", "PlaySound", $"OnItemDragEndOverGroundSlot {Run.Items[0].uid} 12"], TakeReports()[^4..]);
        Drag("UIBattleInventoryItemSlot", Sale);
        // The general end of the drag comes last here, which proves that no report about the sell
        // area follows it.
        Assert.Equal("OnDragEnd_Slot", TakeReports()[^1]);
    }

    [Fact]
    public void Dropping_a_summon_ticket_on_the_sell_area_uses_the_ticket_instead_of_selling_it()
    {
        Run.AddBattleItem(SummonTicket);
        Board.Refresh();
        Drag("UIBattleInventoryItemSlot", Sale);
        Assert.Equal($"OnItemSlotDragEnd_CharacterSellArea {Run.Items[0].uid}", TakeReports()[^1]);
    }
}
