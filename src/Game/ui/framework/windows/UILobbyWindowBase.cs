using Engine;
using Karvex.Misc;

namespace Karvex.UI.Window;

public abstract class UILobbyWindowBase : UIWindowBase
{
    public IUILobbyEventHandler eventHandler = null!;
    public Camera? uiCamera;

    /// <summary>The page that the window's help button opens.</summary>
    public ContentsHelpType contentsHelpType;


    /// <summary>Hands the window's places of interest to the tutorial, once.</summary>
    public void AddTutorialFocus() => throw new NotImplementedException();

    public void InitContentsOpen() => throw new NotImplementedException();

    public void OnClick_ContentsHelpType() => throw new NotImplementedException();
}
