using System.Runtime.CompilerServices;
using Engine;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Tests.Play;

/// <summary>
/// A bot that plays like a sensible beginner. Buys copies of heroes on the board or the bench, makes room on the board when a hero waits on
/// the bench, and places melee fighters in front. Ignores synergies and never uses its pet.
/// </summary>
public class Beginner(ProgramRun program, int seed) : ScriptedPlayer(program.World, seed)
{
    private const int FrontColumn = BattleData.GroundColumns - 1;
    private const int AllLives = 3;
    private const int HeroPrice = GameFixedConfig.BATTLE_CHARACTER_COST;

    /// <summary>The state of the current run, read from the battle itself because some modes don't save their runs.</summary>
    protected static StoredBattleData Run => DataOf(World.Current.Scenes.FindComponent<BattleMain>()!).ToStored();

    private static ClientDataStore Data => ClientDataStore.Instance;

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "battleData")]
    private static extern ref BattleData DataOf(BattleMain battle);

    /// <summary>The first round of the current or latest run that cost a life, or 0 if no round did.</summary>
    public int FirstLostRound { get; private set; }

    public int LastRound { get; private set; }

    public override int PlayStage(int sceneId)
    {
        FirstLostRound = 0;
        return LastRound = base.PlayStage(sceneId);
    }

    public override void PlayOn(BattleMain battle)
    {
        if (FirstLostRound == 0 && battle.Exists() && Run is { gameLifeCount: < AllLives } run) FirstLostRound = run.currentRound;
        base.PlayOn(battle);
    }

    /// <summary>Plays the stage, and returns whether the player has cleared it, now or earlier.</summary>
    public bool TryStage(int sceneId)
    {
        PlayStage(sceneId);
        program.WaitForLobby();
        return ProgramRun.Store.battleScenes.Exists(scene => scene.sceneId == sceneId && scene.clearedRound == GameFixedConfig.MAX_STAGE_ROUND);
    }

    protected override bool TryChoose(BattleMain battle)
    {
        if (Open<UICommonConfirmWindow>() is { } question) question.OnClick_Confirm();
        // Close the settings instead of pressing their buttons, because one of them leaves the battle.
        else if (Open<UIBattleOptionWindow>() is { } settings) settings.BackWindow();
        else if (Open<UIBattleStageResultWindow>() is { } end) Leave(end);
        else if (Open<UIBattleItemSelectWindow>() is { selectedItems: { Count: > 0 } items })
            battle.OnClick_BattleItemSelectSlot(items.MaxBy(WorthOf)!.Id);
        else if (Open<UIBattleStageShopWindow>() is { } shop) Shop(battle, shop);
        else if (Open<UIBattleRouletteWindow>() is { } wheel) Spin(wheel);
        else return false;
        return true;
    }

    private T? Open<T>() where T : UIWindowBase => Find<T>() is { IsOpened: true } window ? window : null;

    private static void Leave(UIBattleStageResultWindow end)
    {
        if (end.returnBtn.Object.IsActive) end.OnClick_Return();
    }

    private static void Shop(BattleMain battle, UIBattleStageShopWindow shop)
    {
        foreach (var offer in shop.productInfos.FindAll(static offer => offer.product.EProductType is StageShopProductType.SummonTicket
            or StageShopProductType.GradeTicket or StageShopProductType.BattleEquipment or StageShopProductType.ExpandSquadCapacity))
            battle.OnClick_BuyStageShopProduct(offer.id);
        shop.BackWindow();
    }

    private static void Spin(UIBattleRouletteWindow wheel)
    {
        if (wheel.rouletteBtn is { Object.IsActive: true, IsInteractable: true }) wheel.OnClick_WheelStart();
        else if (wheel.exitBtn.IsInteractable) wheel.BackWindow();
    }

    protected override void Prepare(BattleMain battle)
    {
        for (var hasBought = true; hasBought;)
        {
            UseTickets(battle);
            hasBought = Buy(battle);
            battle.OnClick_AutoCharacterUpgrade();
            if (Waiting().Count > 0) battle.OnClick_ExpandFormation();
            Place(battle);
            if (hasBought || Run.currentRound == 1 || Run is not { battleGold: >= 10 + 2 * HeroPrice and var gold }) continue;
            battle.OnClick_RefreshSaleCharacters();
            // The game refuses a refresh if no further hero could appear, so check whether gold was spent.
            hasBought = Run.battleGold < gold;
        }

        Equip(battle);
    }

    /// <summary>Buys copies of heroes on the board or the bench, and other heroes until there is one more than the board has room for.</summary>
    private static bool Buy(BattleMain battle)
    {
        var hasBought = false;
        for (var slot = 0; slot < Run.saleCharacters.Count; slot++)
        {
            var (before, sale) = (Run, Run.saleCharacters[slot]);
            var isKnown = before.battleCharacters.Exists(hero => hero.characterData.characterId == sale.characterData.characterId);
            if (sale.isPurchased || before.battleGold < HeroPrice || (!isKnown && before.battleCharacters.Count > before.squadCapacity)) continue;
            battle.OnClick_SaleSlot(slot, default);
            hasBought |= Run.battleGold < before.battleGold;
        }

        return hasBought;
    }

    private static void UseTickets(BattleMain battle)
    {
        foreach (var ticket in Run.items.FindAll(static item => item.itemData?.EItemType == BattleItemType.SummonTicket))
            battle.OnItemSlotDragEnd_CharacterSellArea(ticket.uid);
        foreach (var ticket in Run.items.FindAll(static item => item.itemData?.EItemType == BattleItemType.GradeTicket))
            if (Placed().Find(hero => hero.Grade < GameFixedConfig.MAX_BATTLE_CHARACTER_GRADE && ticket.itemData!.CharacterGrade is var grade
                && (grade == 0 || grade == hero.Grade)) is { } hero)
                battle.OnItemDragEndOverGroundSlot(ticket.uid, hero.groundPositionIndex);
    }

    /// <summary>
    /// Moves heroes from the bench to free cells, or swaps them with heroes of a lower grade. Then moves melee fighters to the front and all others
    /// to the back.
    /// </summary>
    private static void Place(BattleMain battle)
    {
        foreach (var hero in Waiting())
        {
            var ground = Placed();
            if (ground.Count < Run.squadCapacity) battle.OnDragged_BattleGroundSlot(hero.waitingPositionIndex, FreeCellFor(hero));
            else if (ground[^1].Grade < hero.Grade) battle.OnDragged_BattleGroundSlot(hero.waitingPositionIndex, ground[^1].groundPositionIndex);
        }

        foreach (var hero in Placed()
            .FindAll(static hero => IsFighter(hero) != hero.groundPositionIndex % BattleData.GroundColumns >= FrontColumn - 1))
            battle.OnDragEndGroundSlotOverGroundSlot(hero.groundPositionIndex, FreeCellFor(hero));
    }

    private static void Equip(BattleMain battle)
    {
        foreach (var item in Run.items.Where(static item => item is { ownerId: 0, itemData.EItemType: BattleItemType.Equipment })
            .OrderByDescending(static item => item.itemData!.Grade).ToList())
        {
            var wearer = Placed().Where(hero => hero.equipItems.All(worn => worn.itemData!.Grade < item.itemData!.Grade))
                .MaxBy(hero => (item.itemData!.RecommendCharacterIdList.Contains(hero.characterData.characterId), hero.Grade));
            if (wearer != null) battle.OnItemDragEndOverGroundSlot(item.uid, wearer.groundPositionIndex);
        }
    }

    private static List<BattleCharacterData> Waiting() => Ordered(BattleCharacterPlace.WaitingRoom);

    private static List<BattleCharacterData> Placed() => Ordered(BattleCharacterPlace.BattleGround).FindAll(static hero => !hero.isFixedType);

    /// <summary>Returns the heroes in this place, highest grade first.</summary>
    private static List<BattleCharacterData> Ordered(BattleCharacterPlace place) =>
        [.. Run.battleCharacters.Where(hero => hero.place == place).OrderByDescending(static hero => hero.Grade)];

    private static int WorthOf(ClientBattleItem item) =>
        Placed().Where(hero => item.RecommendCharacterIdList.Contains(hero.characterData.characterId)).Sum(static hero => hero.Grade);

    private static bool IsFighter(BattleCharacterData hero) => Data.GetCharacterData(hero.characterData.characterId)!.AttackRange <= 2;

    private static int FreeCellFor(BattleCharacterData hero)
    {
        var cells = from x in IsFighter(hero) ? new[] { 3, 2, 1, 0 } : [0, 1, 2, 3]
                    from z in new[] { 3, 4, 2, 5, 1, 6, 0 } select z * BattleData.GroundColumns + x;
        return cells.First(static cell => !Run.battleCharacters.Exists(other => other.groundPositionIndex == cell));
    }
}
