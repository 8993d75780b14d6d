namespace Engine.UI;

/// <summary>
/// Prevents line breaks within the words that are listed in <see cref="FontFace.Words"/>. The general rules in <see cref="LineBreaks"/>
/// would allow such breaks.
/// </summary>
internal static class ThaiWords
{
    /// <summary>Returns whether a line may end before this character, or null if the character doesn't belong to a listed word.</summary>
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
