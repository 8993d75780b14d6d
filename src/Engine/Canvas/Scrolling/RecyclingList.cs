namespace Engine.UI;

/// <summary>The data source of a list. The list only requests views for the rows that are visible.</summary>
public interface IListSource
{
    int RowCount { get; }

    float RowSize(int row);

    /// <summary>
    /// Returns an object that shows the row. Implementations get the object from <see cref="RecyclingList.TakeView"/> and fill it.
    /// </summary>
    SceneObject RowView(RecyclingList list, int row);
}

/// <summary>A scrollable list that only creates objects for the visible rows, so the number of rows can be large.</summary>
[Needs(typeof(Scroll))]
public sealed partial class RecyclingList : Widget, ILateStep
{
    /// <summary>The offset at which each row starts, followed by the offset after the last row.</summary>
    private readonly List<float> starts = [0];

    /// <summary>The views of the visible rows. The first view belongs to row <see cref="firstShown"/>.</summary>
    private readonly List<SceneObject> shown = [];
    private readonly Dictionary<Template, Stack<SceneObject>> spare = [];
    private readonly Dictionary<SceneObject, Template> kinds = [];
    private IListSource? source;
    private int firstShown;

    public float Gap { get; set; }

    public Borders Padding { get; set; }

    public IListSource? Source
    {
        get => source;
        set
        {
            source = value;
            if (IsCreated) Reload();
        }
    }

    /// <summary>The views of the visible rows, in order.</summary>
    public IReadOnlyList<SceneObject> ShownViews => shown;

    public Scroll Scroll => GetComponent<Scroll>()!;

    private int Axis => Scroll.IsVertical ? 1 : 0;

    /// <summary>Returns an unused view that was created from the template, or creates a new view.</summary>
    public SceneObject TakeView(Template template)
    {
        if (spare.TryGetValue(template, out var stack) && stack.TryPop(out var used)) return used;
        var made = template.Create(Scroll.Content!.Object, World);
        kinds[made] = template;
        return made;
    }

    /// <summary>Reads all rows again from the data source.</summary>
    /// <param name="position">The new scroll position, from 0 (start) to 1 (end).</param>
    public void Reload(float position = 0)
    {
        DropAll();
        MeasureRows();
        ScrollPosition = position;
        ShowRows();
    }

    /// <summary>Requests the views of the visible rows again from the data source. The scroll position doesn't change.</summary>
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

    /// <summary>Returns the visible rows: the index of the first one and the index after the last one.</summary>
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
