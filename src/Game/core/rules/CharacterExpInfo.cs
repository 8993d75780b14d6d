namespace Karvex.Misc;

/// <summary>The progress towards a hero's next level or grade. Grades need cards instead of experience.</summary>
public sealed record CharacterExpInfo(int curExp, int needExp, bool isMaxLevel);
