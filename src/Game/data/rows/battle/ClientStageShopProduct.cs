using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A product of the shop that opens between rounds.</summary>
public sealed class ClientStageShopProduct
{
    public int Id { get; set; }

    public string ProductType { get; set { field = value; EProductType = Cell.Enum<StageShopProductType>(value); } } = "";
    public StageShopProductType EProductType { get; set; }

    public string Category { get; set { field = value; ECategory = Cell.Enum<StageShopCategory>(value); } } = "";
    public StageShopCategory ECategory { get; set; }

    /// <summary>The product can be offered in rounds whose <see cref="ClientStageRound.BattleItemGrade"/> is in this list.</summary>
    public string Grades { get; set { field = value; GradeList = Cell.Ints(value); } } = "";
    public List<int> GradeList { get; private set; } = [];

    public int ItemGrade { get; set; }

    /// <summary>Unused column.</summary>
    public int CharacterGrade { get; set; }

    public int Gold { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public string IconName { get; set; } = "";
}
