using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Scenes;

namespace Karvex.LocalServer.Tests;

/// <summary>With the same random numbers, the same fight must end in the same way, whatever the window looks like.</summary>
public sealed class SameFightTests
{
    private static readonly Size usual = new(1280, 720);

    private static readonly Size[] others = [new(1280, 800), new(1024, 768), new(2560, 1080), new(720, 1280)];

    [Theory]
    [InlineData(SceneType.PvPBattleNormal)]
    [InlineData(SceneType.Stage)]
    public void The_size_of_the_window_does_not_change_the_outcome_of_a_fight(SceneType mode)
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

        /// <summary>Plays the first fight of a battle, and returns the surviving units with the fraction of HP that they have left.</summary>
        /// <param name="later">The size of the window from the middle of the fight on.</param>
        public string Play(SceneType mode, Size first, Size later)
        {
            SkipTutorials();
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

        /// <summary>Changes the window's size in every frame while the battle loads, like a player who drags its edge.</summary>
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
