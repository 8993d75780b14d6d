/*
 * Selects a difficulty on the page of chapter passes.
 */
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIShopChapterClearRewardTab : UITypeTab<WorldDifficulty>;
