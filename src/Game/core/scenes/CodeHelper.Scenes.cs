using Engine;

namespace Karvex.Misc;

/// <summary>Scene changes as routines of an object that outlives them.</summary>
public static partial class CodeHelper
{
    public const string EmptyScene = "EmptyScene";

    /// <summary>Changes to a scene of the content by way of an empty one, so that the old scene's things are gone before the
    /// new one needs room. A scene that cannot be loaded leaves one line in the log and ends in <paramref name="failedAction"/>.</summary>
    public static IEnumerator<Wait> LoadSceneAsync(string sceneName, Action? startAction, Action? loadDoneAction, Action? failedAction)
    {
        var scenes = World.Current.Scenes;
        yield return Wait.For(scenes.Load(EmptyScene));
        var load = scenes.Load(sceneName + ContentKeys.Scene);
        startAction?.Invoke();
        yield return Wait.For(load);
        (load.Succeeded ? loadDoneAction : failedAction)?.Invoke();
    }

    /// <summary>Changes to a scene that ships with the program.</summary>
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
