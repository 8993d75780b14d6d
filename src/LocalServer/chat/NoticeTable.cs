using Engine;

namespace Karvex.LocalServer.Chat;

/// <summary>Loads the chat's timed notices from "notices.csv" in the server's folder, and reloads them whenever the file changes.</summary>
internal sealed class NoticeTable : IDisposable
{
    private static readonly TimeSpan pause = TimeSpan.FromSeconds(2);

    private readonly string path;
    private readonly ChatServer chat;
    private readonly Timer timer;
    private DateTime read;

    public NoticeTable(string folder, ChatServer chat)
    {
        (path, this.chat) = (Path.Combine(folder, "notices.csv"), chat);
        timer = new Timer(_ => Follow());
        Follow();
    }

    public void Dispose() => timer.DisposeAsync().AsTask().Wait();

    private void Follow()
    {
        try
        {
            // GetLastWriteTimeUtc returns the year 1601 if the file is missing, so a deleted file counts as changed.
            var written = File.GetLastWriteTimeUtc(path);
            if (written != read) chat.SetNotices(File.Exists(path) ? Read(path) : []);
            read = written;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The notices cannot be read: {fault.Message}");
        }

        timer.Change(pause, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Reads the notices. Leaves out notices with an invalid date, because the chat would show them at the wrong time.</summary>
    private static List<TimedNotice> Read(string path) =>
        CSVParser.Read<TimedNotice>(new TextAsset(path, File.ReadAllText(path)), "|")
            .FindAll(static notice => notice.StartTime != default && notice.EndTime != default);
}
