/*
 * Shares the steps for playing a mode: save a formation, get there through the lobby, close the
 * banner and fight. `Save` sends the heroes chosen by `Squad` to the server and puts the formation
 * from the response into the store. `WinAll` takes over when the first fight can run, and readies
 * the later rounds itself.
 */
using Karvex.Battle;
using Karvex.Scenes;

namespace Karvex.LocalServer.Tests;

/// <summary>What several modes have in common.</summary>
public sealed partial class ModeRunTests
{
    /// <summary>New members wait a day for their first raid.</summary>
    private void FoundGuild()
    {
        Client.Get<CreateGuildResponse>(it => it.CreateGuild("Lantern", "Welcome", 1, "1@1"));
        Now += TimeSpan.FromDays(1);
    }

    /// <returns>The time that it took, in seconds.</returns>
    private double Raid(Action<LobbyMain> begin)
    {
        // The formation has to be saved before the raid is started from the lobby.
        Save(SavedFormationBattleMode.GuildRaid1);
        Start(it => it.OnClick_GuildRaidBtn(), it => it.OnClick_SelectRaidBossSlot(1), begin);
        CloseBanner(BattleUIState.StartGuildRaidBoss);
        // Read after the banner has closed, so that the time it was shown doesn't count as
        // fighting time.
        var start = Client.World.Clock.Time;
        Fight();
        return Client.World.Clock.Time - start;
    }

    /// <returns>How many rounds there were.</returns>
    private int WinAll()
    {
        // The loop has no condition. It ends when the board isn't ready after a victory, or with a
        // failed assertion when a fight isn't won.
        for (var rounds = 1; ; rounds++)
        {
            Assert.Equal(BattleState.Clear, Fight());
            CloseBanner(BattleUIState.Victory);
            if (!Board.IsReady()) return rounds;
            CloseBanner(BattleUIState.StartStageRound);
            Prepare();
            PressStart();
        }
    }

    /// <summary>Whatever is left to do.</summary>
    private void PressStart()
    {
        // False means that a question is open instead of the fight having started.
        if (!Battle.OnClick_BattleStart()) SayYes();
    }

    /// <summary>One of the player's heroes, in squads of eight.</summary>
    private void Place(int presetId, int hero) => Client.Get<UpdateSquadMemberResponse>(it => it.UpdateSquadMember(
        presetId, hero % 8 + 1, Store.characters[hero].characterId, FormationUpdateType.InventoryToFormation));

    private static int SceneOf(SceneType type) => ClientDataStore.Instance.GetBattleSceneType(type)!.Id;

    private void Save(SavedFormationBattleMode mode) =>
        Store.SetSavedFormation(Client.Get<SetPvPFormationResponse>(it => it.SaveBattleFormation(mode, Squad(1), 1)).formation);

    /// <summary>
    /// Phase 2 skips eight heroes and takes those at indexes 8 to 15, in cells 0 to 7. With too few
    /// heroes the list is shorter or empty.
    /// </summary>
    private static List<ServerSavedFormationCharacter> Squad(int phase) => [.. Store.characters.Skip(8 * (phase - 1)).Take(8).Select(
        (hero, cell) => new ServerSavedFormationCharacter { characterId = hero.characterId, battleGrade = 3, positionIndex = cell, phase = phase })];
}
