namespace Engine.UI;

public sealed partial class RecyclingList
{
    public int RowCount => starts.Count - 1;

    /// <summary>The scroll position, from 0 at the start to 1 at the end.</summary>
    public float ScrollPosition
    {
        get => Scroll.Room[Axis] > 0 ? Scroll.Offset[Axis] / Scroll.Room[Axis] : 0;
        set
        {
            if (!float.IsNaN(value)) MoveTo(value * Scroll.Room[Axis]);
        }
    }

    /// <summary>Scrolls to a row without animation.</summary>
    /// <param name="viewShare">The position in the view to which the row is moved, from 0 (start) to 1 (end).</param>
    /// <param name="rowShare">The point of the row that is placed at this position: 0 is the row's start, 1 its end.</param>
    public void JumpTo(int row, float viewShare = 0, float rowShare = 0)
    {
        if (RowCount == 0) return;
        row = Math.Clamp(row, 0, RowCount - 1);
        MoveTo(starts[row] + source!.RowSize(row) * rowShare - Rect.Size[Axis] * viewShare);
        ShowRows();
    }

    /// <summary>Scrolls immediately to the row whose start is nearest to the start of the view.</summary>
    public void Snap()
    {
        if (RowCount == 0) return;
        var row = RowAt(Scroll.Offset[Axis]);
        var isNextNearer = row + 1 < RowCount && starts[row + 1] - Scroll.Offset[Axis] < Scroll.Offset[Axis] - starts[row];
        JumpTo(isNextNearer ? row + 1 : row);
    }

    private void MoveTo(float offset)
    {
        offset = Math.Clamp(offset, 0, Scroll.Room[Axis]);
        Scroll.StandAt(Axis == 1 ? new(0, offset) : new(offset, 0));
    }

    /// <summary>Returns the row at this scroll offset. The gap between two rows counts as part of the first one.</summary>
    private int RowAt(float offset)
    {
        var found = starts.BinarySearch(offset);
        return Math.Max(0, found >= 0 ? found : ~found - 1);
    }
}
