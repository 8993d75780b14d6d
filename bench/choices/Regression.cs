using System.Globalization;
using MathNet.Numerics;
using MathNet.Numerics.LinearAlgebra;

namespace Karvex.Bench;

/// <summary>Uses the results of many fights to calculate how much each choice contributes to a victory.</summary>
internal static class Regression
{
    private const int Rounds = 6;

    /// <summary>
    /// The strength of the regularisation, which pulls values towards 0. Without it, the average value of all heroes would be arbitrary.
    /// </summary>
    private const double Pull = 1;

    /// <param name="Points">The percentage points by which the choice raises the win rate of an otherwise even fight.</param>
    public readonly record struct Worth(string Name, double Points);

    /// <param name="fights">The lines that <see cref="DrawnFight.Run"/> has returned.</param>
    public static List<Worth> Worths(List<string> fights)
    {
        var rows = fights.ConvertAll(static line => line.Trim().Split(';'));
        var names = rows.SelectMany(static row => row[1..]).Select(static choice => choice[1..]).Distinct().ToList();
        var choices = Matrix<double>.Build.Dense(rows.Count, names.Count);
        foreach (var (at, row) in rows.Index())
            foreach (var choice in row[1..]) choices[at, names.IndexOf(choice[1..])] += choice[0] == '+' ? 1 : -1;
        var won = Vector<double>.Build.DenseOfEnumerable(rows.Select(static row => double.Parse(row[0], CultureInfo.InvariantCulture)));
        return [.. Fit(choices, won).Select((strength, at) => new Worth(names[at], 100 * (SpecialFunctions.Logistic(strength) - 0.5)))];
    }

    /// <summary>Fits a logistic regression with Newton's method.</summary>
    private static Vector<double> Fit(Matrix<double> choices, Vector<double> won)
    {
        var strengths = Vector<double>.Build.Dense(choices.ColumnCount);
        var pull = Matrix<double>.Build.DenseDiagonal(choices.ColumnCount, Pull);
        for (var i = 0; i < Rounds; i++)
        {
            var expected = (choices * strengths).Map(SpecialFunctions.Logistic);
            var doubt = Matrix<double>.Build.DiagonalOfDiagonalVector(expected - expected.PointwisePower(2));
            var slope = choices.TransposeThisAndMultiply(won - expected) - (Pull * strengths);
            strengths += (choices.TransposeThisAndMultiply(doubt * choices) + pull).Solve(slope);
        }

        return strengths;
    }
}
