using Engine;

namespace Brenmoor.Roulette.System;

/// <summary>Changes scenes and remembers the last five.</summary>
public static class Global
{
    private const int maxSceneHistory = 5;

    private static readonly Scene[] sceneHistory = new Scene[maxSceneHistory];
    private static int sceneHistoryPointer;

    public static Scene CurrentScene => sceneHistory[sceneHistoryPointer];

    public static void PushScene(Scene scene)
    {
        if (sceneHistoryPointer < maxSceneHistory - 1) sceneHistoryPointer++;
        else Array.Copy(sceneHistory, 1, sceneHistory, 0, maxSceneHistory - 1);
        sceneHistory[sceneHistoryPointer] = scene;
    }

    /// <summary>Removes the current scene from the history and returns it. The first scene is returned, but never removed.</summary>
    public static Scene PopScene()
    {
        var scene = CurrentScene;
        if (sceneHistoryPointer > 0) sceneHistoryPointer--;
        return scene;
    }

    public static void GoTo(Scene scene, bool push)
    {
        if (push) PushScene(scene);
        World.Current.Scenes.Load(scene.ToString());
    }

    public static void BackToPrevScene()
    {
        PopScene();
        GoTo(CurrentScene, push: false);
    }
}
