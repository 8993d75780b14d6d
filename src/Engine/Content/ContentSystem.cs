using Engine.UI;

namespace Engine;

/// <summary>Loads assets by their key. Each asset is read once and then shared.</summary>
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

    /// <summary>Loads an asset and keeps it in memory. Returns null if the asset is missing, corrupt or of another type.</summary>
    public T? Load<T>(string key) where T : class, IAsset<T>
    {
        if (Find<T>(key) is not { } entry) return null;
        entry.IsKept = true;
        return (T)entry.Asset;
    }

    /// <summary>Returns the sprite with this name from an atlas, or null.</summary>
    public Sprite? FindSprite(string atlas, string name) =>
        Load<Atlas>(ContentKeys.Atlas(atlas)) is { } found && found.TryFind(name, out var sprite) ? sprite : null;

    /// <summary>Returns the sprites for the states of a control, or null. Their names end in the state, such as "_pressed".</summary>
    public Skin? FindSkin(string atlas, string name)
    {
        return (Find("_normal") ?? Find("_off")) is { } normal ? new(normal, Find("_hover"), Find("_pressed"), Find("_disabled"), Find("_on")) : null;

        Sprite? Find(string state) => FindSprite(atlas, name + state);
    }

    /// <summary>
    /// Loads an asset that ships with the program, such as "Data/TextData". Returns null if the asset is missing or corrupt, and throws if
    /// it is of another type.
    /// </summary>
    public T? LoadResource<T>(string path) where T : class, IAsset<T>
    {
        if (Index.Rules.KeyOfResource(path) is not { } key || !Index.TryFind(key, out var file)) return null;
        if (!T.CanRead(file.Ending)) throw new InvalidCastException($"Resource '{path}' is no {typeof(T).Name}.");
        return Load<T>(key);
    }

    public ContentHandle<T> LoadAsync<T>(string key) where T : class, IAsset<T> => new(this, key);

    /// <summary>Loads all assets of this type that have the label.</summary>
    public IEnumerable<(string Key, T Asset)> LoadAll<T>(string label) where T : class, IAsset<T>
    {
        foreach (var key in Index.KeysOf(label))
            if (Load<T>(key) is { } asset) yield return (key, asset);
    }

    /// <summary>Must be called after files have changed, for example after a download.</summary>
    /// <param name="added">Folders to add. Their files replace files with the same keys.</param>
    public void Refresh(params IEnumerable<string> added)
    {
        library = new(new ContentIndex([.. Index.Folders, .. added]));
        World.FindService<Templates>()?.Forget();
    }

    /// <summary>Loads an asset that can be released with <see cref="Forget{T}"/>.</summary>
    internal T? Borrow<T>(string key) where T : class, IAsset<T> => Find<T>(key)?.Asset as T;

    /// <summary>
    /// Releases an asset that was loaded with <see cref="Borrow{T}"/>, unless it was also loaded with <see cref="Load{T}"/>.
    /// </summary>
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
            // Catch all exceptions, because libraries can throw any kind of exception when they read a corrupt file.
            library.Damaged[place] = written;
            Log.Error(fault is InvalidDataException or IOException ? fault.Message : $"{file.Path}: this file is damaged: {fault}");
            return null;
        }
    }
}
