namespace Karvex.Misc;

/// <summary>
/// The topics of a hero's introduction. Each name is the text key of the topic's title, and the suffix of the text key of its content.
/// </summary>
public enum CharacterIntroType { Birthday, BelongTo, Hobby, Like, Dislike, BriefStory }
