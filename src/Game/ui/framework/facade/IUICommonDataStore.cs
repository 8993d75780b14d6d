namespace Karvex.UI;

/// <summary>
/// What windows read of the player's state, the design data and what was chosen on this device. One file a topic. Parts of a window
/// that nobody hands it to, such as slots and helpers, ask the stores themselves.
/// Lists and records are the stores' own: callers only read them. A record or row that does not exist is null.
/// World difficulties are the numbers of <see cref="Karvex.Misc.WorldDifficulty"/>, as records and tables hold them.
/// </summary>
public partial interface IUICommonDataStore;
