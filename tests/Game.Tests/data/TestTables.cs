using Engine;
using Karvex.Data;

namespace Karvex.Tests.Data;

/// <summary>Small tables written in the test, loaded into the store.</summary>
internal static class TestTables
{
    /// <summary>Loads these tables and leaves all others empty. Gives the errors of the log.</summary>
    /// <param name="tables">File name and text; the lines may be indented.</param>
    public static List<string> Load(params (string File, string Text)[] tables)
    {
        var errors = new List<string>();
        void Note(LogLevel level, string text)
        {
            if (level == LogLevel.Error) errors.Add(text);
        }
        Log.Written += Note;
        try
        {
            ClientDataStore.Instance.Load(
                key => tables.Where(table => key.EndsWith("/" + table.File))
                    .Select(table => new TextAsset(Path.GetFileNameWithoutExtension(table.File), table.Text))
                    .FirstOrDefault());
        }
        finally
        {
            Log.Written -= Note;
        }
        return errors;
    }
}
