namespace Engine.UI;

public sealed partial class RecyclingList
{
    public int RowCount => starts.Count - 1;

    /// <summary>0 is the start, 1 the end.</summary>
    public float ScrollPosition
    {
        get => Scroll.Room[Axis] > 0 ? Scroll.Offset[Axis] / Scroll.Room[Axis] : 0;
        set
        {
            if (!float.IsNaN(value)) MoveTo(value * Scroll.Room[Axis]);
        }
    }

    /// <summary>Stands at once so that a point of the row lies on a point of the view, both given as shares: 0 is the leading
    /// edge, 0.5 the middle.</summary>
    public void JumpTo(int row, float viewShare = 0, float rowShare = 0)
    {
        if (RowCount == 0) return;
        row = Math.Clamp(row, 0, RowCount - 1);
        MoveTo(starts[row] + source!.RowSize(row) * rowShare - Rect.Size[Axis] * viewShare);
        ShowRows();
    }

    /// <summary>Puts the row whose leading edge is nearest to the view's at that edge.</summary>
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

    /// <summary>The row that covers the point, or the gap behind it.</summary>
    private int RowAt(float offset)
    {
        var found = starts.BinarySearch(offset);
        return Math.Max(0, found >= 0 ? found : ~found - 1);
    }
}
