using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The base class of the windows that the login scene, the lobby and battles share.</summary>
public abstract class UICommonWindowBase : UIWindowBase
{
    /// <summary>The handler of the player's actions. Null for the dialog that the login scene opens and closes itself.</summary>
    protected IUICommonEventHandler? iUICommonEventHandler;
    protected IUICommonDataStore commonDataStore = null!;
    protected Camera? uiCamera;

    /// <summary>The size of the canvas when the scene started.</summary>
    protected Vector2 screenSize;

    public void SetDataStore(IUICommonEventHandler eventHandler, IUICommonDataStore commonDataStore, Camera? uiCamera, Vector2 screenSize) =>
        (iUICommonEventHandler, this.commonDataStore, this.uiCamera, this.screenSize) = (eventHandler, commonDataStore, uiCamera, screenSize);

    public override void PlaySound(UISoundEffectType soundEffectType) => iUICommonEventHandler?.PlaySound(soundEffectType);

    public override void BackWindow() => iUICommonEventHandler?.BackWindow(this);
}
