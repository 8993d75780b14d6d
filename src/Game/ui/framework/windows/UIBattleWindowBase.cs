using System.Numerics;
using Engine;
using Karvex.Misc;

namespace Karvex.UI.Window;

public abstract class UIBattleWindowBase : UIWindowBase
{
    protected IUIBattleDataStore battleDataStore = null!;
    protected IUICommonDataStore commonDataStore = null!;
    protected IUIBattleEventHandler iuiBattleEventHandler = null!;
    protected Camera? uiCamera;
    protected Vector2 screenSize;

    public void SetDataStore(IUIBattleDataStore battleDataStore, IUICommonDataStore commonDataStore,
        IUIBattleEventHandler iuiBattleEventHandler, Camera? uiCamera, Vector2 screenSize)
    {
        (this.battleDataStore, this.commonDataStore) = (battleDataStore, commonDataStore);
        (this.iuiBattleEventHandler, this.uiCamera, this.screenSize) = (iuiBattleEventHandler, uiCamera, screenSize);
    }

    public override void PlaySound(UISoundEffectType soundEffectType) => iuiBattleEventHandler.PlaySound(soundEffectType);

    /// <summary>Closes the window through the battle's controller, which removes it from the stack.</summary>
    public override void CloseStackWindow() => iuiBattleEventHandler.CloseStackWindow(this);

    public override void BackWindow() => iuiBattleEventHandler.BackWindow(this);

    /// <summary>Lets tutorials point at the window's controls. Later calls do nothing.</summary>
    public void AddTutorialFocus() => AddTutorialFocus(iuiBattleEventHandler);

    /// <summary>Lets tutorials point at new controls. Call this if the window creates controls after <see cref="AddTutorialFocus()"/>.</summary>
    public void ForceAddTutorialFocus() => ForceAddTutorialFocus(iuiBattleEventHandler);
}
