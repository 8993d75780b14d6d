using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// A request got lost, and the next one begins a battle. The lobby reads the account anew before it has entered that one, and must not
/// give it back: the server still has to know of it at its end.
/// </summary>
public sealed class LostStartTests : ModeTests
{
    public LostStartTests() : base("Window") => KnowLessons();

    [Theory]
    [InlineData(SceneType.Stage, false, true)]
    [InlineData(SceneType.Stage, true, true)]
    [InlineData(SceneType.Stage, false, false)]
    [InlineData(SceneType.BattleGround, false, true)]
    [InlineData(SceneType.BattleGround, true, true)]
    [InlineData(SceneType.AlchemistDungeon, false, true)]
    public void A_battle_begun_after_a_lost_answer_is_known(SceneType mode, bool isCarriedOut, bool isStartLost)
    {
        if (mode != SceneType.Stage) Arrange(mode);
        var way = BattleWays.To(mode, stage: 3);
        Start(way[..^1]);
        if (isCarriedOut) Server.Trials.IsAnswerDropped = true;
        else Server.Trials.IsConnectionDropped = true;
        if (isStartLost) way[^1](Find<LobbyMain>()!);
        else Find<LobbyMain>()!.OnClick_MailBtn();
        Wait(3);
        (Server.Trials.IsAnswerDropped, Server.Trials.IsConnectionDropped) = (false, false);
        Find<UICommonMessageWindow>()?.BackWindow();
        Wait(0.1f);
        way[^1](Find<LobbyMain>()!);
        Client.World.StepUntil(() => Find<BattleMain>() != null);
        Assert.Equal(Store.stageBattle.token, Server.Realm.Players.Find(1)!.Battle.token);
    }
}
