/*
 * Fills one row of the duel ranking from a player, a rank and a score. SetData stores the account
 * id and sets the texts and images, and OnClick_Search later hands that id to the callback from
 * the owner. The row therefore needs SetData and onClickSearch before a click can lead anywhere.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a player and their rank.</summary>
public sealed class UIPvPRankerCellView : Widget
{
    /// <summary>The marker on the player's own row in the ranking.</summary>
    public Image ownImage = null!;
    public Label rankingText = null!;
    public Label nameText = null!;
    public Label scoreText = null!;
    public Image tierImg = null!;
    public Image profileFrameImg = null!;
    public Button searchBtn = null!;

    [SetByCode]
    public ulong accountId;

    /// <summary>
    /// While this is null, a click on the search button does nothing.
    /// </summary>
    [SetByCode]
    public Action<ulong>? onClickSearch;

    public void SetData(int rank, ServerPvpRankerInfo player, int score, IUICommonDataStore dataStore)
    {
        accountId = player.accountId;
        // Ranks start at 1, so 0 or a negative rank means that the player has no place yet.
        rankingText.Text = rank > 0 ? string.Format(GetText("ThPlace"), rank) : GetText("NoRanking");
        nameText.Text = player.nickName;
        ownImage.Object.IsActive = player.accountId == dataStore.GetAccount().id;
        scoreText.Text = CodeHelper.GetCommaDigit(score);
        if (dataStore.GetPvPWeekendRewardScore((PvPType)player.pvpType, rank, score) is { } tier)
            tierImg.Sprite = CodeHelper.GetSprite("UI_Common", tier.TierIconName);
        UIHelper.SetPortrait(profileFrameImg, player.profilePortraitId, dataStore);
    }

    public void OnClick_Search() => onClickSearch?.Invoke(accountId);
}
