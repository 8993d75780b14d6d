namespace Karvex.Misc;

/// <summary>
/// The topics of a hero's introduction. The name of a topic is the text key of its title. The text key of the hero's answer ends with the same name.
/// </summary>
public enum CharacterIntroType { Birthday, BelongTo, Hobby, Like, Dislike, BriefStory }
