namespace Karvex.UI;

/// <summary>All that a player can ask for in a window of the lobby; one file a topic. A new wish is one line there and a method
/// of the lobby's controller: the relay between them is written by the compiler.</summary>
public partial interface IUILobbyEventHandler : IUICommonEventHandler;

/// <summary>Hears every wish. The lobby's controller is the only one.</summary>
public interface IUILobbyEventHandlerObserver : IUILobbyEventHandler
{
    void OnClick_SummonBtn();

    void IUILobbyEventHandler.OnClick_SummonWindowBtn() => OnClick_SummonBtn();
}
