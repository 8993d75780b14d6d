namespace Karvex.UI;

/// <summary>
/// The one road on which windows read the player's state, the design data and what was chosen on this device. One file a topic.
/// Lists and records are the stores' own: callers only read them. A record or row that does not exist is null.
/// World difficulties are the numbers of <see cref="Karvex.Misc.WorldDifficulty"/>, as records and tables hold them.
/// </summary>
public partial interface IUICommonDataStore;
