using System.Numerics;
using Engine;

namespace Karvex.Battle;

/// <summary>Draws a jittering lightning bolt from this component's object to a unit, animated with a sprite sheet.</summary>
public sealed class LighteningScript : Component, IStep
{
    /// <summary>The bolt's sprite sheet. It must be the only sprite of its atlas, because the frames are cut from the whole texture.</summary>
    public Sprite? mat;

    public int columns = 2;
    public int rows = 8;

    /// <summary>Whether the frames of the sprite sheet are shown in random order.</summary>
    public bool randomize;

    /// <summary>The number of points of the line, including both ends.</summary>
    public int points = 5;

    /// <summary>
    /// The greatest displacement of the inner points, in world units. With <see cref="distanceBasedDisplacement"/>, this value is multiplied
    /// by the length of the bolt and divided by the number of points.
    /// </summary>
    public float pointsDisplacement = 0.1f;

    public bool distanceBasedDisplacement = true;
    public bool zDisplacement;

    /// <summary>The width of the line, in world units.</summary>
    public float lineScale = 1;

    private int max;
    private int index;
    private LineRenderer rend = null!;
    private Vector2[] offsets = [];

    public BattlePlayer? TargetPlayer { get; set; }

    protected override void OnCreate() => rend = GetComponent<LineRenderer>() ?? Object.AddComponent<LineRenderer>();

    protected override void OnEnabled() => Initialize();

    protected override void OnDisabled() => rend.Enabled = false;

    public void Step()
    {
        if (!TargetPlayer.Exists()) return;
        index = (index + 1) % max;
        rend.TextureOffset = offsets[randomize ? World.CosmeticRandom.Below(0, max) : index];
        rend.PositionCount = points;
        (rend.StartWidth, rend.EndWidth) = (lineScale, lineScale);
        (rend.SortingLayer, rend.SortingOrder) = (SortingLayer.Projectile, 0);
        Stretch(Object.Position, TargetPlayer.GetEffectPos());
    }

    public void UpdateMaterial(int sheetRows, int sheetColumns, Sprite material)
    {
        (rows, columns, mat) = (sheetRows, sheetColumns, material);
        Initialize();
    }

    /// <summary>
    /// Destroys the whole effect, including the parent object, after <paramref name="duration"/> seconds. Does nothing if the duration is 0
    /// or less.
    /// </summary>
    public void ReserveDestroy(float duration)
    {
        if (duration > 0) CallLater(nameof(DestroySelf), duration);
    }

    private void DestroySelf() => (Object.Parent ?? Object).Destroy();

    private void Initialize()
    {
        max = columns * rows;
        rend.PositionCount = points;
        rend.Texture = mat?.Texture;
        rend.TextureScale = new(1f / columns, 1f / rows);
        rend.Enabled = mat != null;
        rend.SortingLayer = SortingLayer.Foreground;
        offsets = new Vector2[max];
        for (var i = 0; i < max; i++) offsets[i] = new(i % columns / (float)columns, i / columns / (float)rows);
    }

    private void Stretch(Vector3 from, Vector3 to)
    {
        var reach = distanceBasedDisplacement ? Vector3.Distance(from, to) * pointsDisplacement / points : pointsDisplacement;
        rend.SetPosition(0, from);
        rend.SetPosition(points - 1, to);
        for (var i = 1; i < points - 1; i++)
            rend.SetPosition(i, Vector3.Lerp(from, to, i / (float)(points - 1))
                + new Vector3(Tremble(reach), Tremble(reach), zDisplacement ? Tremble(reach) : 0));
    }

    private float Tremble(float reach) => World.CosmeticRandom.Range(-reach, reach);
}
