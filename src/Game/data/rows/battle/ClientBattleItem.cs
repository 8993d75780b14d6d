using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>An item of a battle run: equipment, summon ticket or grade ticket.</summary>
public sealed class ClientBattleItem : StatusChangeRow
{
    public int Id { get; set; }

    public string ItemType { get; set { field = value; EItemType = Cell.Enum<BattleItemType>(value); } } = "";
    public BattleItemType EItemType { get; private set; }

    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public int Grade { get; set; }

    /// <summary>For summon tickets, the grade of the summoned unit. For grade tickets, the required grade of the target, or 0 for any.</summary>
    public int CharacterGrade { get; set; }

    public string ResourceIcon { get; set; } = "";

    public string SkillIds { get; set { field = value; SkillIdList = Cell.Ints(value); } } = "";
    public List<int> SkillIdList { get; private set; } = [];

    public string StatusEffectIds { get; set { field = value; StatusEffectIdList = Cell.Ints(value); } } = "";
    public List<int> StatusEffectIdList { get; private set; } = [];

    public string RecommendCharacterIds { get; set { field = value; RecommendCharacterIdList = Cell.Ints(value); } } = "";
    public List<int> RecommendCharacterIdList { get; private set; } = [];

    /// <summary>The price in battle gold.</summary>
    public int Price { get; set; }

    public int GetPrice() => Price;
}
