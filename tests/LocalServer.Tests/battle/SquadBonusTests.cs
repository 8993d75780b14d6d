/*
 * Gives the player's squad an artifact, a mastery or a pet on the server, enters a battle and
 * compares the result with the game's data tables. WearStrawman equips the scarecrow artifact and
 * signs in, and AssertStrawman later finds the unit it creates and checks its health against the
 * other units. Changes to the server's player have to precede the sign-in, or the client would
 * enter the battle with its old data.
 */
using Karvex.Battle;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Checks the bonuses that a squad has besides its heroes: artifacts, masteries and the synergies that a stage favours.</summary>
public sealed class SquadBonusTests() : ModeTests(nameof(UIBattleWaitingWindow), nameof(UICommonMessageWindow))
{
    private const int Strawman = 3;

    /// <summary>
    /// Grade 1 is also the grade that WearStrawman gives, so the two have to be changed together.
    /// </summary>
    private static ClientArtifactData StrawmanRow => ClientDataStore.Instance.GetArtifact(Strawman, 1)!;

    [Fact]
    public void Squad_bonuses_have_the_effects_stated_in_their_descriptions()
    {
        const int PocketMoney = 32, Level = 5, Stage = 9;
        Server.Change(1, static player =>
        {
            player.Squads.mastery = [new() { presetId = 1, did = PocketMoney, level = Level }];
            // The stage favours all heroes of this squad except 1 and 8. Three are placed, so at least one of them is favoured.
            foreach (var (slot, hero) in player.Squads.members.Where(static slot => slot.presetId == 1).Zip([1, 3, 5, 6, 8, 16, 19, 23])) slot.characterId = hero;
        });
        // This call signs in too, which passes the mastery and the squad set above to the client.
        WearStrawman();
        EnterStage(Stage);
        var data = ClientDataStore.Instance;
        // The amount is the last word of the description: a text ending in " 30" yields 30, which
        // must then be added to the stage's own starting gold.
        var money = CodeHelper.GetMasteryStatusText(data.GetMasteryData(PocketMoney)!, Level).Split(' ')[^1];
        var scene = data.GetBattleScene(Stage)!;
        Assert.Equal(scene.BattleGold + int.Parse(money), Run.battleGold);

        Prepare();
        PressStart();
        var heroes = AssertStrawman();
        // Guards the next line, which would also pass with a rate of 0 throughout if no placed
        // hero were favoured.
        Assert.Contains(heroes, hero => scene.BuffSynergyList.Exists(hero.ContainSynergy));
        Assert.All(heroes, hero => Assert.Equal(scene.BuffSynergyList.Exists(hero.ContainSynergy) ? scene.BuffSynergyPowerRate : 0, hero.SynergyDamageIncreaseRate));
    }

    /// <summary>The scarecrow unit is created from the saved formation in the first round, and from the run's data in later rounds.</summary>
    [Fact]
    public void A_scarecrow_in_a_saved_formation_has_the_same_strength_in_every_round()
    {
        WearStrawman();
        var squad = Squad(1);
        // The artifact's effect value is the character id of the scarecrow, so it can take the
        // last place in the formation like a hero.
        squad[^1].characterId = (int)StrawmanRow.EffectValue;
        Store.SetSavedFormation(Client.Get<SetPvPFormationResponse>(it =>
            it.SaveBattleFormation(SavedFormationBattleMode.GoldDungeon, squad, 1)).formation);
        Begin(SceneType.DailyDungeon);
        AssertStrawman();
        Battle.SendCheat("ClearRound", []);
        Wait(2);
        AssertStrawman();
    }

    [Fact]
    public void A_scarecrow_can_be_moved_immediately_but_cannot_fight_without_heroes()
    {
        WearStrawman();
        Begin(SceneType.EventScarecrowDungeon);
        CloseBanner(BattleUIState.StartStageRound);
        // No hero has been bought yet, so the one slot that can be dragged belongs to the
        // scarecrow.
        Assert.Single(Find<UIBattleWaitingWindow>()!.Object.GetComponentsInChildren<UIBattleWaitingCharacterSlot>(), static slot => slot.CanDrag);
        Battle.OnDragged_BattleGroundSlot(0, 14);
        PressStart();
        // A refused start leaves the board in its ready state and opens a message. After heroes
        // are bought, the same button has to work.
        Assert.Equal((true, true), (Board.IsReady(), Find<UICommonMessageWindow>() is { IsOpened: true }));
        Find<UICommonMessageWindow>()!.CloseWindow();
        Battle.OnClick_BuyAllCharacter();
        PressStart();
        Assert.True(Board.IsStartBattle());
    }

    [Fact]
    public void A_pet_leaves_the_board_together_with_its_squad()
    {
        Server.Change(1, static player =>
        {
            player.Roster.pets = [new() { did = 1, grade = 1 }];
            player.Squads.pets.Find(static slot => slot.presetId == GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID)!.did = 1;
        });
        Client.SignIn("fighter");
        ArrangeTotalWar();
        CloseBanner(BattleUIState.StartStageRound);
        // The loader is fetched once and used on both sides of the squad change, so the second
        // check sees whether this same object was switched off.
        var guardian = Find<UIBattleWaitingWindow>()!.petSpineLoader;
        Assert.True(guardian.IsEnableSpine());
        Battle.OnClick_BuyAllCharacter();
        Battle.OnClick_TotalWarPvPAFormationBtn();
        SayYes();
        Assert.False(guardian.IsEnableSpine());
    }

    /// <summary>
    /// Replaces the player's artifacts with the scarecrow alone and puts it in the first slot of
    /// preset 1, which must already exist.
    /// </summary>
    private void WearStrawman()
    {
        Server.Change(1, static player =>
        {
            player.Roster.artifacts = [new() { did = Strawman, grade = 1 }];
            player.Squads.artifacts.Find(static slot => slot is { presetId: 1, position: 0 })!.did = Strawman;
        });
        Client.SignIn("fighter");
    }

    /// <summary>Checks the strength of the scarecrow unit, and returns the other units of the player.</summary>
    private static List<BattlePlayer> AssertStrawman()
    {
        var heroes = Board.GetAlivePlayersSameTeam(TeamType.Blue);
        var strawman = Assert.Single(heroes, static unit => unit.IsArtifactScarecrow);
        heroes = heroes.FindAll(unit => unit != strawman);
        // The scarecrow's health is a share of the highest health among the others: with a factor
        // of 0.5 and a best hero of 1000 it is 500. The tolerance of 1 allows for rounding. Max
        // throws if there is no other unit, so at least one hero must be on the board.
        Assert.Equal(StrawmanRow.GetStatusValueFirst() * heroes.Max(static hero => hero.Status.MaxHp), strawman.Status.MaxHp, 1f);
        return heroes;
    }
}
