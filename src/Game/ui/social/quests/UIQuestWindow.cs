namespace Karvex.UI.Window;

public sealed class UIQuestWindow : UILobbyWindowBase;
