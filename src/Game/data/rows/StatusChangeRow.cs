namespace Karvex.Data.Client;

/// <summary>A table row that changes stats. Stats, values and types of change with the same index belong together.</summary>
public abstract class StatusChangeRow
{
    public string StatusTypes { get; set { field = value; StatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> StatusTypeList { get; private set; } = [];

    public string StatusValues { get; set { field = value; StatusValueList = Cell.Floats(value); } } = "";
    public List<float> StatusValueList { get; private set; } = [];

    public string ChangeStatusType { get; set { field = value; ChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> ChangeStatusTypeList { get; private set; } = [];

    /// <summary>Returns the row's stat changes, usually in a new list.</summary>
    public virtual List<ChangeStatusInfo> GetChangeStatusInfos() =>
        StatusLists.ToInfos(this, StatusTypeList, StatusValueList, ChangeStatusTypeList);
}
