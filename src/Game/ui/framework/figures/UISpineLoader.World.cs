using System.Numerics;
using Engine;
using Karvex.Global;

namespace Karvex.UI;

/// <summary>Loads figures that are drawn in the world instead of on a canvas.</summary>
public sealed partial class UISpineLoader
{
    private const string MeshTemplate = "Assets/Prefabs/UI/UISpineCharacter" + ContentKeys.Template;
    private const int FirstSortingOrder = 100;

    /// <summary>The name of both the layer and the sorting layer.</summary>
    public string layerName = "UI";

    private SkeletonPlayer? skeletonAnimation;

    /// <summary>Sets the draw order of a figure in the world. Has no effect on figures on a canvas.</summary>
    public void SetSortingOrder(int order)
    {
        if (skeletonAnimation?.GetComponent<SkeletonRenderer>() is { } renderer) renderer.SortingOrder = order;
    }

    private void LoadMesh(string spineName, string animName)
    {
        if (spineName == lastSpineName || !Replace(MeshTemplate, spineName)) return;
        skeletonAnimation = ResourceLoader.LoadSkeletonCustom(
            spineName, animDirection, spineObj!, layerName, FirstSortingOrder, Vector3.One, Vector3.Zero);
        skeletonAnimation?.SetAnimation(0, animName, true);
    }
}
