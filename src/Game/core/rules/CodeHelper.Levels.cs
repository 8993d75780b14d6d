using Karvex.Data.Client;

namespace Karvex.Misc;

public static partial class CodeHelper
{
    /// <summary>The way to the next level; at the highest one the bar shows the last way again.</summary>
    public static CharacterExpInfo GetCharacterExpInfo(int curLevel, int exp, IReadOnlyList<ClientCharacterExp> characterExp)
    {
        var next = characterExp.FirstOrDefault(row => row.Level == curLevel + 1);
        var row = next ?? characterExp.First(row => row.Level == curLevel);
        return new(exp, row.Exp, next == null);
    }

    /// <summary>Every preset spends the same points anew: one for each account level.</summary>
    public static int GetMasteryPoints(int accountLevel) => accountLevel;
}
