namespace Brenmoor.Roulette;

/// <summary>A member's name is the name of its scene. Only the first two have one so far.</summary>
public enum Scene { Demo, Game, Result, Global }
