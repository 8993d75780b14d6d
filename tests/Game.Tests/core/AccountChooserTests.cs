/*
 * Exercises signing in by choosing or typing an account name, and the token that results. The
 * constructor builds a world, connects the templates and then initializes the connector, whose
 * callback records each platform and token in `tokens`. Tests start a sign-in, call `Steps` so the
 * chooser can react, act on its controls and step again before reading the result. Entries in
 * `tokens` are therefore addressed by the order of the sign-ins.
 */
using Engine;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tests.Core;

public class AccountChooserTests
{
    private readonly World world = new(new WorldOptions { ThrowFaults = true });
    private readonly IdentityConnector connector;
    private readonly List<(PlatformType, string)> tokens = [];

    public AccountChooserTests()
    {
        GameTemplates.Connect(world);
        connector = CommonObject.FindOrCreate().IdentityConnector;
        connector.Initialize();
        connector.onGetIdToken = (platform, token) => tokens.Add((platform, token));
        Steps();
    }

    private UIAccountChooser Chooser => connector.accountChooser!;

    [Fact]
    public void A_newly_created_account_can_be_chosen_at_the_next_sign_in()
    {
        connector.OnSignInGoogle();
        Steps();
        Assert.True(Chooser.IsOpened);
        Assert.DoesNotContain(Chooser.accountBtns, button => button.Object.IsShown);
        Chooser.nameField.Text = "Mia";
        // The confirming button is found as the last one in the hierarchy, so adding a button
        // after it in the template breaks this line.
        Chooser.Object.GetComponentsInChildren<Engine.UI.Button>()[^1].Submit();
        Steps();
        var first = Assert.Single(tokens);
        Assert.Equal(PlatformType.GOOGLE, first.Item1);

        connector.SignOut();
        connector.OnSignInGoogle();
        Steps();
        Chooser.accountBtns[0].Submit();
        Steps();
        Assert.Equal(Id(first.Item2), Id(tokens[1].Item2));

        connector.AutoSignIn();
        Steps();
        Assert.Equal(PlatformType.NONE, tokens[2].Item1);
    }

    [Fact]
    public void An_account_missing_from_the_list_can_be_found_by_typing_its_name()
    {
        // The sixth name, "tom", resolves to the account made for "Tom", so indexes 1 and 5 carry
        // one id. Button 0 then offers that account because it was used last.
        foreach (var name in (string[])["Mia", "Tom", "Ida", "Ben", "Ann", "tom"]) SignIn(name);
        Assert.Equal(Id(tokens[1].Item2), Id(tokens[5].Item2));
        connector.OnSignInGoogle();
        Steps();
        Chooser.accountBtns[0].Submit();
        Steps();
        Assert.Equal(Id(tokens[1].Item2), Id(tokens[6].Item2));
    }

    /// <summary>Earlier versions created two accounts for such names.</summary>
    [Fact]
    public void Existing_accounts_remain_separate_even_if_their_names_differ_only_in_case()
    {
        SignIn("Ida");
        SignIn("Ben");
        var secrets = world.Service<SecretStore>();
        // Typing "ida" would find the existing "Ida", so the clashing pair is made by renaming
        // "Ben" in the stored data.
        secrets.Set("IdentityAccounts", secrets.Get("IdentityAccounts").Replace("\"Ben\"", "\"ida\""));
        SignIn("Ida");
        SignIn("ida");
        Assert.Equal(tokens.Take(2).Select(token => Id(token.Item2)), tokens.Skip(2).Select(token => Id(token.Item2)));
    }

    [Fact]
    public void Cancelling_the_account_selection_does_not_sign_the_player_in()
    {
        connector.SignInApple();
        Steps();
        world.Service<Input>().Press(Key.Escape);
        Steps();
        Assert.Empty(tokens);
        Assert.False(Chooser.Object.IsShown);
        var failed = 0;
        connector.onAutoSignInFailed = () => failed++;
        // No `Steps` call is needed here, because the failure callback runs within `AutoSignIn`.
        connector.AutoSignIn();
        Assert.Equal(1, failed);
    }

    private void SignIn(string name)
    {
        connector.OnSignInGoogle();
        Steps();
        Chooser.nameField.Text = name;
        Chooser.nameField.OnSubmit.Invoke(name);
        Steps();
    }

    private string? Id(string token) => IdentityToken.Verify(token, world.Clock.UtcNow)?.Id;

    private void Steps()
    {
        for (var i = 0; i < 20; i++) world.Step(0.05);
    }
}
