/*
 * Checks that auras and stats of units follow from the current board alone. The constructor signs
 * in with a fixed squad, enters stage 1 and starts a round. CompareBoards then makes random moves,
 * and after every eighth it describes the board, restarts the round so that new units stand in the
 * same places, and expects the same description. A second test sells Brave heroes and looks for
 * the remaining aura. Moves go through Battle, and their results are read back from the saved run.
 */
using Karvex.Battle;
using Karvex.Battle.Projectiles;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>All heroes of the squad except one have the Brave or the Knight synergy, whose auras strengthen the units near them.</summary>
public sealed class ArrangedBoardTests : BattleTests
{
    /// <summary>
    /// SetUpAtOnce sets the round before this one, 1, and then clears it to arrive here.
    /// </summary>
    private const int Round = 2;
    /// <summary>
    /// The fixed seed repeats the same moves in each run, so a failure can be reproduced.
    /// </summary>
    private readonly Random chance = new(5);

    public ArrangedBoardTests() : base(nameof(UIBattleWaitingWindow))
    {
        int[] squad = [3, 5, 6, 7, 16, 19, 23, 1];
        Server.MakeRich(1);
        Client.SignIn("fighter");
        // Formation ids start at 1, so hero 3 in slot 0 gets id 1 and the last hero gets id 8. The
        // squad must be stored before EnterStage begins the run with it.
        TestClient.Store.SetBattleFormation([.. squad.Select((hero, slot) =>
            new ServerBattleSquad { presetId = 1, formationId = slot + 1, characterId = hero })]);
        EnterStage(1);
        SetUpAtOnce();
    }

    [Fact]
    public void Auras_and_bonuses_depend_only_on_the_final_board_and_not_on_earlier_moves() => CompareBoards(steps: 600);

    /// <summary>
    /// With 600 steps, 75 boards are compared. Fewer than 8 steps would compare none and fail at
    /// the final check.
    /// </summary>
    internal void CompareBoards(int steps)
    {
        var auras = 0;
        for (var step = 1; step <= steps; step++)
        {
            Change();
            // About every third move is followed by a pause of 0 to 0.45 s, so moves meet heroes
            // both before and after they appear.
            if (chance.Next(3) == 0) Wait(chance.Next(10) / 20f); // A hero just bought is hidden for 0.3 s.
            if (step % 8 != 0) continue;
            // Lets heroes bought last appear, so that the description doesn't catch a
            // half-finished change.
            Wait(1);
            var board = Describe();
            SetUpAtOnce();
            Assert.Equal(Describe(), board);
            auras += Auras().Count();
        }

        // Boards without auras would match as well, so this makes sure that the comparisons had
        // auras to compare.
        Assert.True(auras > 10);
    }

    [Fact]
    public void A_synergy_keeps_its_aura_when_its_tier_drops_because_a_hero_was_sold()
    {
        while (PlacedBraveHeroes().Count < 4) PlaceBraveHeroes();
        // Selling is repeated below because a sold unit may have a duplicate on the board, which
        // keeps the number of different heroes at four.
        Wait(1);
        while (PlacedBraveHeroes().Count == 4) Battle.OnDragEnd_Ground_CharacterSellArea(PlacedBraveHeroes()[0].groundPositionIndex);
        Wait(1);
        Assert.Contains(Auras(), aura => aura.GetAuraSynergyType() == SynergyType.Brave);
    }

    private static bool IsPlaced(BattleCharacterData hero) => hero.groundPositionIndex >= 0;

    /// <summary>Returns one unit for each Brave hero on the board, because duplicates count only once for a synergy.</summary>
    private static List<BattleCharacterData> PlacedBraveHeroes() =>
        [.. Run.battleCharacters.FindAll(hero => IsPlaced(hero) && hero.synergies.Contains(SynergyType.Brave))
            .DistinctBy(hero => hero.characterData.characterId)];

    /// <summary>Buys heroes and places up to four different Brave ones. All others are sold again.</summary>
    private void PlaceBraveHeroes()
    {
        // The gold comes first because the purchases below need it.
        Battle.OnDrawn_Roulette(new ClientBattleRoulette { ItemType = "BattleGold", Count = 30 });
        Battle.OnClick_ExpandFormation();
        Battle.OnClick_RefreshSaleCharacters();
        Battle.OnClick_BuyAllCharacter();
        // Run is read from the saved text on each access, so this loop goes through a snapshot
        // that sales don't disturb, while PlacedBraveHeroes sees the current board on each turn.
        foreach (var hero in Run.battleCharacters)
        {
            var placed = PlacedBraveHeroes();
            // Only one unit of each hero is kept. A second unit of the same hero has another uid
            // and is sold in the next branch.
            if (placed.Exists(kept => kept.uid == hero.uid)) continue;
            if (IsPlaced(hero)) Battle.OnDragEnd_Ground_CharacterSellArea(hero.groundPositionIndex);
            else if (hero.synergies.Contains(SynergyType.Brave) && placed.Count < 4)
                Battle.OnDragged_BattleGroundSlot(hero.waitingPositionIndex, hero.characterData.characterId);
            else Battle.OnDragEnd_Waiting_CharacterSellArea(hero.waitingPositionIndex);
        }
    }

    /// <summary>Restarts the round, which puts new units in the places of the old ones.</summary>
    private void SetUpAtOnce()
    {
        Battle.SendCheat("SetBattleStageRound", [$"{Round - 1}"]);
        Battle.SendCheat("ClearRound", []);
        Wait(1);
    }

    /// <summary>
    /// Makes one random move out of twelve equally likely numbers, two of which buy a single hero.
    /// If the bench or the board is empty, its position falls back to 0, so some moves point at an
    /// empty place. Target cells may be occupied, which tries swaps too.
    /// </summary>
    private void Change()
    {
        var heroes = Run.battleCharacters;
        var (bench, ground) = (heroes.FindAll(hero => hero.waitingPositionIndex >= 0), heroes.FindAll(IsPlaced));
        var (from, to) = (Any(bench)?.waitingPositionIndex ?? 0, Any(ground)?.groundPositionIndex ?? 0);
        switch (chance.Next(12))
        {
            case 0 or 1: Battle.OnClick_SaleSlot(chance.Next(5), default); break;
            case 2: Battle.OnClick_BuyAllCharacter(); break;
            case 3: Battle.OnClick_RefreshSaleCharacters(); break;
            case 4: Battle.OnDragged_BattleGroundSlot(from, chance.Next(28)); break;
            case 5: Battle.OnDragged_BattleGroundSlot(from, to); break;
            case 6: Battle.OnDragEndGround_OverWaitingCharacterSlot(to, chance.Next(14)); break;
            case 7: Battle.OnDragEndGroundSlotOverGroundSlot(to, chance.Next(28)); break;
            case 8: Sell(from, to, heroes.Count); break;
            case 9: Equip(to); break;
            case 10: Battle.OnDragged_BattleCharacterSlot(from, chance.Next(14)); break;
            case 11: Grow(); break;
        }
    }

    /// <summary>
    /// Keeps the run from emptying. With 11 heroes or more one on the bench is sold, otherwise one
    /// on the board, and only in a third of the cases.
    /// </summary>
    private void Sell(int from, int to, int count)
    {
        if (count > 10) Battle.OnDragEnd_Waiting_CharacterSellArea(from);
        else if (chance.Next(3) == 0) Battle.OnDragEnd_Ground_CharacterSellArea(to);
    }

    private void Equip(int cell)
    {
        // Adding an item first ensures that there is one to pick below. The one picked may be
        // older and already worn by a hero.
        Battle.SendCheat("AddBattleItem", [$"{Any(ClientDataStore.Instance.GetBattleEquipmentGrade(0))!.Id}"]);
        Battle.OnItemDragEndOverGroundSlot(Any(Run.items)!.uid, cell);
    }

    private void Grow()
    {
        Battle.OnDrawn_Roulette(new ClientBattleRoulette { ItemType = "BattleGold", Count = 30 });
        // Gold is saved up over several calls: starting from 0 with nothing spent, the first call
        // stops at 30 and the second goes on with 60.
        if (Run.battleGold < 60) return;
        Battle.OnClick_ExpandFormation();
        Battle.OnClick_AutoCharacterUpgrade();
    }

    private T? Any<T>(List<T> all) => all.Count == 0 ? default : all[chance.Next(all.Count)];

    private static IEnumerable<Projectile> Auras() =>
        Board.ProjectileParent!.World.Scenes.FindComponents<Projectile>().Where(projectile => projectile.GetAuraSynergyType() != SynergyType.None);

    /// <summary>
    /// Writes one line for each hero, ordered by uid, and sorts the auras, so that the order of
    /// creation doesn't matter. Rounding to three decimals hides tiny differences in the sums.
    /// </summary>
    private static string Describe() => string.Join('\n', Run.battleCharacters.OrderBy(hero => hero.uid).Select(hero =>
    {
        var unit = Board.GetPlayer(hero.uid)!;
        // Values that round to 0 are left out to keep a failure readable. The space in " 0"
        // matters: a value of 10 also ends with 0 but is kept.
        var stats = Enum.GetValues<CharacterStatusType>().Select(type => $"{type} {unit.GetActualStatusValue(type):0.###}")
            .Where(text => !text.EndsWith(" 0"));
        var auras = Auras().Where(aura => aura.GetOwner() == unit).Select(aura => aura.GetAuraSynergyType()).Order();
        return $"{hero.uid} on {hero.groundPositionIndex}: {string.Join(", ", auras)}; {string.Join(", ", stats)}";
    }));
}
