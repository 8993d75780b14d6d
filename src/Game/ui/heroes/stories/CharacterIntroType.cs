namespace Karvex.Misc;

/// <summary>What a hero tells of itself. The names are keys of texts, and ends of those that hold the answers.</summary>
public enum CharacterIntroType { Birthday, BelongTo, Hobby, Like, Dislike, BriefStory }
