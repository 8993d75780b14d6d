using Engine.UI;
using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.UI;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>How full the bar of the account's level is, from 0 to 1.</summary>
    public static float GetAccountExpRate(ServerAccount account, IUICommonDataStore dataStore)
    {
        var level = dataStore.GetAccountLevel();
        return dataStore.GetAccountExpData().Find(row => row.Level == level) is { Exp: > 0 } row
            ? (account.exp - row.AccumulateExp) / (float)row.Exp
            : 0;
    }

    /// <summary>The way to the next tier; the highest one has none.</summary>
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

    /// <summary>The places that share a reward, up to the last of them.</summary>
    /// <param name="previous">Last place of the reward before; 0 for the first one.</param>
    public static string GetRankRange(int ranking, int previous) => previous > 0 && previous + 1 < ranking
        ? string.Format(GetText("RangeThPlace"), previous + 1, ranking)
        : string.Format(GetText("ThPlace"), ranking);

    /// <param name="needed">For the next grade; the highest one has none.</param>
    public static void ShowCardProgress(Label text, Image bar, int cards, int? needed)
    {
        text.Text = needed == null ? $"{cards}" : $"{cards}/{needed}";
        bar.FillAmount = needed > 0 ? cards / (float)needed : 1;
    }
}
