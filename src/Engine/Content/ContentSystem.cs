using Engine.UI;

namespace Engine;

/// <summary>Loads assets by key. Each is read once and then shared by all who ask.</summary>
public sealed class ContentSystem
{
    private ContentLibrary library;

    public ContentSystem(World world) : this(world, world.Options.Library ?? new(new ContentIndex(ContentFolders.Find()))) { }

    public ContentSystem(World world, ContentIndex index) : this(world, new ContentLibrary(index)) { }

    private ContentSystem(World world, ContentLibrary library)
    {
        World = world;
        this.library = library;
    }

    public World World { get; }

    public ContentIndex Index => library.Index;

    /// <summary>The asset, or nothing when the key is unknown or stands for something else. It stays loaded.</summary>
    public T? Load<T>(string key) where T : class, IAsset<T>
    {
        if (Find<T>(key) is not { } entry) return null;
        entry.IsKept = true;
        return (T)entry.Asset;
    }

    /// <summary>A sprite by its atlas's name and its own.</summary>
    public Sprite? FindSprite(string atlas, string name) =>
        Load<Atlas>(ContentKeys.Atlas(atlas)) is { } found && found.TryFind(name, out var sprite) ? sprite : null;

    /// <summary>A control's pictures: sprites that begin alike and end in the name of the state.</summary>
    public Skin? FindSkin(string atlas, string name)
    {
        return (Find("_normal") ?? Find("_off")) is { } normal ? new(normal, Find("_hover"), Find("_pressed"), Find("_disabled"), Find("_on")) : null;

        Sprite? Find(string state) => FindSprite(atlas, name + state);
    }

    /// <summary>An asset that ships with the program, by its own path such as "Data/TextData". Nothing when there is none;
    /// one of another kind is a failure.</summary>
    public T? LoadResource<T>(string path) where T : class, IAsset<T>
    {
        if (Index.Rules.KeyOfResource(path) is not { } key || !Index.TryFind(key, out var file)) return null;
        if (!T.CanRead(file.Ending)) throw new InvalidCastException($"Resource '{path}' is no {typeof(T).Name}.");
        return Load<T>(key);
    }

    public ContentHandle<T> LoadAsync<T>(string key) where T : class, IAsset<T> => new(this, key);

    /// <summary>All assets of a kind that carry the label.</summary>
    public IEnumerable<(string Key, T Asset)> LoadAll<T>(string label) where T : class, IAsset<T>
    {
        foreach (var key in Index.KeysOf(label))
            if (Load<T>(key) is { } asset) yield return (key, asset);
    }

    /// <summary>After files have changed, such as by a download: later loads see the new content.</summary>
    /// <param name="added">Folders to lay over those before.</param>
    public void Refresh(params IEnumerable<string> added)
    {
        library = new(new ContentIndex([.. Index.Folders, .. added]));
        World.FindService<Templates>()?.Forget();
    }

    /// <summary>Reads an asset that can be given back by <see cref="Forget{T}"/>.</summary>
    internal T? Borrow<T>(string key) where T : class, IAsset<T> => Find<T>(key)?.Asset as T;

    /// <summary>Lets go of a borrowed asset, unless somebody has loaded it to stay.</summary>
    internal void Forget<T>(string key) where T : class, IAsset<T>
    {
        if (Index.TryFind(key, out var file) && library.Assets.TryGetValue((file.Path, typeof(T)), out var entry) && !entry.IsKept)
            library.Assets.Remove((file.Path, typeof(T)));
    }

    private LoadedAsset? Find<T>(string key) where T : class, IAsset<T>
    {
        if (!Index.TryFind(key, out var file) || !T.CanRead(file.Ending)) return null;
        var place = (file.Path, typeof(T));
        if (library.Assets.TryGetValue(place, out var known)) return known;
        var written = file.Written;
        if (library.Damaged.TryGetValue(place, out var damaged) && damaged == written) return null;
        try
        {
            return library.Assets[place] = new(T.Read(file, this));
        }
        catch (Exception fault)
        {
            // A damaged file makes a library that reads it fail in any way.
            library.Damaged[place] = written;
            Log.Error(fault is InvalidDataException or IOException ? fault.Message : $"{file.Path}: this file is damaged: {fault}");
            return null;
        }
    }
}
