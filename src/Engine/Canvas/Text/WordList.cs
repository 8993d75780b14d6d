namespace Engine.UI;

/// <summary>The words of a script that has no spaces between words. Lines end between these words, but never within them.</summary>
internal sealed class WordList
{
    /// <summary>
    /// An id for each string with which a listed word begins. The key consists of the id of the string without its last letter, and this
    /// letter. The id of the empty string is 0.
    /// </summary>
    private readonly Dictionary<(int Beginning, int Letter), int> beginnings = [];

    /// <summary>The ids of the strings that are whole words.</summary>
    private readonly HashSet<int> whole = [];

    public WordList(IEnumerable<string> words)
    {
        foreach (var word in words)
        {
            var beginning = 0;
            foreach (var letter in word.EnumerateRunes())
            {
                if (!beginnings.TryGetValue((beginning, letter.Value), out var longer))
                    beginnings[(beginning, letter.Value)] = longer = beginnings.Count + 1;
                beginning = longer;
            }

            whole.Add(beginning);
        }
    }

    /// <summary>Returns the length of the longest listed word that begins at this character, or 0 if there is none.</summary>
    public int LengthAt(List<Sign> signs, int start)
    {
        var (beginning, length) = (0, 0);
        for (var i = start; i < signs.Count && beginnings.TryGetValue((beginning, signs[i].Character), out beginning); i++)
            if (whole.Contains(beginning)) length = i + 1 - start;
        return length;
    }
}
