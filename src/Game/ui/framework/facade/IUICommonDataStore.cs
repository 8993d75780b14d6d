namespace Karvex.UI;

/// <summary>Gives windows access to the player's state, the design data and the settings of this machine. Each topic has its own file.</summary>
/// <remarks>
/// Slots and helpers that don't receive this interface read the stores directly. Lists and records belong to the stores, so callers must not change
/// them. Records and table rows that don't exist are null. World difficulties are the numbers of <see cref="Karvex.Misc.WorldDifficulty"/>, as in
/// records and tables.
/// </remarks>
public partial interface IUICommonDataStore;
