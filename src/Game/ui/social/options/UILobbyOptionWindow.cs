/*
 * Builds the options window and switches between its two pages. OnCreate runs the setup that is
 * needed once: the first page, the common options and their callbacks. OpenWindow fills the
 * language list, and Refresh updates the common options, the version and the account. A language
 * takes effect only through the change button, not when it is picked in the list.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the options: one page for the settings of this machine, and one page for the account, the server and support.</summary>
public sealed partial class UILobbyOptionWindow : UILobbyWindowBase
{
    public SceneObject commonPage = null!;
    public SceneObject gamePage = null!;
    public SceneObject optionPivot = null!;
    public Label versionText = null!;
    public DropdownEx languageDropdown = null!;
    public Button changeLanguageBtn = null!;

    [SetByCode]
    public CommonObject? commonObject;

    /// <summary>
    /// Null when the slot can't be created, so Refresh checks for it.
    /// </summary>
    private UIGameOptionCommon? gameOptionCommon;

    protected override void OnCreate()
    {
        OnMainTab_ValueChangedCommon(true);
        gameOptionCommon = UIHelper.CreateSlot<UIGameOptionCommon>(nameof(UIGameOptionCommon), null, optionPivot);
        if (gameOptionCommon == null) return;
        gameOptionCommon.onChangedVolume = (type, value) => eventHandler.OnChanged_OptionSoundVolume(type, value);
        gameOptionCommon.onChangedSkillEffectToggle = isOn => eventHandler.OnChanged_OptionSkillEffect(isOn);
    }

    public override void OpenWindow()
    {
        // Done on opening and not in Refresh, so a refresh doesn't reset a language that the
        // player has picked but not yet applied.
        OptionDataLanguage.Show(languageDropdown, ClientLocalDataStore.Instance.SystemLanguage, OnLanguageValueChanged);
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        gameOptionCommon?.Refresh();
        versionText.Text = string.Format(GetText("VersionDesc"), World.Service<Application>().Version);
        ShowAccount();
    }

    public void OnMainTab_ValueChangedCommon(bool isOn)
    {
        // The tab that is switched off is ignored, because the one switched on sets both pages.
        if (isOn) (commonPage.IsActive, gamePage.IsActive) = (true, false);
    }

    public void OnMainTab_ValueChangedGame(bool isOn)
    {
        if (isOn) (commonPage.IsActive, gamePage.IsActive) = (false, true);
    }

    /// <summary>Asks the lobby to change the language. The lobby asks for confirmation first.</summary>
    public void OnClick_ChangeLanguage()
    {
        if (languageDropdown.Chosen is OptionDataLanguage chosen) eventHandler.OnClick_ChangeLanguage((SystemLanguage)chosen.LanguageType);
    }

    /// <summary>
    /// Enables the button only for a language other than the current one. The index points into
    /// OptionDataLanguage.All, so the list must show its entries in that order.
    /// </summary>
    private void OnLanguageValueChanged(int index) =>
        changeLanguageBtn.SetEnable((int)OptionDataLanguage.All[index].LanguageType != (int)ClientLocalDataStore.Instance.SystemLanguage);
}
