/*
 * Keeps one template on display and replaces it when the developer moves on or saves a file. Step
 * handles the arrow keys in each frame, but compares file times only twice a second. Both ways end
 * in Show, which destroys the old object and creates the one at Index. Keys and Index must be set
 * before OnCreate, which shows the first template.
 */
using Engine;
using Engine.UI;

namespace Karvex.Desktop.Gallery;

/// <summary>Switches between templates with the arrow keys, and reloads the template when a template or the theme has changed.</summary>
public sealed class GalleryBrowser : Component, IStep
{
    private const double SecondsBetweenLooks = 0.5;
    private SceneObject? shown;
    private DateTime newest;
    private double nextLook;

    /// <summary>The keys of all templates that can be shown.</summary>
    public List<string> Keys { get; set; } = [];

    /// <summary>The index of the template that is shown.</summary>
    public int Index { get; set; }

    protected override void OnCreate()
    {
        newest = NewestFile();
        Show();
    }

    public void Step()
    {
        var input = World.Service<Input>();
        // A text field and a selected slider need the arrow keys themselves.
        var areArrowsFree = input.TextArea == null && World.Service<CanvasInput>().Selected?.GetComponent<Slider>() == null;
        if (input.WentDown(Key.Right) && areArrowsFree) Go(1);
        if (input.WentDown(Key.Left) && areArrowsFree) Go(-1);
        if (World.Clock.UnscaledTime < nextLook) return;
        nextLook = World.Clock.UnscaledTime + SecondsBetweenLooks;
        // Any difference counts, not just a later time, so restoring an older file also reloads
        // the template.
        if (NewestFile() is var time && time == newest) return;
        newest = time;
        Show();
    }

    private void Go(int step)
    {
        if (Keys.Count == 0) return;
        // Adding the count keeps the sum from going negative: with five keys, a step back from 0
        // gives (0 - 1 + 5) % 5 = 4.
        Index = (Index + step + Keys.Count) % Keys.Count;
        Show();
    }

    private void Show()
    {
        shown?.Destroy();
        if (Keys.Count == 0) return;
        // Refreshing comes before creating, so that the new object is built from the changed
        // files.
        World.Service<ContentSystem>().Refresh();
        shown = World.Service<Templates>().Create(Keys[Index], Object);
        if (shown?.Name == "BattleSample") shown.AddComponent<BattleSample>();
        Log.Info($"{Keys[Index]}{(shown == null ? " cannot be shown" : "")}");
    }

    private DateTime NewestFile() => Keys.Append("Assets/Prefabs/UI/Theme.xml")
        .Select(key => World.Service<ContentSystem>().Index.TryFind(key, out var file) ? File.GetLastWriteTimeUtc(file.Path) : default)
        .DefaultIfEmpty().Max();
}
