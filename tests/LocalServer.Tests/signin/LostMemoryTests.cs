/*
 * Restarts the program on a folder whose record of Robin's guest account was spoiled, and checks
 * how it recovers. The constructor creates the account in a run of its own, and the tests then
 * alter files and open a second run on the same folder. Recovery is judged by the nickname at the
 * title screen or, for a lost account, by reaching the nickname window.
 */
using Engine.Tests;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Robin has an account, and what remembers it on this machine is damaged.</summary>
public sealed class LostMemoryTests : DataFolderTests
{
    public LostMemoryTests()
    {
        using var run = new ProgramRun(folder);
        run.BeginAsGuest("Robin");
    }

    private string Memory => Path.Combine(folder, "secrets.json");

    [Theory]
    [InlineData("secrets.json")]
    [InlineData("settings.json")]
    public void One_damaged_file_is_not_even_noticed(string file)
    {
        // A lone "?" isn't valid JSON, so the file exists but can't be parsed.
        File.WriteAllText(Path.Combine(folder, file), "?");
        using var run = new ProgramRun(folder);
        Assert.Equal("Robin", NameAtTheTitle(run));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_both_files_the_player_is_asked_and_can_put_them_back(bool isMissing)
    {
        var memory = File.ReadAllBytes(Memory);
        Lose(isMissing);
        using var run = new ProgramRun(folder);
        // The message must name the full path, so that the player knows which file to put back.
        Assert.Contains(Memory, run.WaitFor<UICommonConfirmWindow>().messageText.Text);
        run.Press<UICommonConfirmWindow>("Retry");
        Assert.Contains(Memory, run.WaitFor<UICommonConfirmWindow>().messageText.Text);
        // Restoring secrets.json is enough; its ".copy" stays lost and the next retry must still
        // succeed.
        File.WriteAllBytes(Memory, memory);
        run.Press<UICommonConfirmWindow>("Retry");
        Assert.Equal("Robin", NameAtTheTitle(run));
    }

    [Fact]
    public void A_new_account_begins_only_when_the_player_wants_it()
    {
        Lose(isMissing: true);
        using var run = new ProgramRun(folder);
        run.Press<UICommonConfirmWindow>("NewAccount");
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        run.Press<UICommonConfirmWindow>("Confirm");
        run.WaitFor<UISetNicknameWindow>();
    }

    private void Lose(bool isMissing)
    {
        foreach (var file in new[] { Memory, Memory + ".copy" })
            if (isMissing) File.Delete(file);
            else File.WriteAllText(file, "?");
    }

    /// <summary>
    /// The store holds the account of the run in progress, so the name is read after the title
    /// screen accepts a touch.
    /// </summary>
    private static string NameAtTheTitle(ProgramRun run)
    {
        run.World.StepUntil(() => run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
        return ProgramRun.Store.account.nickName;
    }
}
