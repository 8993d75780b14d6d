using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>A figure that is drawn inside a canvas.</summary>
[Needs(typeof(SkeletonGraphic))]
public sealed class UISkeletonGraphic : Widget
{
    [SetByCode]
    public SkeletonGraphic skeletonGraphic = null!;

    protected override void OnCreate() => skeletonGraphic = GetComponent<SkeletonGraphic>()!;

    public void LoadSkeleton(string spineName, AnimDirection animDirection, string animationName) => throw new NotImplementedException();

    public void SetGrayScale(bool enabled) => skeletonGraphic.IsGrey = enabled;
}
