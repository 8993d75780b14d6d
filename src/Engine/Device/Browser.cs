namespace Engine;

/// <summary>Opens web pages and emails in other programs. Unsafe addresses are refused.</summary>
public sealed class Browser(World world)
{
    /// <summary>The time after which the player is told that a web page or an email is still being opened.</summary>
    private static readonly TimeSpan unnoticed = TimeSpan.FromSeconds(0.4);

    private readonly List<string> opened = [];

    public World World { get; } = world;

    /// <summary>
    /// Passes an address to the operating system and returns whether a program has opened it. If null, addresses are only recorded.
    /// </summary>
    public Func<string, Task<bool>>? Launch { get; set; }

    /// <summary>Called on the main thread if no program on this machine could open a web page or an email. Argument: the address.</summary>
    public Action<string>? NotOpened { get; set; }

    /// <summary>Called on the main thread if opening a web page or an email takes longer than usual.</summary>
    public Action? StillOpening { get; set; }

    /// <summary>All addresses that the game has asked to open, except refused ones. Meant for tests and for runs without a window.</summary>
    public IReadOnlyList<string> Opened => opened;

    /// <summary>Opens a web page. Returns false if the address is refused. Only https is allowed, and http on this machine.</summary>
    public bool Open(string address) => Pass(address, WebAddress.IsSafe(address));

    /// <summary>Opens a new email in the player's mail program. Returns false if the address doesn't start with "mailto:".</summary>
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
