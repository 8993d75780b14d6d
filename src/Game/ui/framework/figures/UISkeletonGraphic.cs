using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>An animated figure that is drawn inside a canvas.</summary>
[Needs(typeof(SkeletonGraphic))]
public sealed class UISkeletonGraphic : Widget
{
    private SkeletonGraphic? graphic;

    public SkeletonGraphic skeletonGraphic => graphic ??= GetComponent<SkeletonGraphic>()!;

    public void LoadSkeleton(string spineName, AnimDirection animDirection, string animationName)
    {
        var player = GetComponent<SkeletonPlayer>()!;
        player.Data = ResourceLoader.LoadCharacterSkeletonDataAsset(spineName + animDirection.GetSpineNamePostfix());
        // Mirror the figure if it faces left, because the pictures for both sides face right.
        player.InitiallyFlipped = animDirection == AnimDirection.LEFT;
        player.Initialize();
        if (player.Data != null) player.SetAnimation(0, animationName, true);
    }

    public void SetGrayScale(bool enabled) => skeletonGraphic.IsGrey = enabled;
}
