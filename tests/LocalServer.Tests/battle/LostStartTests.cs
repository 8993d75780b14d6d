using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Checks a battle that starts right after a lost request. Before the lobby enters the battle, it reads the account again. This must not refund the
/// battle, because the server still needs to know the battle when it ends.
/// </summary>
public sealed class LostStartTests : ModeTests
{
    public LostStartTests() : base("Window") => SkipTutorials();

    [Theory]
    [InlineData(SceneType.Stage, false, true)]
    [InlineData(SceneType.Stage, true, true)]
    [InlineData(SceneType.Stage, false, false)]
    [InlineData(SceneType.BattleGround, false, true)]
    [InlineData(SceneType.BattleGround, true, true)]
    [InlineData(SceneType.AlchemistDungeon, false, true)]
    public void A_battle_started_after_a_connection_error_has_the_same_token_on_client_and_server(SceneType mode, bool isCarriedOut, bool isStartLost)
    {
        if (mode != SceneType.Stage) Arrange(mode);
        var way = BattleWays.To(mode, stage: 3);
        Start(way[..^1]);
        if (isCarriedOut) Server.SimulatedFailures.IsResponseDropped = true;
        else Server.SimulatedFailures.IsConnectionDropped = true;
        if (isStartLost) way[^1](Find<LobbyMain>()!);
        else Find<LobbyMain>()!.OnClick_MailBtn();
        Wait(3);
        (Server.SimulatedFailures.IsResponseDropped, Server.SimulatedFailures.IsConnectionDropped) = (false, false);
        Find<UICommonMessageWindow>()?.BackWindow();
        Wait(0.1f);
        way[^1](Find<LobbyMain>()!);
        Client.World.StepUntil(() => Find<BattleMain>() != null);
        Assert.Equal(Store.stageBattle.token, Server.Realm.Players.Find(1)!.Battle.token);
    }
}
