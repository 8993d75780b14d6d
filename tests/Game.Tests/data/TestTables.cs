using Engine;
using Karvex.Data;

namespace Karvex.Tests.Data;

/// <summary>Loads small tables that a test defines.</summary>
internal static class TestTables
{
    /// <summary>Loads these tables into the store and leaves all others empty. Returns the errors that were logged.</summary>
    /// <param name="tables">File names and texts.</param>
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
