namespace Karvex.Tools.Content.Figures;

/// <summary>The direction that a figure faces: towards the viewer, away from the viewer, or to the right.</summary>
public enum Facing { Front, Back, Side }

/// <summary>The expressions of a face. Bows use them too: Angry is the bow with its string pulled back.</summary>
public enum Mood { Calm, Blink, Angry, Hurt }
