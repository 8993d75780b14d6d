namespace Karvex.Misc;

/// <summary>The topics of a hero's introduction. Each name is the text key of the title, and the end of the answer's text key.</summary>
public enum CharacterIntroType { Birthday, BelongTo, Hobby, Like, Dislike, BriefStory }
