using System.Numerics;
using Engine;

namespace Karvex.UI.Window;

/// <summary>For windows that every scene has.</summary>
public abstract class UICommonWindowBase : UIWindowBase
{
    public IUICommonEventHandler? iUICommonEventHandler;
    public Camera? uiCamera;

    /// <summary>Of the canvas, so that tooltips stay on it.</summary>
    public Vector2 screenSize;
}
