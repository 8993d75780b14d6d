namespace Karvex.UI;

/// <summary>Gives windows access to the player's state, the design data and the settings of this machine. Each topic has its own file.</summary>
/// <remarks>
/// Slots and helpers that don't receive this interface read the stores directly. Lists and records belong to the stores, so callers must not change
/// them. Nullable return values are null if the record or table row doesn't exist. World difficulties are the numbers of
/// <see cref="Karvex.Misc.WorldDifficulty"/>, as in records and tables.
/// </remarks>
public partial interface IUICommonDataStore;
