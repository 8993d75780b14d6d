/*
 * Checks signing in, the stored account and the tokens made for it. Open creates a world over the
 * same data folder, so calling it twice acts as a restart, and Run steps a world until a task of
 * the identity service is done.
 */
namespace Engine.Tests.Devices;

public sealed class IdentityTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("identity").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void A_signed_in_account_survives_a_restart_but_forged_or_expired_tokens_are_rejected()
    {
        var world = Open();
        var identity = world.Service<IdentityService>();
        var user = Run(world, identity.SignIn(IdentityProvider.Google));

        world = Open();
        identity = world.Service<IdentityService>();
        Assert.Equal(user, identity.CurrentUser);
        var token = Run(world, identity.GetToken());
        var now = world.Clock.UtcNow;
        Assert.Equal(user, IdentityToken.Verify(token, now));
        // A token holds for 14 hours in both directions, which tolerates wrong clocks, but not for
        // 2 days.
        Assert.All([-14, 14], hours => Assert.Equal(user, IdentityToken.Verify(token, now.AddHours(hours))));
        Assert.All([-2, 2], days => Assert.Null(IdentityToken.Verify(token, now.AddDays(days))));
        // Without the dot the token has no second part, and Verify must return null instead of
        // throwing.
        Assert.Null(IdentityToken.Verify(token.Replace('.', 'A'), now));

        var other = Run(world, identity.SignIn(IdentityProvider.Apple));
        // Joins the first part of the new account's token to the second part of the old one. Both
        // are genuine, but they don't belong together.
        var forged = Run(world, identity.GetToken()).Split('.')[0] + "." + token.Split('.')[1];
        Assert.NotEqual(user.Id, other.Id);
        Assert.Null(IdentityToken.Verify(forged, now));
    }

    [Fact]
    public void Cancelling_the_account_selection_cancels_the_sign_in()
    {
        var world = Open();
        var identity = world.Service<IdentityService>();
        // A null account means that the player closed the selection.
        identity.ChooseAccount = (_, _) => Task.FromResult<string?>(null);
        var attempt = identity.SignIn(IdentityProvider.Google);
        world.Step(0);
        world.Step(0);
        Assert.True(attempt.IsCanceled);
        Assert.Null(identity.CurrentUser);
    }

    private World Open() => new(new WorldOptions { FixedStep = 0.1f, ThrowFaults = true, DataFolder = folder });

    /// <summary>
    /// Gives up after 10 steps, so a task that hangs fails the assertion instead of blocking on
    /// Result.
    /// </summary>
    private static T Run<T>(World world, Task<T> task)
    {
        for (var i = 0; i < 10 && !task.IsCompleted; i++) world.Step(0);
        Assert.True(task.IsCompletedSuccessfully);
        return task.Result;
    }
}
