using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;

namespace Karvex.LocalServer.Tests;

/// <summary>The same chance ends the same fight alike, whatever the window looks like.</summary>
public sealed class SameFightTests
{
    private static readonly Size usual = new(1280, 720);

    private static readonly Size[] others = [new(1280, 800), new(1024, 768), new(2560, 1080), new(720, 1280)];

    [Theory]
    [InlineData(SceneType.PvPBattleNormal)]
    [InlineData(SceneType.Stage)]
    public void No_window_decides_a_fight(SceneType mode)
    {
        var expected = End(mode, usual, usual);
        Assert.NotEmpty(expected);
        for (var i = 0; i < others.Length; i++) Assert.Equal(expected, End(mode, others[i], others[(i + 1) % others.Length]));
    }

    private static string End(SceneType mode, Size first, Size later)
    {
        using var game = new SeededGame();
        return game.Play(mode, first, later);
    }

    private readonly record struct Size(int Width, int Height);

    private sealed class SeededGame() : ModeTests("Window")
    {
        protected override long? Seed => 1;

        private Screen Screen => Client.World.Service<Screen>();

        /// <param name="later">Of the window from the middle of the fight on.</param>
        /// <returns>Who is left at the end, and with which share of health.</returns>
        public string Play(SceneType mode, Size first, Size later)
        {
            KnowLessons();
            Arrange(mode);
            var way = BattleWays.To(mode, stage: 3);
            Start(way[..^1]);
            way[^1](Find<LobbyMain>()!);
            Drag(first);
            Battle = Find<BattleMain>()!;
            if (mode == SceneType.Stage)
            {
                CloseBanner(BattleUIState.StartStageRound);
                Prepare();
                PressStart();
            }

            Client.World.StepUntil(Board.IsStartBattle);
            Wait(4);
            Screen.Resize(later.Width, later.Height);
            Fight();
            return string.Join("; ", Board.GetAlivePlayers().Select(static unit => $"{unit.Id}: {unit.GetHpRate()}"));
        }

        /// <summary>Somebody pulls at the window's edge for as long as the battle loads.</summary>
        private void Drag(Size end)
        {
            for (var rest = 60; rest >= 0; rest--)
            {
                Screen.Resize(end.Width + 10 * rest, end.Height);
                Client.World.Step(0);
            }
        }
    }
}
