using Engine;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the guilds, sorted by the damage that they have dealt this week.</summary>
public sealed class UIGuildRaidRankingWindow : UILobbyWindowBase
{
    public SceneObject grid = null!;

    private readonly List<UIGuildRaidRankingSlot> slots = [];

    /// <summary>Requests the ranking again. All bosses share one ranking, so the boss id is 0.</summary>
    public override void ReloadData() => eventHandler.OnClick_GuildRaidRankingBtn(0);

    public override void Refresh()
    {
        base.Refresh();
        var guilds = dataStore.GetGuildRaidRanking();
        UIHelper.CreateSlot(nameof(UIGuildRaidRankingSlot), slots, grid, 1, guilds.Count);
        UIHelper.ShowSlots(slots, [.. guilds.Index()], ShowGuild);
    }

    private void ShowGuild(UIGuildRaidRankingSlot slot, (int Index, ServerGuildRaidRanking Guild) row)
    {
        slot.rankingText.Text = string.Format(GetText("ThPlace"), row.Index + 1);
        slot.nameText.Text = row.Guild.name;
        slot.ownImage.Object.IsActive = row.Guild.name == dataStore.GetGuild()?.name;
        slot.scoreText.Text = string.Format(GetText("ScoreFormat"), row.Guild.damage);
        UIHelper.SetGuildEmblemImage(row.Guild.emblemInfo, dataStore, slot.patternImage, slot.backgroundImage);
    }
}
