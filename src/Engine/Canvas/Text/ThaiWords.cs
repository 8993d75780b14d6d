namespace Engine.UI;

/// <summary>Words with a syllable inside that looks like the beginning of a word: a line may end before them, but not there.</summary>
internal static class ThaiWords
{
    /// <summary>Whether a line may end before the sign at that place; none for what is no part of such a word.</summary>
    public static bool? MayBreak(string[] words, List<Sign> signs, int index)
    {
        foreach (var word in words)
            for (var i = 0; i < word.Length && i <= index; i++)
                if (word[i] == signs[index].Character && Stands(word, signs, index - i)) return i == 0;
        return null;
    }

    private static bool Stands(string word, List<Sign> signs, int start)
    {
        if (start + word.Length > signs.Count) return false;
        for (var i = 0; i < word.Length; i++)
            if (signs[start + i].Character != word[i]) return false;
        return true;
    }
}
