namespace Engine;

/// <summary>Opens addresses outside the game. They come from tables, servers and sheets, so that only harmless kinds pass.</summary>
public sealed class Browser(World world)
{
    private readonly List<string> opened = [];

    public World World { get; } = world;

    /// <summary>Hands an address to the system. Without a window nobody is asked and nothing opens.</summary>
    public Action<string>? Launch { get; set; }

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
        try
        {
            Launch?.Invoke(address);
        }
        catch (Exception fault)
        {
            Log.Error($"No program opens web pages: {fault.Message}");
        }

        return true;
    }
}
