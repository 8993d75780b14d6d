/*
 * Edits the greeting, join type and emblem of the guild. OpenWindow copies the current settings
 * into the controls once, and Refresh redraws only the join type and emblem, so that a refresh
 * doesn't overwrite text being typed. Nothing is sent until OnClick_ConfirmBtn reads the controls.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the guild's settings, which the leader can change. The name can't be changed.</summary>
public sealed class UIGuildConfigWindow : UILobbyWindowBase
{
    public TextField nameInput = null!;
    public TextField greetingInput = null!;
    public ToggleGroup joinTypeGrid = null!;
    public Image patternImage = null!;
    public Image backgroundImage = null!;

    private readonly List<UIGuildCreateJoinCheckBox> joinCheckBoxList = [];
    private GuildJoinType selectedJoinType = GuildJoinType.GuildJoin_Immediately;

    protected override void OnCreate()
    {
        UIHelper.TrimStringWithLengthOfByte(nameInput, text => eventHandler.OnShowToastMessage(text));
        UIHelper.TrimStringWithLengthOfByte(greetingInput, text => eventHandler.OnShowToastMessage(text));
    }

    public override void OpenWindow()
    {
        UIHelper.CreateTabs(joinCheckBoxList, joinTypeGrid, Enum.GetValues<GuildJoinType>(), OnJoinTypeToggleValueChanged);
        // Without a guild the controls keep their earlier content.
        if (dataStore.GetGuild() is { } guild)
        {
            nameInput.Text = guild.name;
            greetingInput.Text = guild.greeting;
            selectedJoinType = (GuildJoinType)guild.joinType;
            // Hands over the guild's emblem before the window opens, because Refresh draws the
            // saved emblem from the data store and not from the guild.
            eventHandler.OnGuildEmblemChangeServerData(guild.emblemInfo);
        }

        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.ShowChosenTab(joinCheckBoxList, selectedJoinType);
        UIHelper.SetEmblemImage(dataStore.GetSavedEmblemData(), dataStore, patternImage, backgroundImage);
    }

    private void OnJoinTypeToggleValueChanged(GuildJoinType joinType, bool isOn)
    {
        // A change of choice can also report the option that goes off; only the one that goes on
        // counts.
        if (isOn) selectedJoinType = joinType;
    }

    public void OnClick_EmblemBtn() => eventHandler.OnClick_ChangeEmblemBtn();

    /// <summary>Sends the settings. The controller adds the emblem that was chosen last.</summary>
    public void OnClick_ConfirmBtn() =>
        eventHandler.OnClick_ConfigGuild(CodeHelper.TrimZWSP(greetingInput.DisplayedText), (int)selectedJoinType, "");
}
