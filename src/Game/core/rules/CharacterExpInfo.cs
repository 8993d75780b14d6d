namespace Karvex.Misc;

/// <summary>One experience bar.</summary>
public sealed record CharacterExpInfo(int curExp, int needExp, bool isMaxLevel);
