using System.Numerics;
using Engine;
using Karvex.Global;

namespace Karvex.UI;

/// <summary>An area of a window that cuts off figures at its edges. Affects only figures with <see cref="SkeletonRenderer.IsMasked"/> set.</summary>
public sealed class UISpineClipping : Component
{
    private const string MaskTemplate = "Assets/Prefabs/Lobby/UISpineMask" + ContentKeys.Template;

    public float width;
    public float height;

    protected override void OnCreate()
    {
        var mask = Object.GetComponentInChildren<SpriteRenderer>(includeHidden: true)
            ?? ResourceLoader.CreatePrefab<SpriteRenderer>(MaskTemplate, Object);
        if (mask != null) mask.Object.LocalScale = new Vector3(width, height, 0);
    }
}
