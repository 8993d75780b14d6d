namespace Engine.UI;

/// <summary>What a list shows. It is asked only for rows that can be seen.</summary>
public interface IListSource
{
    int RowCount { get; }

    float RowSize(int row);

    /// <summary>A view for the row, taken from <see cref="RecyclingList.TakeView"/> and filled.</summary>
    SceneObject RowView(RecyclingList list, int row);
}

/// <summary>A scroll view over any number of rows, with no more views than can be seen. Rows lie along the way it moves.</summary>
[Needs(typeof(Scroll))]
public sealed partial class RecyclingList : Widget, ILateStep
{
    /// <summary>Leading edge of each row, and the end of the last.</summary>
    private readonly List<float> starts = [0];

    /// <summary>Views of the rows from <see cref="firstShown"/> on.</summary>
    private readonly List<SceneObject> shown = [];
    private readonly Dictionary<Template, Stack<SceneObject>> spare = [];
    private readonly Dictionary<SceneObject, Template> kinds = [];
    private IListSource? source;
    private int firstShown;

    public float Gap { get; set; }

    public Borders Padding { get; set; }

    /// <summary>Told when the list is first shown; here a source can register itself.</summary>
    public ValueEvent<RecyclingList> OnFirstShown { get; } = new();

    public IListSource? Source
    {
        get => source;
        set
        {
            source = value;
            if (IsCreated) Reload();
        }
    }

    /// <summary>Views of the rows that can be seen, from the first on.</summary>
    public IReadOnlyList<SceneObject> ShownViews => shown;

    public Scroll Scroll => GetComponent<Scroll>()!;

    private int Axis => Scroll.IsVertical ? 1 : 0;

    /// <summary>A used view of that template, or a new one.</summary>
    public SceneObject TakeView(Template template)
    {
        if (spare.TryGetValue(template, out var stack) && stack.TryPop(out var used)) return used;
        var made = template.Create(Scroll.Content!.Object, World);
        kinds[made] = template;
        return made;
    }

    /// <summary>Asks the source for everything anew.</summary>
    /// <param name="position">Where to stand then: 0 is the start, 1 the end.</param>
    public void Reload(float position = 0)
    {
        DropAll();
        MeasureRows();
        ScrollPosition = position;
        ShowRows();
    }

    /// <summary>Has the rows that can be seen filled again, without moving anything.</summary>
    public void Refresh()
    {
        DropAll();
        ShowRows();
    }

    protected internal override void OnCreate()
    {
        var content = new SceneObject("rows", Object);
        content.AddComponent<RectNode>();
        content.SiblingIndex = 0;
        Scroll.Content = content.Rect;
        Reload();
    }

    protected internal override void OnStart() => OnFirstShown.Invoke(this);

    public void LateStep() => ShowRows();

    private void MeasureRows()
    {
        starts.Clear();
        var at = Axis == 1 ? Padding.Top : Padding.Left;
        for (var row = 0; row < (source?.RowCount ?? 0); row++)
        {
            starts.Add(at);
            at += source!.RowSize(row) + Gap;
        }

        starts.Add(at);
        var length = at + (starts.Count > 1 ? -Gap : 0) + (Axis == 1 ? Padding.Bottom : Padding.Right);
        if (Axis == 1) Scroll.Content!.Height = length;
        else Scroll.Content!.Width = length;
    }

    private void ShowRows()
    {
        var (from, to) = SeenRows();
        while (shown.Count > 0 && firstShown < from)
        {
            Drop(0);
            firstShown++;
        }

        while (shown.Count > 0 && firstShown + shown.Count > to) Drop(shown.Count - 1);
        if (shown.Count == 0) firstShown = from;
        while (firstShown > from) Show(--firstShown, 0);
        while (firstShown + shown.Count < to) Show(firstShown + shown.Count, shown.Count);
    }

    /// <summary>Rows that lie in the view, the last one excluded.</summary>
    private (int From, int To) SeenRows()
    {
        var (start, end) = (Scroll.Offset[Axis], Scroll.Offset[Axis] + Rect.Size[Axis]);
        var from = Math.Clamp(RowAt(start), 0, RowCount);
        var to = from;
        while (to < RowCount && starts[to] < end) to++;
        return (from, to);
    }

    private void Show(int row, int place)
    {
        var view = source!.RowView(this, row);
        view.IsActive = true;
        shown.Insert(place, view);
        var (start, size) = (starts[row], source.RowSize(row));
        var rect = view.Rect!;
        rect.Pivot = new(0, 1);
        rect.SetAnchors(Axis == 1 ? new(0, 1) : new(0, 0), Axis == 1 ? new(1, 1) : new(0, 1));
        rect.Size = Axis == 1 ? new(Scroll.Content!.Width, size) : new(size, Scroll.Content!.Height);
        rect.AnchoredPosition = Axis == 1 ? new(0, -start) : new(start, 0);
    }

    private void Drop(int place)
    {
        var view = shown[place];
        shown.RemoveAt(place);
        if (!view.Exists()) return;
        view.IsActive = false;
        if (!kinds.TryGetValue(view, out var template)) return;
        if (!spare.TryGetValue(template, out var stack)) spare[template] = stack = new();
        stack.Push(view);
    }

    private void DropAll()
    {
        while (shown.Count > 0) Drop(shown.Count - 1);
    }
}
