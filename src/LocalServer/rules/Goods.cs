using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Gives rewards to the player, takes payments, and lists these changes in the response.</summary>
internal sealed partial class Goods(Call call)
{
    private readonly ChangeHavingResult ordinary = new() { reason = (int)ChangeHavingReasonType.Normal };
    private readonly List<ChangeHavingResult> results = [];

    /// <summary>The entry that the next change is added to. The list of changes has one entry for each reason.</summary>
    private ChangeHavingResult? current;

    private Player Player => call.Player;
    private ServerAccount Account => call.Player.Account;

    private ChangeHavingResult Current => current ?? Begin(ordinary);

    /// <summary>Returns the changes, with one entry for each reason, because the client shows each reason in a separate window.</summary>
    public List<ChangeHavingResult> Changes() => results;

    /// <summary>Runs <paramref name="give"/>, and lists the rewards that it gives in one entry with this reason.</summary>
    public void GiveFor(ChangeHavingReasonType reason, int reasonId, Action give)
    {
        var before = current;
        current = results.Find(one => (one.reason, one.reasonId) == ((int)reason, reasonId))
            ?? Begin(new ChangeHavingResult { reason = (int)reason, reasonId = reasonId });
        give();
        current!.received = false; // The client shows these rewards in a window of their own.
        current = before;
    }

    /// <summary>Tells the client about a change to the account record that is neither a reward nor a cost.</summary>
    public void TellAccount() => Current.account = Account;

    private ChangeHavingResult Begin(ChangeHavingResult result)
    {
        results.Add(result);
        result.account = Account;
        return current = result;
    }
}
