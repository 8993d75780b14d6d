/*
 * Compares two JSON serialisers, RecordJson and GeneralJson, on the same small classes. The tests
 * check exact output text, then reading, round trips and rejected input. Bag gathers the cases
 * where the two differ or could go wrong: inherited fields, null collections, a property that
 * differs from a field only in case, a computed property and an ignored field.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Tests;

public class JsonTests
{
    /// <summary>
    /// No member has the value 0, so a new Bag holds an unnamed value that still has to be written
    /// as the number 0.
    /// </summary>
    public enum Kind { Rune = 3 }

    public class Item
    {
        public ulong uid;
        public string? name;
    }

    public class Bag : Item
    {
        public List<Item>? items;
        public Item? best;
        public Kind kind;
        public float value;
        public Dictionary<int, long>? times;
        /// <summary>
        /// Starts at 7 so that a read that wrongly assigned it, or skipped the initialiser, would
        /// show.
        /// </summary>
        [JsonIgnore] public int scratch = 7;

        public ulong Uid { get; set; }
        public int Count => items?.Count ?? 0;

        /// <summary>
        /// Being private, it makes the serialisers create a Bag through a non-public constructor.
        /// </summary>
        private Bag() { }
        public static Bag Create() => new();
    }

    [Fact]
    public void The_record_JSON_serialiser_writes_only_fields_and_replaces_null_lists_with_empty_ones()
    {
        // Inherited fields come first. A null string becomes "" and null collections become empty,
        // but a null object such as best stays null.
        Assert.Equal(
            """{"uid":0,"name":"","items":[],"best":null,"kind":0,"value":0,"times":{}}""",
            RecordJson.Write(Bag.Create()));
    }

    [Fact]
    public void The_general_JSON_serialiser_writes_properties_after_fields_and_keeps_null_values()
    {
        Assert.Equal(
            """{"uid":0,"name":null,"items":null,"best":null,"kind":0,"value":0,"times":null,"Uid":0,"Count":0}""",
            GeneralJson.Write(Bag.Create()));
    }

    [Fact]
    public void The_record_JSON_serialiser_matches_field_names_exactly_and_reads_null_lists_as_empty_ones()
    {
        // "Name" differs in case from name, so it is ignored like the unknown "other", whose
        // nested value has to be skipped whole. The uid is ulong.MaxValue, which would lose digits
        // if it went through a double.
        var bag = RecordJson.Read<Bag>("""{"uid":18446744073709551615,"Name":"no","items":null,"kind":3,"other":[{}],"value":0.1}""");

        Assert.Equal(ulong.MaxValue, bag.uid);
        Assert.Equal("", bag.name);
        Assert.Empty(bag.items!);
        Assert.Null(bag.best);
        Assert.Equal(Kind.Rune, bag.kind);
        Assert.Equal(0.1f, bag.value);
        Assert.Equal(7, bag.scratch);
    }

    [Fact]
    public void The_general_JSON_serialiser_prefers_exact_field_names_but_otherwise_ignores_case()
    {
        // Uid and uid each have an exact match, while NAME finds name only by ignoring case. Count
        // cannot be set, so it is still computed from the null items as 0.
        var bag = GeneralJson.Read<Bag>("""{"Uid":1,"uid":2,"NAME":"x","Count":5,"scratch":1}""");

        Assert.Equal((1ul, 2ul, "x", 0, 7), (bag.Uid, bag.uid, bag.name, bag.Count, bag.scratch));
    }

    [Fact]
    public void Both_JSON_serialisers_can_write_and_read_collections_and_infinite_numbers()
    {
        var bag = Bag.Create();
        bag.items = [new Item { uid = ulong.MaxValue, name = "검 \"1\"" }];
        // JSON object keys are strings, so the int key 5 has to be converted both ways.
        bag.times = new() { [5] = 1735689600000 };
        bag.value = float.PositiveInfinity;

        foreach (var copy in new[] { RecordJson.Read<Bag>(RecordJson.Write(bag)), GeneralJson.Read<Bag>(GeneralJson.Write(bag)) })
        {
            Assert.Equal((ulong.MaxValue, "검 \"1\""), (copy.items!.Single().uid, copy.items![0].name));
            Assert.Equal(1735689600000, copy.times![5]);
            Assert.Equal(float.PositiveInfinity, copy.value);
        }
    }

    public class Pass
    {
        public int isBuyPremium;
        public bool IsBuyPremium => isBuyPremium != 0;
    }

    [Fact]
    public void Reading_JSON_does_not_confuse_a_field_with_a_read_only_property_of_the_same_name()
    {
        // The value 2 shows that the field gets its own number back. If the later IsBuyPremium
        // were matched to the field by ignoring case, true would be read into an int.
        var text = GeneralJson.Write(new Pass { isBuyPremium = 2 });
        Assert.Equal("""{"isBuyPremium":2,"IsBuyPremium":true}""", text);
        Assert.Equal(2, GeneralJson.Read<Pass>(text).isBuyPremium);
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("""{"uid":"x"}""")]
    [InlineData("""{"uid":1""")]
    public void Invalid_JSON_throws_a_JsonException(string text)
    {
        // ThrowsAny also accepts classes derived from JsonException. "null" and "[]" are valid
        // JSON, but neither is an object that could fill a Bag.
        Assert.ThrowsAny<JsonException>(() => RecordJson.Read<Bag>(text));
        Assert.ThrowsAny<JsonException>(() => GeneralJson.Read<Bag>(text));
    }

    [Fact]
    public void JSON_that_is_nested_too_deeply_is_rejected()
    {
        // Recursing without a limit could overflow the stack, which .NET cannot catch and which
        // would end the whole test run.
        var text = string.Concat(Enumerable.Repeat("""{"best":""", 5000));

        Assert.ThrowsAny<JsonException>(() => RecordJson.Read<Bag>(text));
    }
}
