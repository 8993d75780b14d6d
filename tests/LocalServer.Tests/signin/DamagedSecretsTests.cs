/*
 * Each test starts from a folder in which the guest Robin already has an account, then damages or
 * deletes files there and starts the program again. One damaged file must go unnoticed, whereas
 * losing both secrets.json and its ".copy" must lead to a question with the choices to retry or to
 * begin a new account. Files have to be changed before the new ProgramRun is created, since that
 * run is the one that must cope with them.
 */
using Engine.Tests;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks what players can do if the files with their sign-in data on this machine are damaged or missing.</summary>
public sealed class DamagedSecretsTests : DataFolderTests
{
    public DamagedSecretsTests()
    {
        // The run is disposed when the constructor ends, so the test's own run is a restart on the
        // same folder.
        using var run = new ProgramRun(folder);
        run.BeginAsGuest("Robin");
    }

    private string Memory => Path.Combine(folder, "secrets.json");

    [Theory]
    [InlineData("secrets.json")]
    [InlineData("settings.json")]
    public void The_guest_account_is_kept_if_one_of_its_files_is_damaged(string file)
    {
        File.WriteAllText(Path.Combine(folder, file), "?");
        using var run = new ProgramRun(folder);
        Assert.Equal("Robin", NameAtTheTitle(run));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Players_can_retry_reading_the_secrets_file_after_restoring_it_if_no_backup_is_left(bool isMissing)
    {
        // The good content has to be read before Lose destroys it, as it is written back below.
        var memory = File.ReadAllBytes(Memory);
        Lose(isMissing);
        using var run = new ProgramRun(folder);
        Assert.Contains(Memory, run.WaitFor<UICommonConfirmWindow>().messageText.Text);
        // Nothing has been restored yet, so this retry must lead to the same question again.
        run.Press<UICommonConfirmWindow>("Retry");
        Assert.Contains(Memory, run.WaitFor<UICommonConfirmWindow>().messageText.Text);
        File.WriteAllBytes(Memory, memory);
        run.Press<UICommonConfirmWindow>("Retry");
        Assert.Equal("Robin", NameAtTheTitle(run));
    }

    [Fact]
    public void A_guest_account_whose_sign_in_data_is_lost_is_replaced_only_if_the_player_agrees()
    {
        Lose(isMissing: true);
        using var run = new ProgramRun(folder);
        run.Press<UICommonConfirmWindow>("NewAccount");
        run.Press<UISelectPlatformWindow>("LoginGUEST");
        run.Press<UICommonConfirmWindow>("Confirm");
        run.WaitFor<UISetNicknameWindow>();
    }

    /// <summary>
    /// Both files have to go, because the account survives damage to secrets.json alone.
    /// </summary>
    private void Lose(bool isMissing)
    {
        foreach (var file in new[] { Memory, Memory + ".copy" })
            if (isMissing) File.Delete(file);
            else File.WriteAllText(file, "?");
    }

    private static string NameAtTheTitle(ProgramRun run)
    {
        run.World.StepUntil(() => run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
        return ProgramRun.Store.account.nickName;
    }
}
