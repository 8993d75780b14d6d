namespace Karvex.UI;

/// <summary>The player's actions in the windows of the lobby. Each topic has its own file.</summary>
/// <remarks>To add an action, add a method to this interface and to the lobby's controller. A source generator connects them.</remarks>
public partial interface IUILobbyEventHandler : IUICommonEventHandler;

/// <summary>Receives the player's actions from the windows of the lobby. The lobby's controller is the only observer.</summary>
public interface IUILobbyEventHandlerObserver : IUILobbyEventHandler
{
    void OnClick_SummonBtn();

    void IUILobbyEventHandler.OnClick_SummonWindowBtn() => OnClick_SummonBtn();
}
