/*
 * Handles the page for creating a guild. RefreshCreatePage redraws the join type, the price and
 * the saved emblem, while the name and greeting are left alone because the player may be typing.
 * OnClick_CreateGuild reads the texts only when it is clicked.
 */
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

public sealed partial class UIGuildJoinWindow
{
    public TextField nameInput = null!;
    public TextField greetingInput = null!;
    public ToggleGroup joinTypeGrid = null!;
    public Button createBtn = null!;
    public Label createCostText = null!;
    public Image patternImage = null!;
    public Image backgroundImage = null!;

    private readonly List<UIGuildCreateJoinCheckBox> joinCheckBoxList = [];
    /// <summary>
    /// Keeps the choice between refreshes, so changing tabs or the emblem doesn't reset it.
    /// </summary>
    private GuildJoinType selectedJoinType = GuildJoinType.GuildJoin_Immediately;

    private void RefreshCreatePage()
    {
        UIHelper.CreateTabs(joinCheckBoxList, joinTypeGrid, Enum.GetValues<GuildJoinType>(), OnJoinTypeToggleValueChanged);
        UIHelper.ShowChosenTab(joinCheckBoxList, selectedJoinType);
        var cost = dataStore.Prices.NewGuild;
        createCostText.Text = CodeHelper.GetPriceText(cost, dataStore.GetAccount().GetTotalGem());
        // Having exactly the price is enough: at a cost of 300, 300 gems enable the button and 299
        // don't.
        createBtn.SetEnable(dataStore.GetAccount().GetTotalGem() >= cost);
        UIHelper.SetEmblemImage(dataStore.GetSavedEmblemData(), dataStore, patternImage, backgroundImage);
    }

    private void OnJoinTypeToggleValueChanged(GuildJoinType joinType, bool isOn)
    {
        if (isOn) selectedJoinType = joinType;
    }

    public void OnClick_ChangeEmblemBtn() => eventHandler.OnClick_ChangeEmblemBtn();

    /// <summary>Creates the guild. The controller adds the emblem that was chosen last.</summary>
    public void OnClick_CreateGuild() => eventHandler.OnClick_CreateGuild(
        CodeHelper.TrimZWSP(nameInput.DisplayedText), CodeHelper.TrimZWSP(greetingInput.DisplayedText), (int)selectedJoinType, "");
}
