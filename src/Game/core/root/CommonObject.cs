using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server;
using Karvex.UI.Window;

namespace Karvex.Global;

/// <summary>An object that survives scene changes. It holds the server connections and everything that is shown between scenes.</summary>
public sealed class CommonObject : Component
{
    private const string TemplateKey = "Assets/Prefabs/Lobby/" + nameof(CommonObject) + ContentKeys.Template;
    private const string TouchEffectKey = "Assets/Prefabs/Battle/VisualEffect/Effect_UI_TouchEffect" + ContentKeys.Template;
    public const string LoginScene = "Scene_Login";
    public const string LobbyScene = "Scene_Lobby";

    public Canvas canvas = null!;
    public UILoadingWindow loadingWindow = null!;
    public Camera camera = null!;
    public UIServerBlockerWindow serverBlockerWindow = null!;
    public SocketChatClient chatConnector = null!;
    public HttpServerConnector serverConnector = null!;

    /// <summary>Seconds after which the loading window stops waiting for missing pictures, because a scene may keep showing new ones.</summary>
    private const double LongestUncovering = 2;

    private Routine? change;
    private Routine? covering;
    private Routine? preparing;
    private string? changingTo;
    private (string Scene, bool HidesLoading)? next;

    /// <summary>Notices from the game's operator that haven't been visible long enough yet. The next scene shows them again.</summary>
    public Queue<string> NoticeMessages { get; } = [];

    [SetByCode]
    public IdentityConnector IdentityConnector { get; private set; } = null!;

    [SetByCode]
    public TouchEffect? TouchEffect { get; private set; }

    /// <summary>Whether the loading window is still fading in. The old scene must stay until then, because it is still visible.</summary>
    private bool IsFadingIn => World.Service<Renderer>().Painter != null && !loadingWindow.fade.IsOpen;

    public static CommonObject FindOrCreate() =>
        World.Current.Scenes.FindComponent<CommonObject>(includeHidden: true)
        ?? ResourceLoader.Instantiate(TemplateKey)?.GetComponent<CommonObject>()
        ?? throw new InvalidDataException($"{TemplateKey} is missing or broken, and nothing works without it.");

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        // Fit the canvas first, because the windows take their size from it.
        canvas.Fit();
        loadingWindow.Init();
        loadingWindow.Object.IsActive = false;
        camera.Object.IsActive = true;
        serverBlockerWindow.Init();
        IdentityConnector = GetComponent<IdentityConnector>() ?? Object.AddComponent<IdentityConnector>();
        TouchEffect = ResourceLoader.CreatePrefab<TouchEffect>(TouchEffectKey, canvas.Object);
        if (TouchEffect != null) TouchEffect.uiCamera = camera;
        if (World.Service<Renderer>().Painter != null) StartRoutine(CodeHelper.ReadTemplatesAhead());
        serverConnector.onRequested = () => ShowBlockerWindow(true);
        serverConnector.onResponeded = () => ShowBlockerWindow(false);
    }

    public void ShowBlockerWindow(bool isActive) => serverBlockerWindow.Show(isActive);

    /// <summary>Shows or hides the loading window. Hiding waits until everything behind the window can be drawn.</summary>
    public void ShowLoadingWindow(bool isActive)
    {
        covering?.Stop();
        if (World.Service<Renderer>().Painter is { } painter && (isActive || loadingWindow.Object.IsActive))
            covering = StartRoutine(isActive ? Cover(painter) : Uncover(painter));
        if (isActive || covering == null) loadingWindow.Object.IsActive = isActive;
    }

    /// <summary>Switches to a scene from the game's content. If a change to another scene is still running, this one starts afterwards.</summary>
    /// <param name="sceneName">The name of the scene's file, without its extension.</param>
    /// <param name="hideLoadingWindow">Whether to hide the loading window afterwards. If not, the new scene's controller must hide it.</param>
    public void LoadScene(string sceneName, bool hideLoadingWindow)
    {
        if (change is { IsDone: false })
        {
            if (sceneName != changingTo) next = (sceneName, hideLoadingWindow);
            return;
        }

        changingTo = sceneName;
        ShowLoading();
        IdentityConnector.Finalze();
        change = StartRoutine(Change(sceneName, hideLoadingWindow));
    }

    /// <summary>Switches to a scene that ships with the program. Cancels any scene change that is still running.</summary>
    public void LoadSceneNormal(string sceneName)
    {
        change?.Stop();
        next = null;
        changingTo = sceneName;
        change = StartRoutine(ChangeNormal(sceneName));
    }

    /// <summary>Waits until the loading window itself has been drawn. From then on, frames are drawn without waiting for missing pictures.</summary>
    private static IEnumerator<Wait> Cover(Painter painter)
    {
        yield return Wait.EndOfFrame;
        painter.FirstSight = FirstSight.Covered;
    }

    private IEnumerator<Wait> Uncover(Painter painter)
    {
        painter.FirstSight = FirstSight.Covered;
        for (var end = World.Clock.UnscaledTime + LongestUncovering; World.Clock.UnscaledTime < end;)
        {
            yield return Wait.EndOfFrame;
            if (!painter.IsIncomplete && loadingWindow.IsFull) break;
        }

        painter.FirstSight = FirstSight.FadesIn;
        loadingWindow.Object.IsActive = false;
        preparing?.Stop();
        preparing = StartRoutine(CodeHelper.PrepareWindows(painter));
    }

    private IEnumerator<Wait> Change(string sceneName, bool hideLoadingWindow)
    {
        var hasFailed = false;
        if (IsFadingIn) yield return Wait.Until(() => !IsFadingIn);
        yield return Wait.For(CodeHelper.LoadSceneAsync(sceneName, null, () =>
        {
            camera.Object.IsActive = true;
            loadingWindow.SetProgress(1);
            if (hideLoadingWindow) ShowLoadingWindow(false);
        }, () => hasFailed = true));
        // Return to the login scene if the scene can't be loaded, so that the player can at least sign in again.
        if (!StartNext() && hasFailed) LoadSceneNormal(LoginScene);
    }

    private IEnumerator<Wait> ChangeNormal(string sceneName)
    {
        ShowLoading();
        if (IsFadingIn) yield return Wait.Until(() => !IsFadingIn);
        yield return Wait.For(CodeHelper.LoadSceneAsyncNormal(sceneName, null, () =>
        {
            loadingWindow.SetProgress(1);
            ShowLoadingWindow(false);
        }));
        StartNext();
    }

    private bool StartNext()
    {
        change = null;
        if (next is not var (scene, hidesLoading)) return false;
        next = null;
        LoadScene(scene, hidesLoading);
        return true;
    }

    private void ShowLoading()
    {
        camera.Object.IsActive = true;
        loadingWindow.SetProgress(0);
        ShowLoadingWindow(true);
    }
}
