namespace Engine;

/// <summary>Opens addresses outside the game. They come from tables, servers and sheets, so that only harmless kinds pass.</summary>
public sealed class Browser(World world)
{
    /// <summary>A wait that nobody wonders about.</summary>
    private static readonly TimeSpan unnoticed = TimeSpan.FromSeconds(0.4);

    private readonly List<string> opened = [];

    public World World { get; } = world;

    /// <summary>Hands an address to the system and tells whether something took it. Without a window nobody is asked and nothing opens.</summary>
    public Func<string, Task<bool>>? Launch { get; set; }

    /// <summary>Told the address that nothing on this machine opens, at the start of a later frame.</summary>
    public Action<string>? NotOpened { get; set; }

    /// <summary>Told when the system takes its time, at the start of a frame.</summary>
    public Action? StillOpening { get; set; }

    /// <summary>All addresses that passed, for tests and for runs without a window.</summary>
    public IReadOnlyList<string> Opened => opened;

    /// <summary>A web page: https, or http on this machine.</summary>
    public bool Open(string address) => Pass(address, WebAddress.IsSafe(address));

    /// <summary>A mail to be written, as a "mailto:" address.</summary>
    public bool OpenMail(string address) =>
        Pass(address, Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeMailto);

    private bool Pass(string address, bool isAllowed)
    {
        if (!isAllowed)
        {
            Log.Warning($"Refused to open \"{Log.Escape(address)}\".");
            return false;
        }

        opened.Add(address);
        if (Launch != null) _ = Hand(address, Launch);
        return true;
    }

    private async Task Hand(string address, Func<string, Task<bool>> launch)
    {
        try
        {
            var opening = launch(address);
            if (await Task.WhenAny(opening, Task.Delay(unnoticed)).ConfigureAwait(false) != opening) World.MainThread.Post(() => StillOpening?.Invoke());
            if (await opening.ConfigureAwait(false)) return;
        }
        catch (Exception fault)
        {
            Log.Warning($"No program opens web pages: {fault.Message}");
        }

        World.MainThread.Post(() => NotOpened?.Invoke(address));
    }
}
