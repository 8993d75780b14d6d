using Engine;

namespace Karvex.Misc;

/// <summary>Shows a figure's ghost trail while one particular animation is playing.</summary>
[Needs(typeof(GhostTrail))]
public sealed class SpineGhostToggle : Component
{
    public string triggerAnimName = "skill";

    private SkeletonPlayer skeleton = null!;
    private GhostTrail ghost = null!;

    protected override void OnCreate()
    {
        skeleton = GetComponent<SkeletonPlayer>()!;
        ghost = GetComponent<GhostTrail>()!;
        ghost.Enabled = false;
        skeleton.Started += name => Toggle(name, true);
        skeleton.Completed += name => Toggle(name, false);
        skeleton.Interrupted += name => Toggle(name, false);
        skeleton.Ended += name => Toggle(name, false);
    }

    /// <summary>Checks which animation is playing, because the figure raised no events while it was hidden.</summary>
    protected override void OnEnabled() => ghost.Enabled = skeleton.AnimationName == triggerAnimName;

    private void Toggle(string animName, bool isOn)
    {
        if (animName == triggerAnimName) ghost.Enabled = isOn;
    }
}
