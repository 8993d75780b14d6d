/*
 * Turns one record of a past duel into texts, a portrait and a win or loss picture. SetData also
 * keeps the opponent's id, which OnClick_Search passes to the callback that the owner has set.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a past duel with its opponent and result.</summary>
public sealed class UIPvPRecordSlot : Widget
{
    public Label resultText = null!;
    public Label nameText = null!;
    public Label levelText = null!;
    public Label currentScoreText = null!;
    public Label changeScoreText = null!;
    public Image portraitImage = null!;
    public SceneObject victoryImage = null!;
    public SceneObject loseImage = null!;

    /// <summary>The opponent's account id.</summary>
    [SetByCode]
    public ulong accountId;

    [SetByCode]
    public Action<ulong>? onSearchBtn;

    public void SetData(ServerPvPRecentRecord record, IUICommonDataStore dataStore)
    {
        // Any result other than Win is shown as a loss.
        var isWon = record.result == (int)PvPResult.Win;
        accountId = record.opponentId;
        nameText.Text = record.nickName;
        // The record holds experience, not a level, so the level is looked up from it.
        levelText.Text = string.Format(GetText("LevelPrefix"), dataStore.GetAccountLevelByExp(record.exp));
        // Only a gain needs an explicit plus sign, as a negative number brings its own: 15 gives
        // (+15) and -8 gives (-8). No change counts as the second case and gives (0).
        changeScoreText.Text = record.changeScore > 0
            ? $"<#ffe564ff>(+{record.changeScore})</color>"
            : $"<#ff1f00ff>({record.changeScore})</color>";
        currentScoreText.Text = CodeHelper.GetCommaDigit(record.currentScore);
        resultText.Text = GetText(isWon ? "Victory" : "Lose");
        victoryImage.IsActive = isWon;
        loseImage.IsActive = !isWon;
        UIHelper.SetPortrait(portraitImage, record.profilePortraitId, dataStore);
    }

    public void OnClick_Search() => onSearchBtn?.Invoke(accountId);
}
