/*
 * Checks how a text key becomes the displayed text for the selected language.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Core;

public class TextManagerTests
{
    public TextManagerTests()
    {
        _ = new World(new WorldOptions { FixedStep = 0.1f });
    }

    /// <summary>
    /// An empty TH text is used as it is, without falling back to EN, but a row that sets no TH is
    /// passed over, so Later gives later. An unknown key comes back itself, and a backslash
    /// followed by n becomes a line break in both cases.
    /// </summary>
    [Theory]
    [InlineData("Twice", "first")]
    [InlineData("Empty", "")]
    [InlineData("Later", "later")]
    [InlineData("Lines", "a\nb")]
    [InlineData("No\\nKey", "No\nKey")]
    [InlineData("twice", "twice")]
    [InlineData(null, "")]
    public void If_a_text_key_occurs_twice_the_first_text_in_the_selected_language_is_used(string? key, string text)
    {
        Assert.Equal("Twice", TextManagerExtension.GetText("Twice"));
        ClientLocalDataStore.Instance.SystemLanguage = SystemLanguage.Thai;
        TextManager.Instance.SetText(
        [
            new() { Key = "Twice", TH = "first", EN = "x" }, new() { Key = "Twice", TH = "second" },
            new() { Key = "Empty", TH = "", EN = "x" }, new() { Key = "Later" }, new() { Key = "Later", TH = "later" },
            new() { Key = "Lines", TH = "a\\nb" },
        ]);
        Assert.Equal(text, TextManagerExtension.GetText(key));
    }
}
