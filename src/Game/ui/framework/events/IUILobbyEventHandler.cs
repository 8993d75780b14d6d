namespace Karvex.UI;

/// <summary>Everything that the player can request in the windows of the lobby. Each topic has its own file.</summary>
/// <remarks>To add a request, add a method to this interface and to the lobby's controller. A source generator connects them.</remarks>
public partial interface IUILobbyEventHandler : IUICommonEventHandler;

/// <summary>Receives every request from the windows of the lobby. The lobby's controller is the only observer.</summary>
public interface IUILobbyEventHandlerObserver : IUILobbyEventHandler
{
    void OnClick_SummonBtn();

    void IUILobbyEventHandler.OnClick_SummonWindowBtn() => OnClick_SummonBtn();
}
