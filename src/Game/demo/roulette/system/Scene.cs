namespace Brenmoor.Roulette;

/// <summary>Each value has the name of its scene. Only the first two scenes exist so far.</summary>
public enum Scene { Demo, Game, Result, Global }
