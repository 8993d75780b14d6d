using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>The title screen, behind all other windows of the login scene.</summary>
public sealed class UILoginMainWindow : UILoginWindowBase
{
    /// <summary>The game writes it when the first account answer has come.</summary>
    private const string FirstOpenedKey = "first_opened";

    private static readonly OptionDataLanguage[] languages =
    [
        new("Korean", OptionDataLanguageType.Korean), new("English", OptionDataLanguageType.English),
        new("Chinese (Simplified)", OptionDataLanguageType.ChineseSimplified),
        new("Chinese (Traditional)", OptionDataLanguageType.ChineseTraditional), new("Thai", OptionDataLanguageType.Thai),
    ];

    /// <summary>The prompt. A touch anywhere counts, also while it is hidden.</summary>
    public SceneObject touchToScreen = null!;
    public SceneObject loadingProgress = null!;
    public Image loadingProgressBar = null!;
    public DropdownEx languageDropdown = null!;
    public Label versionText = null!;
    public SceneObject title_korea = null!;
    public SceneObject title_english = null!;
    public SceneObject title_chinese_cn = null!;
    public SceneObject title_chinese_tw = null!;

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

    /// <summary>Everything made from now on speaks it.</summary>
    public void OnLanguageValueChanged(int index) =>
        Language = (SystemLanguage)((OptionDataLanguage)languageDropdown.Options[index]).LanguageType;

    /// <summary>Only on the first run: later the options of the lobby change it.</summary>
    private void RefreshLanguages()
    {
        languageDropdown.Object.IsActive = !World.Service<KeyValueStore>().Has(FirstOpenedKey);
        if (!languageDropdown.Object.IsActive) return;
        languageDropdown.Options = languages;
        languageDropdown.OnValueChanged.RemoveAll();
        languageDropdown.OnValueChanged.Add(OnLanguageValueChanged);
        var known = Array.FindIndex(languages, option => (int)option.LanguageType == (int)Language);
        languageDropdown.SetSilently(Math.Max(0, known));
        OnLanguageValueChanged(languageDropdown.Index);
    }
}
