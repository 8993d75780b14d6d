using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Base class of tests in which the program ends and starts again with what it has saved.</summary>
public abstract class InterruptedBattleTests : ModeTests, IDisposable
{
    private string? folder;

    protected InterruptedBattleTests() : base("Window") => SkipTutorials();

    protected override string DataFolder => folder ??= Directory.CreateTempSubdirectory("karvex-interrupted").FullName;

    protected string Settings => Path.Combine(DataFolder, "settings.json");

    public new void Dispose()
    {
        Flush();
        base.Dispose();
        Directory.Delete(DataFolder, recursive: true);
    }

    private void Flush() => Client.World.Service<KeyValueStore>().Flush();

    protected void Restart()
    {
        Flush();
        Restart(File.ReadAllText(Settings));
    }

    /// <param name="settings">The content of the settings file when the program ended.</param>
    protected void Restart(string settings)
    {
        (Find<BattleMain>()?.Object ?? Find<LobbyMain>()!.Object).Destroy();
        Wait(0.1f);
        ForgetBattle();
        Flush();
        File.WriteAllText(Settings, settings);
        Client.World.Provide(new KeyValueStore(Client.World));
        ClientLocalDataStore.Destroy();
        ServerDataStore.Destroy();
        ChooseServer();
        Client.SignIn("fighter");
        Start();
    }

    /// <summary>Closes everything that the lobby shows first, and waits for the question whether to continue the interrupted battle.</summary>
    protected UIOptionalConfirmWindow AwaitQuestion()
    {
        Client.World.StepUntil(() =>
        {
            if (Find<UIOptionalConfirmWindow>() is { IsOpened: true }) return true;
            Client.World.Scenes.FindComponents<UILobbyWindowBase>().Find(window => window.IsOpened && !window.isBaseWindow)?.OnBackKey();
            return false;
        });
        return Find<UIOptionalConfirmWindow>()!;
    }

    protected void GoOn()
    {
        AwaitQuestion().OnClick_Confirm();
        Client.World.StepUntil(() => Find<BattleMain>() != null);
        Wait(2);
    }
}
