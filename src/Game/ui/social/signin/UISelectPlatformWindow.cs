using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose how to sign in.</summary>
public sealed class UISelectPlatformWindow : UILoginWindowBase
{
    public SceneObject grid = null!;

    private readonly List<UISelectPlatformSlot> slots = [];
    private readonly List<PlatformType> platformTypes = [PlatformType.GOOGLE, PlatformType.APPLE, PlatformType.GUEST];

    /// <summary>Ignores the back key, because the title screen behind this window doesn't show how to continue.</summary>
    public override void OnBackKey() { }

    public override void Refresh()
    {
        UIHelper.CreateSlot(nameof(UISelectPlatformSlot), slots, grid, 1, platformTypes.Count);
        UIHelper.ShowSlots(slots, platformTypes, (slot, platform) => slot.SetSlot(platform, OnClickPlatformBtn));
    }

    public void OnClickPlatformBtn(PlatformType platformType) => iuiLoginEventHandler.OnClick_PlatformBtn(platformType);
}
