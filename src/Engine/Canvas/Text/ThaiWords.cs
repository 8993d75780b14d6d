namespace Engine.UI;

/// <summary>Prevents line breaks within words that contain a syllable that looks like the beginning of a word.</summary>
internal static class ThaiWords
{
    /// <summary>Returns whether a line may end before this character, or null if the character isn't part of such a word.</summary>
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
