using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The title screen, behind all other windows of the login scene.</summary>
public sealed class UILoginMainWindow : UILoginWindowBase
{
    /// <summary>The key of a setting on this machine. The setting exists once the game has received an account from the server.</summary>
    private const string FirstOpenedKey = "first_opened";

    private static readonly string[] CampSpines = ["hero_camp_01", "hero_camp_02", "hero_camp_03"];

    /// <summary>The prompt to touch the screen. Touches count anywhere, even while the prompt is hidden.</summary>
    public SceneObject touchToScreen = null!;
    public SceneObject loadingProgress = null!;
    public Image loadingProgressBar = null!;
    public DropdownEx languageDropdown = null!;
    public Label versionText = null!;
    public SceneObject characterSpawnParent = null!;
    public SceneObject title_korea = null!;
    public SceneObject title_english = null!;
    public SceneObject title_chinese_cn = null!;
    public SceneObject title_chinese_tw = null!;

    [SetByCode]
    public Action? onChangeLanguage;

    private List<UILobbyCampCharacter> campCharacters = [];

    private static SystemLanguage Language
    {
        get => ClientLocalDataStore.Instance.SystemLanguage;
        set => ClientLocalDataStore.Instance.SystemLanguage = value;
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        ShowTouchToScreen(false);
        loadingProgress.IsActive = false;
        LoadCampCharacters();
    }

    public override void Refresh()
    {
        versionText.Text = string.Format(TextManagerExtension.GetText("VersionDesc"), World.Service<Application>().Version);
        RefreshLanguages();
        title_korea.IsActive = Language == SystemLanguage.Korean;
        title_chinese_cn.IsActive = Language == SystemLanguage.ChineseSimplified;
        title_chinese_tw.IsActive = Language == SystemLanguage.ChineseTraditional;
        title_english.IsActive = !title_korea.IsActive && !title_chinese_cn.IsActive && !title_chinese_tw.IsActive;
    }

    public void ShowTouchToScreen(bool isActive) => touchToScreen.IsActive = isActive;

    public void OnClick_TouchToScreen() => iuiLoginEventHandler.OnClick_TouchToScreen();

    /// <summary>Changes the language immediately, without a confirmation.</summary>
    public void OnLanguageValueChanged(int index)
    {
        var old = Language;
        Language = (SystemLanguage)OptionDataLanguage.All[index].LanguageType;
        if (Language != old) onChangeLanguage?.Invoke();
    }

    /// <summary>Shows three heroes from behind.</summary>
    public void LoadCampCharacters()
    {
        if (campCharacters.Count == 0) campCharacters = UILobbyCampCharacter.CreateAll(characterSpawnParent);
        for (var i = 0; i < campCharacters.Count; i++)
        {
            var hero = campCharacters[i];
            hero.Object.IsActive = i < CampSpines.Length;
            if (!hero.Object.IsActive) continue;
            hero.LoadDirectBySpineName(CampSpines[i], AnimDirection.BACK);
            hero.SetSortOrder(CodeHelper.GetLobbySpineSortOrder(hero.Object));
        }
    }

    /// <summary>Shows the choice of languages until the game has received an account. Later, players change the language in the options.</summary>
    private void RefreshLanguages()
    {
        languageDropdown.Object.IsActive = !World.Service<KeyValueStore>().Has(FirstOpenedKey);
        if (!languageDropdown.Object.IsActive) return;
        OptionDataLanguage.Show(languageDropdown, Language, OnLanguageValueChanged);
    }
}
