namespace Engine;

/// <summary>An error in the content, described in one line: its position, what is there, and what was expected.</summary>
/// <param name="IsFatal">Whether the template or file with the error can't be used.</param>
public sealed record ContentProblem(string File, int Line, string Text, bool IsFatal = false)
{
    public override string ToString() => $"{File}:{Line}: {Text}";
}
