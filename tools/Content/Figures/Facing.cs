namespace Karvex.Tools.Content.Figures;

/// <summary>Towards the viewer, away from him, to the right.</summary>
public enum Facing { Front, Back, Side }

/// <summary>The faces of a figure.</summary>
public enum Mood { Calm, Blink, Angry, Hurt }
