namespace Karvex.Data.Client;

/// <summary>A row that changes stats: kinds of stat, amounts and kinds of change belong together by position.</summary>
public abstract class StatusChangeRow
{
    public string StatusTypes { get; set { field = value; StatusTypeList = Cell.Enums<CharacterStatusType>(value); } } = "";
    public List<CharacterStatusType> StatusTypeList { get; private set; } = [];

    public string StatusValues { get; set { field = value; StatusValueList = Cell.Floats(value); } } = "";
    public List<float> StatusValueList { get; private set; } = [];

    public string ChangeStatusType { get; set { field = value; ChangeStatusTypeList = Cell.Enums<ChangeStatusType>(value); } } = "";
    public List<ChangeStatusType> ChangeStatusTypeList { get; private set; } = [];

    /// <summary>A new list at every call.</summary>
    public virtual List<ChangeStatusInfo> GetChangeStatusInfos() =>
        StatusLists.ToInfos(this, StatusTypeList, StatusValueList, ChangeStatusTypeList);
}
