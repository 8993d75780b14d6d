using Karvex.Data.Client;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>Returns the progress towards the next level. At the highest level, returns the values for the last level-up instead.</summary>
    /// <param name="characterExp">The table of levels, or the promotion table to get the progress towards the next grade.</param>
    public static CharacterExpInfo GetCharacterExpInfo(int curLevel, int exp, IReadOnlyList<ClientCharacterExp> characterExp)
    {
        var next = characterExp.FirstOrDefault(row => row.Level == curLevel + 1);
        var row = next ?? characterExp.First(row => row.Level == curLevel);
        return new(exp, row.Exp, next == null);
    }

    /// <summary>Returns the number of mastery points, which is one per account level. Each preset can spend all of them.</summary>
    public static int GetMasteryPoints(int accountLevel) => accountLevel;
}
