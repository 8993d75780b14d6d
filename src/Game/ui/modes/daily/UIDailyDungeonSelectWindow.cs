namespace Karvex.UI.Window;

public sealed class UIDailyDungeonSelectWindow : UILobbyWindowBase;
