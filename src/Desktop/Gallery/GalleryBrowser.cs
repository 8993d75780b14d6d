using Engine;
using Engine.UI;

namespace Karvex.Desktop.Gallery;

/// <summary>Goes through the templates with the arrow keys, and shows one anew when a file has changed.</summary>
public sealed class GalleryBrowser : Component, IStep
{
    private const double SecondsBetweenLooks = 0.5;
    private readonly List<string> keys = [];
    private SceneObject? shown;
    private int index;
    private DateTime newest;
    private double nextLook;

    /// <summary>A key, or the end of one without its ending.</summary>
    public string? Wanted { get; set; }

    protected override void OnCreate()
    {
        keys.AddRange(World.Service<ContentSystem>().Index.Keys
            .Where(key => key.StartsWith("Assets/Prefabs/UI/", StringComparison.Ordinal) && key.EndsWith(ContentKeys.Template, StringComparison.Ordinal)).Order());
        index = Math.Max(0, keys.FindIndex(key => Wanted != null && key.EndsWith($"/{Wanted}{ContentKeys.Template}", StringComparison.Ordinal)));
        newest = NewestFile();
        Show();
    }

    public void Step()
    {
        var input = World.Service<Input>();
        var isTyping = input.TextArea != null;
        if (input.WentDown(Key.Right) && !isTyping) Go(1);
        if (input.WentDown(Key.Left) && !isTyping) Go(-1);
        if (World.Clock.UnscaledTime < nextLook) return;
        nextLook = World.Clock.UnscaledTime + SecondsBetweenLooks;
        if (NewestFile() is var time && time == newest) return;
        newest = time;
        Show();
    }

    private void Go(int step)
    {
        if (keys.Count == 0) return;
        index = (index + step + keys.Count) % keys.Count;
        Show();
    }

    private void Show()
    {
        shown?.Destroy();
        if (keys.Count == 0) return;
        World.Service<ContentSystem>().Refresh();
        shown = World.Service<Templates>().Create(keys[index], Object);
        if (shown?.Name == "BattleSample") shown.AddComponent<BattleSample>();
        Log.Info($"{keys[index]}{(shown == null ? " cannot be shown" : "")}");
    }

    private DateTime NewestFile() => keys.Append("Assets/Prefabs/UI/Theme.xml")
        .Select(key => World.Service<ContentSystem>().Index.TryFind(key, out var file) ? File.GetLastWriteTimeUtc(file.Path) : default)
        .DefaultIfEmpty().Max();
}
