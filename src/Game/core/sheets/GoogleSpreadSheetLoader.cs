using Engine;

namespace Karvex.Misc;

/// <summary>Reads online spreadsheets, such as the announcements of the lobby.</summary>
public static class GoogleSpreadSheetLoader
{
    private const float Timeout = 30; // seconds

    public static string GetURL_GoogleSheetCSV_All(string address, string sheetId) => $"{address}/export?format=csv&gid={sheetId}";

    /// <param name="useCSV">
    /// Whether to convert comma-separated text to the format of <see cref="CSVParser"/>. Otherwise, the text is passed on unchanged.
    /// </param>
    public static void Get_GoogleSheetTSV(Component owner, string url, bool useCSV, Action<string> onSuccess, Action onError) =>
        owner.StartRoutine(Load(owner.World, url, useCSV, onSuccess, onError));

    private static IEnumerator<Wait> Load(World world, string url, bool useCSV, Action<string> onSuccess, Action onError)
    {
        var request = world.Service<HttpService>().Get(url, Timeout);
        yield return Wait.For(request);
        var text = !request.Succeeded ? null : useCSV ? SheetText.ToTable(request.Text) : request.Text;
        if (text == null) onError();
        else onSuccess(text);
    }
}
