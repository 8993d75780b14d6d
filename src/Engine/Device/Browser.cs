namespace Engine;

/// <summary>
/// Opens addresses outside the game. Only harmless kinds are allowed, because the addresses come from tables, servers and online
/// sheets.
/// </summary>
public sealed class Browser(World world)
{
    /// <summary>The time that opening an address may take before the player is told about it.</summary>
    private static readonly TimeSpan unnoticed = TimeSpan.FromSeconds(0.4);

    private readonly List<string> opened = [];

    public World World { get; } = world;

    /// <summary>
    /// Passes an address to the system and returns whether a program has accepted it. If it is null, as without a window, no address
    /// is opened.
    /// </summary>
    public Func<string, Task<bool>>? Launch { get; set; }

    /// <summary>Called at the start of a later frame if no program on this machine opens the address. Argument: the address.</summary>
    public Action<string>? NotOpened { get; set; }

    /// <summary>Called at the start of a frame if the system takes a while to open an address.</summary>
    public Action? StillOpening { get; set; }

    /// <summary>All allowed addresses that were passed to the browser so far, for tests and for runs without a window.</summary>
    public IReadOnlyList<string> Opened => opened;

    /// <summary>Opens a web page. The address must use https, or http on this machine.</summary>
    /// <returns>Whether the address is allowed.</returns>
    public bool Open(string address) => Pass(address, WebAddress.IsSafe(address));

    /// <summary>Opens the mail program with a new mail, given as a "mailto:" address.</summary>
    /// <returns>Whether the address is allowed.</returns>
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
