using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Host;

/// <summary>The week that all players are in. The first request of the next one ends it for everybody.</summary>
internal sealed class CurrentWeek
{
    /// <summary>The server's own state lies beside that of the players.</summary>
    private const int Owner = 0;

    private readonly Vault vault;
    private Chapter<Record> record = null!;

    /// <summary>As it is saved, for those who ask while others work.</summary>
    private long end;

    public CurrentWeek(Vault vault)
    {
        this.vault = vault;
        Read();
    }

    /// <summary>Also when it has not even begun, since the clock was ahead.</summary>
    public bool IsOver(long now) => now >= Volatile.Read(ref end) || Volatile.Read(ref end) > ServerCalendar.EndOfWeek(now);

    /// <returns>When the week ended that is over now; null when none is.</returns>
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
        public long end; // Unix ms.
    }
}
