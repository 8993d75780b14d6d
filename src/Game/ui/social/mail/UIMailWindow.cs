/*
 * Lists the messages and claims their rewards, singly or all at once. Refresh takes the messages
 * from the data store, and ShowMail fills a slot for each. Both ways of claiming end in the same
 * event handler call, which takes a list of message ids.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows messages with rewards that the player can claim. Claimed messages disappear from the list.</summary>
public sealed class UIMailWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;
    public Label countText = null!;
    public Button receiveAllBtn = null!;
    public SceneObject emptyMark = null!;

    private readonly List<UIMailSlot> slots = [];

    public override void ReloadData() => eventHandler.OnClick_MailBtn();

    public override void Refresh()
    {
        base.Refresh();
        var mails = dataStore.GetMail();
        countText.Text = mails.Count.ToString();
        emptyMark.IsActive = mails.Count == 0;
        receiveAllBtn.SetEnable(mails.Count > 0);
        UIHelper.CreateSlot(nameof(UIMailSlot), slots, grid, 1, mails.Count);
        UIHelper.ShowSlots(slots, mails, ShowMail);
    }

    public void OnClickRewardAll()
    {
        // Reads the ids from the data store at the time of the click, and sends no request when
        // there are no messages.
        if (dataStore.GetMail() is { Count: > 0 } mails) eventHandler.OnClick_MailRewardBtn(mails.ConvertAll(mail => mail.id));
    }

    private void OnClickReward(int mailId) => eventHandler.OnClick_MailRewardBtn([mailId]);

    private void ShowMail(UIMailSlot slot, ServerMailData mail)
    {
        (slot.mailId, slot.onClickReward) = (mail.id, OnClickReward);
        slot.nameText.Text = GetText(mail.titleNameKeys);
        // A permanent message ignores expireTime. Otherwise the label shows the time left at this
        // refresh, with both times in UTC.
        slot.expireText.Text = mail.permanent
            ? GetText("Unlimited")
            : UIHelper.GetRemainTime(CodeHelper.ConvertUnixTimeStampToUTCTime(mail.expireTime) - CodeHelper.UtcNow);
        // A message holds a single reward, but the slot takes a list.
        slot.SetReward([UIHelper.GetUIRewardInfo((RewardType)mail.rewardType, mail.rewardId, mail.rewardCount, dataStore)], eventHandler);
    }
}
