using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Host;

/// <summary>The current week, which is the same for all players. The first request after its end starts the next week.</summary>
internal sealed class CurrentWeek
{
    /// <summary>The owner id under which the vault saves the server's own state. The state of players and guilds has other ids.</summary>
    private const int Owner = 0;

    private readonly Vault vault;
    private Chapter<Record> record = null!;

    /// <summary>
    /// The saved end of the week, in Unix milliseconds. Use this field only with <see cref="Volatile"/>, because several threads access it.
    /// </summary>
    private long end;

    public CurrentWeek(Vault vault)
    {
        this.vault = vault;
        Read();
    }

    /// <summary>Whether the saved week isn't the current one, because it is over or the clock was set back.</summary>
    public bool IsOver(long now) => now >= Volatile.Read(ref end) || Volatile.Read(ref end) > ServerCalendar.EndOfWeek(now);

    /// <summary>
    /// Begins the week that contains <paramref name="now"/>. Returns the end of the previous week, or null if there was none or the clock was set
    /// back.
    /// </summary>
    public long? Renew(long now)
    {
        long? ended = record.Content.end is > 0 and var last && now >= last ? last : null;
        record.Content.end = ServerCalendar.EndOfWeek(now);
        return ended;
    }

    public IEnumerable<Row> FindChanges() =>
        record.FindChange(Owner) is { } change ? [change.Then(() => Volatile.Write(ref end, record.Seen.end))] : [];

    public void Undo() => record.Undo();

    public void Read()
    {
        record = new Chapter<Record>("Week", name => vault.Read(Owner, name));
        Volatile.Write(ref end, record.Content.end);
    }

    private sealed class Record
    {
        public long end; // Unix milliseconds.
    }
}
