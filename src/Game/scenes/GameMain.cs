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

/// <summary>The base controller of the login scene, the lobby and battles. Handles the windows and responses that these scenes share.</summary>
public abstract partial class GameMain : Component, IServerResponseObserver, IUICommonEventHandler
{
    public AudioSource? uiAudioBGMSource;
    public AudioSource? uiAudioEffectSource;

    /// <summary>The parent of the objects that battles keep in their pool.</summary>
    public SceneObject? poolObjectParent;

    protected readonly UIWindowController windowController = new();
    protected readonly SoundPlayer soundPlayer = new();

    /// <summary>Set by <see cref="FindCommonObject"/>.</summary>
    protected CommonObject commonObject = null!;

    protected static ServerDataStore State => ServerDataStore.Instance;

    protected static ClientDataStore Data => ClientDataStore.Instance;

    protected static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    protected HttpServerConnector Server => commonObject.serverConnector;

    protected override void OnDestroy() => windowController.ForgetWindows();

    /// <summary>Loads the tables. Each scene must do this before it uses them.</summary>
    /// <returns>False if the tables are corrupt. Only the login scene checks this, because only this scene downloads new tables.</returns>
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

    /// <summary>
    /// Connects this scene to the common object, which all scenes share. Derived controllers must call this before they use <see cref="Server"/>.
    /// </summary>
    protected void FindCommonObject()
    {
        commonObject = CommonObject.FindOrCreate();
        (Server.getEntry, Server.findLostEntry) = (InterruptedRun.GetOrCreateEntry, static () => InterruptedRun.LostEntry);
        if (commonObject.IdentityConnector.accountChooser is { } chooser)
            chooser.onShown = isShown => windowController.DarkenBehindFront(isShown ? chooser : null);
    }

    /// <summary>Loads the texts in the new language, because <see cref="TextManager"/> keeps only one language.</summary>
    protected void ReloadTexts()
    {
        Data.PreloadText();
        // Translate the windows of the common object here, because they aren't created again with the next scene.
        if (World.Scenes.FindComponent<CommonObject>(includeHidden: true) is { } common) World.Service<Templates>().Translate(common.canvas.Object);
    }

    protected static string Text(string? key) => TextManagerExtension.GetText(key);

    protected void Toast(string key) => windowController.OpenToastMessage(Text(key));

    protected void Close<T>() where T : UIWindowBase => windowController.CloseWindow<T>(isCheckOnlyBaseWindow: true);

    /// <summary>Asks the player to confirm an action. Nothing happens if the player declines.</summary>
    protected void Confirm(string key, Action onConfirm) => windowController.OpenCommonConfirmWindow(Text(key), onConfirm, null);
}
