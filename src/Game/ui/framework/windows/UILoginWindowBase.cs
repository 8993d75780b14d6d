using System.Numerics;
using Engine;

namespace Karvex.UI.Window;

public abstract class UILoginWindowBase : UIWindowBase
{
    public IUILoginEventHandler iuiLoginEventHandler = null!;

}
