/*
 * Plays the alchemist's dungeon to its last room with a single squad, on a fixed sequence of
 * victories and defeats. Victories come from a cheat and defeats from `Lose`, so the result
 * doesn't depend on how strong the heroes are. After each battle the test returns, takes a pending
 * buff and notes the last cleared room.
 */
using Engine.Tests;
using Karvex.Battle;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks the alchemist's dungeon for players who have heroes for only one squad.</summary>
public sealed class OneSquadAlchemistTests : ModeTests
{
    /// <summary>
    /// Enough for one squad of eight, with one hero left over, but not for a second squad.
    /// </summary>
    private const int Heroes = 9;

    public OneSquadAlchemistTests() : base("Window")
    {
        Server.Change(1, static player => player.Roster.characters.RemoveRange(Heroes, player.Roster.characters.Count - Heroes));
        // Also signs in again, so it has to follow the change for the client to see the smaller
        // roster.
        SkipTutorials();
    }

    [Fact]
    public void One_squad_can_clear_the_whole_alchemist_dungeon_despite_two_defeats()
    {
        for (var place = 0; place < 8; place++) Place(AlchemistSquad, place);
        Client.Get<ConfirmAlchemistDungeonFormationResponse>(it => it.ConfirmAlchemistDungeonFormation());
        ClientLocalDataStore.Instance.SelectedAlchemistDifficultyType = AlchemistDifficultyType.Normal;
        List<int> cleared = [];
        foreach (var isWon in new[] { true, false, true, true, true, false, true, true })
        {
            Begin(SceneType.AlchemistDungeon);
            if (isWon) Battle.SendCheat("ClearStage", []);
            else Lose();
            // The two results have different windows, so the one to wait for depends on how the
            // battle was meant to end.
            Client.World.StepUntil(() => isWon
                ? Find<UIBattleStageClearResultWindow>() is { IsOpened: true }
                : Find<UIBattleStageFailResultWindow>() is { IsOpened: true });
            Wait(2);
            Battle.OnClick_BattleReturn(isRetreat: false);
            if (isWon && Store.alchemistDungeon.isSelectableBuff)
                Client.Get<SelectAlchemistDungeonBuffResponse>(it => it.SelectAlchemistDungeonBuff(0));
            cleared.Add(Store.alchemistDungeon.clearNodeId);
        }

        // A defeat repeats the number before it: the second battle leaves 1 and the sixth leaves
        // 4.
        Assert.Equal([1, 1, 2, 3, 4, 4, 5, 6], cleared);
        Assert.Equal(ClientDataStore.Instance.GetAlchemistNodeData().Max(static room => room.Id), cleared[^1]);
        Assert.Equal(0, Server.Realm.Players.Find(1)!.Modes.alchemistFormations.Sum(static squad => squad.entranceCount));
    }

    private void Lose()
    {
        CloseBanner(BattleUIState.StartStageRound);
        Prepare();
        PressStart();
        // The team is removed once the fight is running, so that this counts as a defeat in
        // battle.
        Client.World.StepUntil(Board.IsStartBattle);
        Board.RemoveAllPlayers(TeamType.Blue);
    }
}
