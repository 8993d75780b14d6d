namespace Karvex.Misc;

/// <summary>
/// The topics of a hero's introduction. Each name is the text key of the topic, and the suffix of the key for the hero's answer.
/// </summary>
public enum CharacterIntroType { Birthday, BelongTo, Hobby, Like, Dislike, BriefStory }
