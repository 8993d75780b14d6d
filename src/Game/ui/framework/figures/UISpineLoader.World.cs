using System.Numerics;
using Engine;
using Karvex.Global;

namespace Karvex.UI;

/// <summary>Figures that the world draws.</summary>
public sealed partial class UISpineLoader
{
    private const string MeshTemplate = "Assets/Prefabs/UI/UISpineCharacter" + ContentKeys.Template;
    private const int FirstSortingOrder = 100;

    /// <summary>Layer and sorting layer.</summary>
    public string layerName = "UI";

    private SkeletonPlayer? skeletonAnimation;

    /// <summary>Figures of a canvas stand where their widget stands.</summary>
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
