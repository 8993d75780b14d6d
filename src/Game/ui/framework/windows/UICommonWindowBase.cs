using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>For windows that every scene has.</summary>
public abstract class UICommonWindowBase : UIWindowBase
{
    /// <summary>None for a window outside the scenes, which nobody can leave.</summary>
    protected IUICommonEventHandler? iUICommonEventHandler;
    protected IUICommonDataStore commonDataStore = null!;
    protected Camera? uiCamera;

    /// <summary>Of the canvas, so that tooltips stay on it.</summary>
    protected Vector2 screenSize;

    public void SetDataStore(IUICommonEventHandler eventHandler, IUICommonDataStore commonDataStore, Camera? uiCamera, Vector2 screenSize) =>
        (iUICommonEventHandler, this.commonDataStore, this.uiCamera, this.screenSize) = (eventHandler, commonDataStore, uiCamera, screenSize);

    public override void PlaySound(UISoundEffectType soundEffectType) => iUICommonEventHandler?.PlaySound(soundEffectType);

    public override void BackWindow() => iUICommonEventHandler?.BackWindow(this);
}
