namespace Karvex.Data.Client;

/// <summary>A pet at one grade.</summary>
public sealed class ClientPetData
{
    public int Id { get; set; }
    public int Grade { get; set; }
    public string SpineName { get; set; } = "";
    public string NameKey { get; set; } = "";
    public int SkillId { get; set; }

    public string StatusTypes { get; set { field = value; StatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> StatusTypeList { get; private set; } = [];

    public string StatusValues { get; set { field = value; StatusValueList = Cell.Floats(value); } } = "";
    public List<float> StatusValueList { get; private set; } = [];

    public string ChangeStatusType { get; set { field = value; ChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> ChangeStatusTypeList { get; private set; } = [];

    public float SpineSize { get; set; }
    public string IllustrateName { get; set; } = "";
    public string IllustrateAtlas { get; set; } = "";
    public string PortraitImg { get; set; } = "";
    public int SkillLevel { get; set; }

    /// <summary>Share of its team's best attack power that the pet fights with.</summary>
    public float MaxPlayerStatusValueRate { get; set; }

    public List<ChangeStatusInfo> GetChangeStatusInfos() =>
        StatusLists.ToInfos(this, Id, StatusTypeList, StatusValueList, ChangeStatusTypeList);
}
