namespace Karvex.UI.Window;

public sealed class UIPeriodicDailyQuestWindow : UILobbyWindowBase
{
    public int passedDay;
}
