namespace Engine;

/// <summary>A fault in content, said in one line: where it is, what is there and what was expected.</summary>
/// <param name="IsFatal">What it stands in cannot be used.</param>
public sealed record ContentProblem(string File, int Line, string Text, bool IsFatal = false)
{
    public override string ToString() => $"{File}:{Line}: {Text}";
}
