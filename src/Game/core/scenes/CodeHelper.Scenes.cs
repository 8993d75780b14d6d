using Engine;

namespace Karvex.Misc;

/// <summary>Routines that change scenes. The object that runs these routines must survive the change.</summary>
public static partial class CodeHelper
{
    public const string EmptyScene = "EmptyScene";

    /// <summary>Switches to a scene from the game's content.</summary>
    public static IEnumerator<Wait> LoadSceneAsync(string sceneName, Action? startAction, Action? loadDoneAction, Action? failedAction)
    {
        var scenes = World.Current.Scenes;
        // Free the memory of the old scene before the new one needs it.
        yield return Wait.For(scenes.Load(EmptyScene));
        var load = scenes.Load(sceneName + ContentKeys.Scene);
        startAction?.Invoke();
        yield return Wait.For(load);
        (load.Succeeded ? loadDoneAction : failedAction)?.Invoke();
    }

    /// <summary>Switches to a scene that ships with the program.</summary>
    public static IEnumerator<Wait> LoadSceneAsyncNormal(string sceneName, Action? startAction, Action? loadDoneAction)
    {
        startAction?.Invoke();
        var load = World.Current.Scenes.Load(sceneName);
        while (!load.IsDone)
        {
            yield return Wait.Frame;
            Log.Info(load.Progress.ToString());
        }

        if (load.Succeeded) loadDoneAction?.Invoke();
    }
}
