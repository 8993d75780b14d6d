using System.Text.Json;
using Engine;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Protocol;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>
/// Base of the controllers of login, lobby and battle. It does what players ask for in windows that every scene has, and takes
/// the answers that every scene gets. It keeps no state: an answer goes to the stores, then windows are drawn anew.
/// </summary>
public abstract partial class GameMain : Component, IServerResponseObserver, IUICommonEventHandler
{
    public AudioSource? uiAudioBGMSource;
    public AudioSource? uiAudioEffectSource;

    /// <summary>Where battles keep the objects of their pool.</summary>
    public SceneObject? poolObjectParent;

    protected readonly UIWindowController windowController = new();
    protected readonly SoundPlayer soundPlayer = new();

    /// <summary>See <see cref="FindCommonObject"/>.</summary>
    protected CommonObject commonObject = null!;

    protected static ServerDataStore State => ServerDataStore.Instance;

    protected static ClientDataStore Data => ClientDataStore.Instance;

    protected static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    protected HttpServerConnector Server => commonObject.serverConnector;

    protected override void OnDestroy() => windowController.ForgetWindows();

    /// <summary>Downloaded content counts at once.</summary>
    /// <returns>False when it cannot be read. Only the login scene, where content changes, needs to ask.</returns>
    protected static bool LoadDesignData()
    {
        try
        {
            Data.Load();
            return true;
        }
        catch (Exception fault) when (fault is InvalidDataException or JsonException)
        {
            Log.Error($"The design data is broken: {fault.Message}");
            return false;
        }
    }

    /// <summary>The derived controller calls it when its scene starts.</summary>
    protected void FindCommonObject()
    {
        commonObject = CommonObject.FindOrCreate();
        (Server.takeEntry, Server.findLostEntry) = (InterruptedRun.TakeEntry, static () => InterruptedRun.LostEntry);
        if (commonObject.IdentityConnector.accountChooser is { } chooser)
            chooser.onShown = isShown => windowController.DarkenBehindFront(isShown ? chooser : null);
    }

    /// <summary>Texts are kept in one language only. The windows between scenes are never made anew: they change with it.</summary>
    protected void ReadTextsAnew()
    {
        Data.PreloadText();
        if (World.Scenes.FindComponent<CommonObject>(includeHidden: true) is { } common) World.Service<Templates>().Translate(common.canvas.Object);
    }

    protected static string Text(string? key) => TextManagerExtension.GetText(key);

    protected void Toast(string key) => windowController.OpenToastMessage(Text(key));

    protected void Close<T>() where T : UIWindowBase => windowController.CloseWindow<T>(isCheckOnlyBaseWindow: true);

    /// <summary>Asks first. "No" sends nothing.</summary>
    protected void Confirm(string key, Action onConfirm) => windowController.OpenCommonConfirmWindow(Text(key), onConfirm, null);
}
