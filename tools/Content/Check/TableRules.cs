namespace Karvex.Tools.Content.Check;

/// <summary>The rules of one table. Methods that add a rule return this object, so that calls can be chained.</summary>
internal partial class TableRules(string name, char separator = '|')
{
    private readonly List<Action<Row, Checker>> rules = [];
    private readonly List<Action<TableFile, Checker>> wholes = [];
    private readonly HashSet<string> signed = [];

    public string Name => name;
    public char Separator => separator;

    /// <summary>Whether rows of this table cause a warning if nothing refers to them.</summary>
    public bool IsReferred { get; private set; }

    public virtual void ReadWithGame(TableFile table, Report report) { }

    public void Apply(TableFile table, Checker checker)
    {
        foreach (var whole in wholes) whole(table, checker);
        foreach (var row in table.Rows)
            foreach (var rule in rules) rule(row, checker);
    }

    public TableRules Rule(Action<Row, Checker> rule)
    {
        rules.Add(rule);
        return this;
    }

    public TableRules Whole(Action<TableFile, Checker> rule)
    {
        wholes.Add(rule);
        return this;
    }

    /// <summary>Allows negative integers in this column.</summary>
    public TableRules Signed(string column)
    {
        signed.Add(column);
        return this;
    }

    protected bool IsSigned(string column) => signed.Contains(column);

    public TableRules Referred()
    {
        IsReferred = true;
        return this;
    }
}
