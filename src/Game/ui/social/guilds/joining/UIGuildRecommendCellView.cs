/*
 * Fills one cell of the guild list. SetData stores the guild's id and the join callback with the
 * texts, so that a later click joins the guild the cell shows at that moment.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a guild, with the button for joining it.</summary>
public sealed class UIGuildRecommendCellView : Widget
{
    public Label nameText = null!;
    public Label greetingText = null!;
    public Label levelText = null!;
    public Label countText = null!;
    public Label joinTypeText = null!;
    public Image patternImage = null!;
    public Image backgroundImage = null!;

    private int guildId;
    private Action<int>? onJoinBtn;

    public void SetData(ServerGuild guild, IUICommonDataStore dataStore, Action<int>? onJoinBtn)
    {
        (guildId, this.onJoinBtn) = (guild.id, onJoinBtn);
        nameText.Text = guild.name;
        greetingText.Text = guild.greeting;
        // The level is worked out from the experience, so it follows the same table as the guild
        // window.
        levelText.Text = string.Format(GetText("LevelPrefix"), dataStore.GetGuildLevelByExp(guild.exp));
        countText.Text = $"{guild.memberCount}/{guild.maxMemberCount}";
        // The name of the enum value is the text key, such as "GuildJoin_Immediately", so renaming
        // a value also requires a change to the texts.
        joinTypeText.Text = GetText(((GuildJoinType)guild.joinType).ToString());
        UIHelper.SetEmblemImageByStr(guild, dataStore, patternImage, backgroundImage);
    }

    public void OnClick_Join() => onJoinBtn?.Invoke(guildId);
}
