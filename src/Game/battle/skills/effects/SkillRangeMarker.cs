using System.Numerics;
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Marks cells of the board for half a second. The owner must call <see cref="Update"/> every frame.</summary>
public sealed class SkillRangeMarker
{
    private const string MarkKey = "Assets/Prefabs/Battle/SkillRangeMarkRect" + ContentKeys.Template;
    private const double ShowSeconds = 0.5;

    /// <summary>The scale of the marks. The sprite in their template is scaled down to compensate for this.</summary>
    private const float MarkScale = 300;

    private readonly ReuseResourcePool<SkillRangeMarkRect> pool = new();

    public void Init(SceneObject parent)
    {
        for (var i = 0; i < GameFixedConfig.MAX_DAMAGE_FLOATER_POOL_COUNT; i++)
        {
            if (ResourceLoader.Instantiate(MarkKey, parent)?.GetComponent<SkillRangeMarkRect>() is not { } mark) return;
            mark.Object.IsActive = false;
            mark.Object.Name = "Position" + i;
            mark.Object.LocalScale = new(MarkScale);
            mark.Object.LocalPosition = Vector3.Zero;
            pool.AddPool(mark);
        }
    }

    public void ShowMark(IReadOnlyList<Vector3> positions)
    {
        for (var i = 0; i < positions.Count; i++)
        {
            if (pool.GetElement() is not { } mark) return;
            mark.Object.Position = positions[i];
            mark.Object.IsActive = true;
            mark.lastShowTime = mark.World.Clock.Time;
        }
    }

    public void Update()
    {
        foreach (var mark in pool.GetPool())
            if (mark.World.Clock.Time - mark.lastShowTime >= ShowSeconds) mark.Object.IsActive = false;
    }

    public void DisableMarkAll()
    {
        foreach (var mark in pool.GetPool()) mark.Object.IsActive = false;
    }

    public void Clear() => pool.Clear();
}
