/*
 * Checks helpers that copy, read and combine data objects. `CloneJson` is tried on a `Row` built
 * to be awkward for JSON, and `JsonHelper` on bare arrays. The two merge tests differ in
 * ownership: `Merge` leaves its argument untouched, while `GetMergedList` reuses and changes
 * objects of the list it is given.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Tests.Core;

public class DataHelperTests
{
    [Fact]
    public void A_cloned_object_shares_no_mutable_data_with_the_original()
    {
        var row = Row.Make();
        var copy = CodeHelper.CloneJson(row);
        Assert.Equal((float.PositiveInfinity, 5), (copy.Range, copy.Derived));
        Assert.Equal(["a", "b"], copy.Names);
        // The self-reference must lead to the copy; pointing to `row` would tie both objects
        // together.
        Assert.Same(copy, copy.Self);

        copy.Names.Add("c");
        copy.Changes["x"][0].statValue = 9;
        Assert.Equal(2, row.Names.Count);
        Assert.Equal(1, row.Changes["x"][0].statValue);
    }

    [Fact]
    public void A_JSON_array_without_an_enclosing_object_can_be_read()
    {
        Assert.Equal("{\"Items\":[1,2]}", JsonHelper.FixJson("[1,2]"));
        Assert.Empty(JsonHelper.FromJsonFixJson<GameServerInfo>("[]"));
        var groups = JsonHelper.FromJsonFixJson<GameServerInfo>("""[{"kind":"live","servers":[{"type":"global"}]}]""");
        Assert.Equal("global", groups[0].servers[0].type);
    }

    [Fact]
    public void Changes_to_the_same_stat_are_added_up_if_they_have_the_same_type()
    {
        // 100 + 50 gives 150. The percentages have no partner in `own`, so one entry is added and
        // sums 1 + 2 to 3. That entry has to be a copy, or the 1 in `more` would turn into 3 as
        // well.
        List<ChangeStatusInfo> own = [Change(ChangeStatusType.Value, 100)];
        List<ChangeStatusInfo> more = [Change(ChangeStatusType.Value, 50), Change(ChangeStatusType.Percent, 1), Change(ChangeStatusType.Percent, 2)];
        own.Merge(more);
        Assert.Equal([150, 3], own.Select(one => one.statValue));
        Assert.Equal([50, 1, 2], more.Select(one => one.statValue));
    }

    [Fact]
    public void Several_changes_to_the_same_item_are_combined_into_one()
    {
        // Item 7 sums to 3 + 2 = 5 and keeps its first position. Since `merged[0]` is the same
        // object as `items[0]`, the input list now shows 5 there too.
        List<ServerChangedItem> items = [Item(7, 3), Item(9, 1), Item(7, 2)];
        var merged = items.GetMergedList();
        Assert.Equal([5, 1], merged.Select(one => one.changedItemCount));
        Assert.Same(items[0], merged[0]);
    }

    private static ChangeStatusInfo Change(ChangeStatusType kind, float value) =>
        new() { statType = CharacterStatusType.MaxHp, changeStatusType = kind, statValue = value };

    private static ServerChangedItem Item(int id, int count) => new() { item = new() { itemDid = id }, changedItemCount = count };

    /// <summary>
    /// Combines an infinite number, a getter-only value, a list behind a read-only field, a
    /// reference to itself and nested collections, all behind a private constructor.
    /// </summary>
    private sealed class Row
    {
        private readonly List<string> names = [];

        private Row() { }

        public float Range { get; private set; } = float.PositiveInfinity;
        public int Derived { get; } = 5;
        public Row? Self { get; private set; }
        public List<string> Names => names;
        public Dictionary<string, List<ChangeStatusInfo>> Changes { get; } = [];

        public static Row Make()
        {
            var row = new Row();
            row.names.AddRange(["a", "b"]);
            row.Changes["x"] = [Change(ChangeStatusType.Value, 1)];
            row.Self = row;
            return row;
        }
    }
}
