/*
 * Supplies only a distinct window type; its behaviour comes from UILoginWindowBase.
 */
namespace Karvex.UI.Window;

public sealed class UIAgreeTermOfUseWindow : UILoginWindowBase;
