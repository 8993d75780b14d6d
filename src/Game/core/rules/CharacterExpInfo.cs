namespace Karvex.Misc;

/// <summary>The state of an experience bar.</summary>
public sealed record CharacterExpInfo(int curExp, int needExp, bool isMaxLevel);
