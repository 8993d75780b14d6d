namespace Karvex.Tools.Content.Figures;

/// <summary>The direction in which a figure looks: towards the viewer, away from the viewer, or to the right.</summary>
public enum Facing { Front, Back, Side }

/// <summary>The expressions of a face. An archer's bow is drawn when the archer is angry.</summary>
public enum Mood { Calm, Blink, Angry, Hurt }
