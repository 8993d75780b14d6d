/*
 * Lists the raid bosses in slots that lead to the window of a single boss. Refresh reads the
 * bosses from the data store and ShowBoss fills a slot for each, using the static helpers of
 * UIGuildRaidWindow for the scene and for the notification dot. A click on a slot passes its boss
 * id to the event handler.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the bosses of the guild raid, and the time until this week's results are counted.</summary>
public sealed class UIGuildRaidBossSelectWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;
    public Label remainTimeText = null!;

    private readonly List<UIGuildRaidBossSelectSlot> slots = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        // Updates the remaining time between refreshes. The method is found by its name, so nameof
        // keeps the two in step when it is renamed.
        CallLater(nameof(ShowRemainTime), 1, 1);
    }

    public override void ReloadData() => eventHandler.OnClick_GuildRaidBtn();

    public override void Refresh()
    {
        base.Refresh();
        var bosses = dataStore.GetGuildRaidData();
        UIHelper.CreateSlot(nameof(UIGuildRaidBossSelectSlot), slots, grid, 1, bosses.Count);
        UIHelper.ShowSlots(slots, bosses, ShowBoss);
        ShowRemainTime();
    }

    private void ShowBoss(UIGuildRaidBossSelectSlot slot, ClientGuildRaid boss)
    {
        var record = dataStore.GetGuildMemberRaid(boss.Id);
        (slot.bossId, slot.onClickSlot) = (boss.Id, eventHandler.OnClick_SelectRaidBossSlot);
        slot.nameText.Text = GetText(boss.NameKey);
        // Without a record for this boss, the label reads "1/1".
        slot.countText.Text = $"{record?.entranceCount ?? 1}/{record?.entranceCountMax ?? 1}";
        // An empty refusal means that nothing stops the player from fighting, so the dot follows
        // the same rules as the start button.
        slot.alarmImage.Enabled = UIGuildRaidWindow.RefusalOf(dataStore, boss.Id).Length == 0;
        slot.buttonImage.Sprite = CodeHelper.GetSprite("LobbyImageBtn", $"lobby_btn_mode_worldraid_{boss.Id}");
        if (dataStore.GetCharacterData(boss.CharacterId) is { } figure) slot.spineLoader.LoadSpine(figure.SpineName, "idle");
        if (UIGuildRaidWindow.SceneOf(dataStore, boss.Id) is { } place) slot.SetSynergySlots(place, dataStore);
    }

    public void ShowRemainTime() => remainTimeText.Text = UIHelper.GetWeekEndText();

    /// <summary>Opens the ranking. All bosses share one ranking, so the boss id is 0.</summary>
    public void OnClick_Ranking() => eventHandler.OnClick_GuildRaidRankingBtn(0);

    public void OnClick_Reward() => eventHandler.OnClick_GuildRaidRankingRewardBtn();
}
