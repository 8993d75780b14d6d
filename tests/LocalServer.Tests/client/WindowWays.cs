using Engine;
using Engine.UI;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Uses every control of a scene's windows, and checks that each window it opens is drawn above its opener and closes first.</summary>
/// <param name="rest">Waits until all requests are answered.</param>
internal sealed class WindowWays(World world, Action rest)
{
    /// <summary>The kinds of windows that open each other, as "opener > opened".</summary>
    public SortedSet<string> Found { get; } = [];

    public List<string> Faults { get; } = [];

    /// <summary>Opens a window and uses the control with the given index. Returns false if the window has no such control.</summary>
    public bool TryUse(GameMain scene, string template, int index)
    {
        var windows = SceneParts.WindowsOf(scene);
        windows.CloseAllWindow();
        var opener = world.Scenes.FindComponents<UIWindowBase>(includeHidden: true).Find(window => window.Object.Name == template);
        if (opener is null or { Layer: not WindowLayer.Screen }) return false;
        windows.OpenWindow(opener);
        rest();
        var controls = opener.Object.GetComponentsInChildren<Control>()
            .Where(control => control.IsInteractable && !opener.closeBtns.Contains(control))
            .DistinctBy(control => (control.Object.Name, control.Object.Parent?.Name)).ToList();
        if (!opener.IsOpened || index >= controls.Count) return false;
        var before = OpenFromTheFront();
        controls[index].Submit();
        rest();
        if (scene.Exists()) Check(windows, opener, before);
        return true;
    }

    private void Check(UIWindowController windows, UIWindowBase opener, List<UIWindowBase> before)
    {
        var drawn = OpenFromTheFront();
        foreach (var opened in drawn.Except(before))
        {
            Found.Add($"{opener.GetType().Name} > {opened.GetType().Name}");
            if (opener.IsOpened && drawn.IndexOf(opened) > drawn.IndexOf(opener))
                Faults.Add($"{opened.GetType().Name} opens below {opener.GetType().Name}");
        }

        foreach (var window in drawn.Where(window => window is { isBaseWindow: false, Layer: not WindowLayer.Notice }))
        {
            if (windows.Top != window) Faults.Add($"{window.GetType().Name} lies in front, but {windows.Top?.GetType().Name} closes first");
            windows.CloseWindow(window);
        }
    }

    private List<UIWindowBase> OpenFromTheFront() =>
    [
        .. world.Scenes.FindComponents<Canvas>().OrderByDescending(canvas => canvas.Camera?.Order).ThenByDescending(canvas => canvas.SortingOrder)
            .SelectMany(canvas => canvas.Object.Children.Reverse()).Select(made => made.GetComponent<UIWindowBase>())
            .OfType<UIWindowBase>().Where(window => window.IsOpened),
    ];
}
