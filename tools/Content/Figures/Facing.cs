namespace Karvex.Tools.Content.Figures;

/// <summary>Towards the viewer, away from him, to the right.</summary>
public enum Facing { Front, Back, Side }

/// <summary>The faces of a figure. A bow is drawn when its archer is angry.</summary>
public enum Mood { Calm, Blink, Angry, Hurt }
