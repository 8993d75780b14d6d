using Engine;
using Engine.UI;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// The lobby's controller. The files in "actions" handle the player's actions, and the files in "responses" handle the server's responses.
/// </summary>
public sealed partial class LobbyMain : GameMain, IUILobbyEventHandlerObserver, IServerLobbyResponseObserver, IStep
{
    /// <summary>The canvas that contains all windows of the lobby.</summary>
    public Canvas uiCanvas = null!;

    /// <summary>The parent of the heroes at the campfire and of the places where they stand.</summary>
    public SceneObject characterSpawnParent = null!;

    /// <summary>The duration of the summon effect before the results are shown, in seconds.</summary>
    public float summonDirectingTime = 1.5f;

    private readonly IUICommonDataStore dataStore = new UICommonDataStore();
    private readonly UILobbyEventHandler lobbyEventHandler = new();

    /// <summary>The shop window that the next shop response will open.</summary>
    private ShopWindowType shopWindowType = ShopWindowType.Normal;

    public void Step()
    {
        ReloadWhenOutdated();
        if (World.Service<Input>().WentDown(Key.Escape)) windowController.BackWindow(OnBackKeyInLobby);
    }

    private void OnBackKeyInLobby()
    {
        if (!windowController.GetWindowType<UILobbyMainWindow>()!.TryCloseSubMenu()) Confirm("GameExitDesc", World.Service<Application>().Quit);
    }

    private static string Format(string key, params object[] values) => string.Format(Text(key), values);

    /// <summary>Works like <see cref="GameMain.Confirm"/>, but takes the text itself instead of its key.</summary>
    private void Ask(string question, Action onConfirm) => windowController.OpenCommonConfirmWindow(question, onConfirm, null);
}
