using System.Numerics;
using Engine;

namespace Karvex.UI.Window;

public abstract class UIBattleWindowBase : UIWindowBase
{
    public IUIBattleEventHandler iuiBattleEventHandler = null!;
    public Camera? uiCamera;
    public Vector2 screenSize;


    public void AddTutorialFocus() => throw new NotImplementedException();

    public void ForceAddTutorialFocus() => throw new NotImplementedException();
}
