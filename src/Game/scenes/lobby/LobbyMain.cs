using Engine;
using Engine.UI;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// The lobby's controller: what players ask for becomes a refusal, a window, a battle or one request to the server. Their wishes
/// are in the folder "actions", one file a topic, the server's answers in "answers".
/// </summary>
public sealed partial class LobbyMain : GameMain, IUILobbyEventHandlerObserver, IServerLobbyResponseObserver, IStep
{
    /// <summary>All windows of the lobby lie on it.</summary>
    public Canvas uiCanvas = null!;

    /// <summary>Holds the places at the camp fire, and then the heroes who stand there.</summary>
    public SceneObject characterSpawnParent = null!;

    /// <summary>How long a summon is played before its result is shown, in seconds.</summary>
    public float summonDirectingTime = 1.5f;

    private readonly IUICommonDataStore dataStore = new UICommonDataStore();
    private readonly UILobbyEventHandler lobbyEventHandler = new();

    /// <summary>Which shop the next answer fills.</summary>
    private ShopWindowType shopWindowType = ShopWindowType.Normal;

    public void Step()
    {
        KeepUpWithTime();
        if (World.Service<Input>().WentDown(Key.Escape)) windowController.BackWindow(BackFromHome);
    }

    private void BackFromHome()
    {
        if (!windowController.GetWindowType<UILobbyMainWindow>()!.TryCloseSubMenu()) Confirm("GameExitDesc", World.Service<Application>().Quit);
    }

    private static string Format(string key, params object[] values) => string.Format(Text(key), values);

    /// <summary>As <see cref="GameMain.Confirm"/>, with a text that is ready to be shown.</summary>
    private void Ask(string question, Action onConfirm) => windowController.OpenCommonConfirmWindow(question, onConfirm, null);
}
