namespace Engine;

/// <summary>An error in a content file, with its position.</summary>
/// <param name="IsFatal">Whether the error prevents the use of the file.</param>
public sealed record ContentProblem(string File, int Line, string Text, bool IsFatal = false)
{
    public override string ToString() => $"{File}:{Line}: {Text}";
}
