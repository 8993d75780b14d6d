using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>The ways to sign in.</summary>
public sealed class UISelectPlatformWindow : UILoginWindowBase
{
    public SceneObject grid = null!;

    private readonly List<UISelectPlatformSlot> slots = [];
    private readonly List<PlatformType> platformTypes = [PlatformType.GOOGLE, PlatformType.APPLE, PlatformType.GUEST];

    /// <summary>
    /// Does nothing, because without this window the title screen would wait for a touch without asking for one.
    /// </summary>
    public override void OnBackKey() { }

    public override void Refresh()
    {
        UIHelper.CreateSlot(nameof(UISelectPlatformSlot), slots, grid, 1, platformTypes.Count);
        UIHelper.ShowSlots(slots, platformTypes, (slot, platform) => slot.SetSlot(platform, OnClickPlatformBtn));
    }

    public void OnClickPlatformBtn(PlatformType platformType) => iuiLoginEventHandler.OnClick_PlatformBtn(platformType);
}
