using Engine.UI;
using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Returns the progress towards the next account level, from 0 to 1. Can exceed 1 at the highest level.</summary>
    public static float GetAccountExpRate(ServerAccount account, IUICommonDataStore dataStore)
    {
        var level = dataStore.GetAccountLevel();
        return dataStore.GetAccountExpData().Find(row => row.Level == level) is { Exp: > 0 } row
            ? (account.exp - row.AccumulateExp) / (float)row.Exp
            : 0;
    }

    /// <summary>Shows the progress towards the next tier. In the highest tier, only the score is shown.</summary>
    public static void SetPvPNextTierInfo(PvPType pvpType, IUICommonDataStore dataStore, ClientPvpWeekendReward currentTier,
        Image progressImage, Image nextTierImage, Label progressText, int score)
    {
        var next = dataStore.GetPvPWeekendRewardNextTier(pvpType, currentTier.Score);
        var isTop = next == null || next.Score == currentTier.Score;
        progressText.Object.IsActive = true;
        progressText.Text = isTop ? CodeHelper.GetCommaDigit(score) : $"{CodeHelper.GetCommaDigit(score)}/{CodeHelper.GetCommaDigit(next!.Score)}";
        progressImage.FillAmount = isTop ? 1 : (score - currentTier.Score) / (float)(next!.Score - currentTier.Score);
        nextTierImage.Object.IsActive = !isTop;
        if (!isTop) nextTierImage.Sprite = CodeHelper.GetSprite(CommonAtlas, next!.TierIconName);
    }

    /// <summary>Returns the text for a range of ranks with the same reward, up to <paramref name="ranking"/>.</summary>
    /// <param name="previous">The last rank of the previous reward, or 0 if there is none.</param>
    public static string GetRankRange(int ranking, int previous) => previous > 0 && previous + 1 < ranking
        ? string.Format(GetText("RangeThPlace"), previous + 1, ranking)
        : string.Format(GetText("ThPlace"), ranking);

    /// <param name="needed">The number of cards for the next grade, or null at the highest grade.</param>
    public static void ShowCardProgress(Label text, Image bar, int cards, int? needed)
    {
        text.Text = needed == null ? $"{cards}" : $"{cards}/{needed}";
        bar.FillAmount = needed > 0 ? cards / (float)needed : 1;
    }
}
