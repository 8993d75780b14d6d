using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UIRuneRandomBoxRateWindow : UILobbyWindowBase
{
    public int boxId;
    public RandomBoxType randomBoxType;
}
