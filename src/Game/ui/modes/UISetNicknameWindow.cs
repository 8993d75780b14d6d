/*
 * Gives this window its own type, with its behaviour inherited from UICommonWindowBase.
 */
namespace Karvex.UI.Window;

public sealed class UISetNicknameWindow : UICommonWindowBase;
