/*
 * Holds the data store and event handler that login windows work with, and forwards sounds and
 * back requests to that handler, so SetDataStore must be called before either is used.
 */
using Karvex.Misc;

namespace Karvex.UI.Window;

public abstract class UILoginWindowBase : UIWindowBase
{
    protected IUICommonDataStore commonDataStore = null!;
    protected IUILoginEventHandler iuiLoginEventHandler = null!;

    public void SetDataStore(IUICommonDataStore commonDataStore, IUILoginEventHandler loginEventHandler) =>
        (this.commonDataStore, iuiLoginEventHandler) = (commonDataStore, loginEventHandler);

    public override void PlaySound(UISoundEffectType soundEffectType) => iuiLoginEventHandler.PlaySound(soundEffectType);

    public override void BackWindow() => iuiLoginEventHandler.BackWindow(this);
}
