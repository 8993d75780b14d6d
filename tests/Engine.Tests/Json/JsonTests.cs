using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Tests;

public class JsonTests
{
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
        [JsonIgnore] public int scratch = 7;

        public ulong Uid { get; set; }
        public int Count => items?.Count ?? 0;

        private Bag() { }
        public static Bag Create() => new();
    }

    [Fact]
    public void Record_form_writes_fields_only_and_empties_for_unset_texts_and_lists()
    {
        Assert.Equal(
            """{"uid":0,"name":"","items":[],"best":null,"kind":0,"value":0,"times":{}}""",
            RecordJson.Write(Bag.Create()));
    }

    [Fact]
    public void General_form_writes_properties_after_fields_and_null_for_unset()
    {
        Assert.Equal(
            """{"uid":0,"name":null,"items":null,"best":null,"kind":0,"value":0,"times":null,"Uid":0,"Count":0}""",
            GeneralJson.Write(Bag.Create()));
    }

    [Fact]
    public void Record_form_reads_exact_names_and_fills_what_is_missing_or_null()
    {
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
    public void General_form_prefers_the_exact_name_and_else_ignores_case()
    {
        var bag = GeneralJson.Read<Bag>("""{"Uid":1,"uid":2,"NAME":"x","Count":5,"scratch":1}""");

        Assert.Equal((1ul, 2ul, "x", 0, 7), (bag.Uid, bag.uid, bag.name, bag.Count, bag.scratch));
    }

    [Fact]
    public void Both_forms_carry_lists_maps_and_infinities()
    {
        var bag = Bag.Create();
        bag.items = [new Item { uid = ulong.MaxValue, name = "검 \"1\"" }];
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
    public void A_value_that_only_reads_is_not_taken_for_the_field_beside_it()
    {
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
    public void Text_that_does_not_fit_fails_in_a_way_that_can_be_caught(string text)
    {
        Assert.ThrowsAny<JsonException>(() => RecordJson.Read<Bag>(text));
        Assert.ThrowsAny<JsonException>(() => GeneralJson.Read<Bag>(text));
    }

    [Fact]
    public void Nesting_without_end_is_refused()
    {
        var text = string.Concat(Enumerable.Repeat("""{"best":""", 5000));

        Assert.ThrowsAny<JsonException>(() => RecordJson.Read<Bag>(text));
    }
}
