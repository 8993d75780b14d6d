/*
 * Streams a file from a web address to disk and checks its length on the way and at the end. The
 * caller's token and a timer that restarts with each chunk share one cancellation source. A
 * failure leaves the partial file behind.
 */
namespace Engine;

internal static class FileDownload
{
    /// <summary>The time without received data after which the connection counts as lost.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(30);

    private static readonly HttpClient Client = HttpService.MakeClient(followRedirects: true);

    /// <summary>Downloads a file. Throws unless exactly <paramref name="size"/> bytes arrive.</summary>
    public static async Task Run(string url, string file, long size, Action<int> received, CancellationToken stop)
    {
        using var silence = CancellationTokenSource.CreateLinkedTokenSource(stop);
        silence.CancelAfter(LongestSilence);
        // Returns after the headers, so the body is streamed instead of buffered in memory, where
        // the client's size limit would apply.
        using var response = await Client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, silence.Token);
        response.EnsureSuccessStatusCode();
        await using var source = await response.Content.ReadAsStreamAsync(silence.Token);
        await using var target = File.Create(file);
        var buffer = new byte[64 * 1024];
        while (await source.ReadAsync(buffer, silence.Token) is var count and > 0)
        {
            // Checked before writing: with a size of 100 and 90 bytes stored, a chunk of 20 throws
            // and the file stays at 90.
            if (target.Length + count > size) throw new InvalidDataException($"More than the announced {size} bytes arrived.");
            await target.WriteAsync(buffer.AsMemory(0, count), silence.Token);
            received(count);
            silence.CancelAfter(LongestSilence);
        }

        if (target.Length != size) throw new InvalidDataException($"Expected {size} bytes, {target.Length} arrived.");
    }
}
