namespace Karvex.UI.Window;

public sealed class UIBattleGroundRewardInfoWindow : UILobbyWindowBase;
