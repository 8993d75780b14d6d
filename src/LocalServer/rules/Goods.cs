using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>
/// What a request gives and takes. It changes the player's state at once and keeps the change list by which the client follows.
/// </summary>
internal sealed partial class Goods(Call call)
{
    private readonly ChangeHavingResult ordinary = new() { reason = (int)ChangeHavingReasonType.Normal };
    private readonly List<ChangeHavingResult> results = [];

    /// <summary>The next goods are written down here.</summary>
    private ChangeHavingResult? current;

    private Player Player => call.Player;
    private ServerAccount Account => call.Player.Account;

    private ChangeHavingResult Current => current ?? Begin(ordinary);

    /// <summary>The windows show the first result of a reason, so each reason has one.</summary>
    public List<ChangeHavingResult> Changes() => results;

    /// <summary>What <paramref name="give"/> gives stands under a reason of its own.</summary>
    public void GiveFor(ChangeHavingReasonType reason, int reasonId, Action give)
    {
        var before = current;
        current = results.Find(one => (one.reason, one.reasonId) == ((int)reason, reasonId))
            ?? Begin(new ChangeHavingResult { reason = (int)reason, reasonId = reasonId });
        give();
        current!.received = false; // These reasons have windows of their own.
        current = before;
    }

    /// <summary>Tells the client of a change of the account record that is no gain or cost.</summary>
    public void TellAccount() => Current.account = Account;

    private ChangeHavingResult Begin(ChangeHavingResult result)
    {
        results.Add(result);
        result.account = Account;
        return current = result;
    }
}
