/*
 * Draws one entry of the ranking and remembers its ids for the info button. The scroller can fill
 * the same cell with another row, so SetData replaces each text, image and id that depends on the
 * player.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a player, with the battle power of the player's strongest squad.</summary>
public sealed class UIBattlePowerRankerCellView : Widget
{
    /// <summary>The marker on the player's own row in the ranking.</summary>
    public Image ownImage = null!;
    public Label rankingText = null!;
    public Label nameText = null!;
    public Label levelText = null!;
    public Label battlePowerText = null!;
    public Image profileFrameImg = null!;

    /// <summary>
    /// Both ids belong to the player of the last SetData call, and OnClick_Info passes them on.
    /// </summary>
    private long accountId;
    private int presetId;
    private Action<long, int>? onClickInfo;

    public void SetData(ServerBattlePowerRanking player, IUICommonDataStore dataStore, Action<long, int>? onClickInfo)
    {
        (accountId, presetId, this.onClickInfo) = (player.accountId, player.presetId, onClickInfo);
        rankingText.Text = string.Format(GetText("ThPlace"), player.ranking);
        nameText.Text = player.nickName;
        // The ranking holds a signed account id and the account an unsigned one, hence the cast.
        ownImage.Object.IsActive = (ulong)player.accountId == dataStore.GetAccount().id;
        // The entry carries experience instead of a level, so the level is looked up from it.
        levelText.Text = string.Format(GetText("LevelPrefix"), dataStore.GetAccountLevelByExp(player.exp));
        battlePowerText.Text = string.Format(GetText("BattlePowerDesc"), CodeHelper.GetCommaDigit(player.battlePower));
        UIHelper.SetPortrait(profileFrameImg, player.profilePortraitId, dataStore);
    }

    public void OnClick_Info() => onClickInfo?.Invoke(accountId, presetId);
}
