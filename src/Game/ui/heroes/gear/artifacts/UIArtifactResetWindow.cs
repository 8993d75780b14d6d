namespace Karvex.UI.Window;

public sealed class UIArtifactResetWindow : UILobbyWindowBase;
