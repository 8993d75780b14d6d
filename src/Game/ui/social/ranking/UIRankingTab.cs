/*
 * Ties the generic tab to RankingTabType for use in UIRankingWindow.
 */
using Karvex.Misc;

namespace Karvex.UI.Slot;

public sealed class UIRankingTab : UITypeTab<RankingTabType>;
