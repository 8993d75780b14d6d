using System.Numerics;

namespace Engine;

/// <summary>
/// Moves its object along a path of grid cells. Callbacks may clear the path, disable the follower or destroy the object.
/// </summary>
public class PathFollower : Component, IStep
{
    private const float OnLine = 0.01f;
    private readonly List<GridNode> path = [];
    private int next;
    private int version;
    private bool isSearchWanted;

    /// <summary>The speed in world units per second.</summary>
    public float Speed { get; set; } = 1;

    public Vector3 Destination { get; set; }
    public bool CanMove { get; set; } = true;
    public bool CanSearch { get; set; } = true;

    /// <summary>Whether the object is following a path. This is already true during the first call to <see cref="SegmentBegan"/>.</summary>
    public bool HasPath { get; private set; }

    public PathGrid? Grid { get; set; }

    /// <summary>
    /// Called when the object starts to move from one cell of its path to the next. Arguments: whether the path ends at the current cell;
    /// the current cell; the next cell, or null if the path ends.
    /// </summary>
    public Action<bool, GridNode, GridNode?>? SegmentBegan { get; set; }

    public Action<Vector3>? Moving { get; set; }

    /// <summary>Called once when the object is exactly on the last cell of the path.</summary>
    public Action? Reached { get; set; }

    /// <summary>Called if no path to the destination was found.</summary>
    public Action? Failed { get; set; }

    /// <summary>Requests a path from the current position to <see cref="Destination"/>. The search runs in the next step.</summary>
    public void Search() => isSearchWanted = true;

    /// <summary>Cancels a requested search. No callback is called for it.</summary>
    public void CancelSearch() => isSearchWanted = false;

    public void ClearPath()
    {
        version++;
        path.Clear();
        HasPath = false;
    }

    public void Teleport(Vector3 position)
    {
        ClearPath();
        Object.Position = position;
    }

    public void Step()
    {
        if (isSearchWanted && CanSearch) AnswerSearch();
        if (CanGoOn(version)) Move(Speed * World.Clock.Delta);
    }

    private void AnswerSearch()
    {
        isSearchWanted = false;
        ClearPath();
        Grid = Grid.OrNone() ?? World.Scenes.FindComponent<PathGrid>();
        var from = Grid?.Nearest(Object.Position);
        var to = Grid?.Nearest(Destination);
        if (from == null || to == null || !Grid!.TryFindPath(from, to, path))
        {
            path.Clear();
            Failed?.Invoke();
            return;
        }

        HasPath = true;
        next = IsBetweenFirstTwo() ? 1 : 0;
        ReportSegment(0);
    }

    /// <summary>
    /// Whether the follower may continue to move after a callback. The version has changed if the callback has cleared the path.
    /// </summary>
    private bool CanGoOn(int walk) => walk == version && HasPath && CanMove && IsRunning;

    /// <summary>Moves the object along its path by the distance of one frame, around corners if necessary.</summary>
    private void Move(float distance)
    {
        for (var walk = version; CanGoOn(walk);)
        {
            var way = path[next].Position - (Object.Position with { Z = 0 });
            var length = way.Length();
            if (length > 0)
            {
                Moving?.Invoke(way / length);
                if (!CanGoOn(walk)) return;
            }

            if (length > distance)
            {
                Object.Position += way * (distance / length);
                return;
            }

            distance -= length;
            Object.Position = path[next].Position with { Z = Object.Position.Z };
            if (next == path.Count - 1)
            {
                ClearPath();
                Reached?.Invoke();
                return;
            }

            next++;
            if (next > 1) ReportSegment(next - 1);
        }
    }

    private void ReportSegment(int at)
    {
        var following = at + 1 < path.Count ? path[at + 1] : null;
        SegmentBegan?.Invoke(following == null, path[at], following);
    }

    private bool IsBetweenFirstTwo()
    {
        if (path.Count < 2) return false;
        var (first, second, here) = (path[0].Position, path[1].Position, Object.Position with { Z = 0 });
        return Vector3.Distance(first, here) + Vector3.Distance(here, second) < Vector3.Distance(first, second) + OnLine;
    }
}
