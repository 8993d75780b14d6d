namespace Karvex.Misc;

/// <summary>
/// The topics of a hero's introduction. Their names are used in text keys, such as "Hobby" for a title, and "Character16_Hobby" for its text.
/// </summary>
public enum CharacterIntroType { Birthday, BelongTo, Hobby, Like, Dislike, BriefStory }
