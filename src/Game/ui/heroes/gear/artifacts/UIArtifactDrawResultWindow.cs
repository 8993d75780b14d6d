namespace Karvex.UI.Window;

public sealed class UIArtifactDrawResultWindow : UILobbyWindowBase;
