/*
 * Performs paid actions in the lobby and checks that the number in the window equals the change in
 * what the player holds. Each test first alters the account on the server so that its actions are
 * possible, then calls Begin, opens windows through Do and hands their labels to Compare. Compare
 * makes the payment itself, so every comparison starts from the state that the previous one left
 * behind. Mismatches go to the faults list, which is checked at the end, so that one wrong price
 * does not hide the others.
 */
using System.Text.RegularExpressions;
using Engine;
using Engine.UI;
using Karvex.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>The costs and yields that windows show must equal what the server takes and gives, whatever the rule is.</summary>
public sealed partial class ShownPriceTests(ITestOutputHelper output) : LobbyVisit
{
    private const int Hero = 1, Tickets = 108;
    private static readonly ulong[] runes = [1, 2, 3];

    private readonly List<string> faults = [];

    /// <summary>Client and server share one clock.</summary>
    protected override DateTime Now => Client?.World.Clock.UtcNow ?? new WorldOptions().FixedStart;

    [Fact]
    public void Every_upgrade_costs_exactly_the_price_that_is_shown()
    {
        Server.Change(1, player =>
        {
            player.Roster.pets = [new() { did = 1, grade = 1, card = 500 }];
            player.Roster.artifacts = [new() { did = 1, isLock = true }, new() { did = 2 }, new() { did = 3, isLock = true }];
            player.Gear.runes = [.. runes.Select(uid => new ServerInventoryRune { uid = uid, runeDid = 101 })];
        });
        Begin();

        Do(it => it.OnClick_CharacterBtn());
        var squad = Find<UIEditSquadWindow>()!;
        squad.ChangeTab(UICharacterListTabType.Artifact);
        Compare("next artifact", squad.drawArtifactMaterialCountText, () => ItemsOf(ItemType.ArtifactDrawMaterial), _ => squad.OnClick_DrawArtifact());
        Do(it => it.OnClick_FormationArtifactSlot(PresetBattleMode.EditSquad, 1, 1));
        var artifact = Find<UIArtifactInfoWindow>()!;
        Compare("artifact's enhancement", artifact.needMaterialGroup.slots[^1].countText, () => Store.account.gold, _ => artifact.OnClick_Enhance());
        Do(it => it.OnClick_ResetArtifactBtn());
        var reset = Find<UIArtifactResetWindow>()!;
        Compare("kept artifacts", reset.costText, () => Store.account.gem, _ => reset.OnClick_Confirm());

        Do(it => it.OnClick_CharacterSlot(Hero));
        var hero = Find<UICharacterInfoWindow>()!;
        Compare("hero's level", hero.levelUpCostText, () => Store.account.characterExp, _ => hero.OnClick_LevelUp());
        // Each Compare promotes the hero once. The first checks the gold in slot 1; the second
        // checks the cards in slot 0 for the promotion after that, so the window must have moved
        // on to the new price by then.
        Compare("hero's promotion", hero.needMaterialGroup.slots[1].countText, () => Store.account.gold, _ => hero.OnClick_Promotion());
        Compare("hero's cards", hero.needMaterialGroup.slots[0].countText, () => Store.GetCharacter(Hero)!.card, _ => hero.OnClick_Promotion());
        // This price stands in a confirmation dialog, so it is passed as a function that looks for
        // the dialog only after the click.
        Compare("hero's first level", () => Find<UICommonPurchaseConfirmWindow>()!.priceText.Text, () => Store.account.gem, _ => hero.OnClick_ResetLevel());

        Do(it => it.OnClick_CharacterDiceStatusBtn(Hero));
        var dice = Find<UICharacterDiceStatusWindow>()!;
        Compare("dice", dice.materialCountText, () => ItemsOf(ItemType.CharacterStatusDice), _ => dice.OnClick_Dice());
        Do(_ => dice.OnClickToggleLock(1));
        Compare("dice with a lock", dice.materialCountText, () => ItemsOf(ItemType.CharacterStatusDice), _ => dice.OnClick_Dice());

        Do(it => it.OnClick_OpenExclusiveWeaponBtn(Hero, 0));
        var weapon = Find<UIExclusiveWeaponWindow>()!;
        Compare("weapon's enhancement", weapon.needMaterialGroup.slots[1].countText, () => Store.account.gold, _ => weapon.OnClick_Enhance());

        Do(it => it.OnClick_PetInfoBtn(0, 1));
        var pet = Find<UIPetInfoWindow>()!;
        Compare("pet's promotion", pet.needMaterialGroup.slots[1].countText, () => Store.account.gold, _ => pet.OnClick_Promotion());

        Do(it => it.OnClick_OpenSellRuneWindowBtn());
        var scrap = Find<UIExclusiveWeaponSellRuneWindow>()!;
        // Only two of the three runes are picked, so the shown yield has to follow the selection.
        scrap.scroller.onValueChanged!(runes[0], true);
        scrap.scroller.onValueChanged!(runes[1], true);
        // Material is gained here, so the holding is negated: a rise from 10 to 30 gives -10 -
        // (-30) = 20.
        Compare("runes turned into material", scrap.materialCountText, () => -ItemsOf(ItemType.RuneDisassembleMaterial), _ => scrap.OnClick_Sell());
        faults.MustBeNone();
    }

    [Fact]
    public void Sweeps_and_other_paid_actions_cost_and_give_exactly_what_is_shown()
    {
        Server.Change(1, player =>
        {
            var pass = player.Tasks.passRewards.Find(one => one.SeasonPassType == SeasonPassType.Season)!;
            // The pass stands on the highest step of the table with 5000 points, ready for the
            // comparison of gold for pass points.
            pass.normalStep = ClientDataStore.Instance.GetSeasonPassReward().Max(row => row.Step);
            pass.questPoint = 5000;
            player.Account.entrancePoint = 500;
            player.Modes.alchemistFormations = [new() { presetId = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID, locked = true }];
            // Moves the start back by five hours, which is 18,000,000 in the milliseconds of this
            // field, so that the offline window has clears to offer.
            player.Account.offlineModeStartTime -= (long)TimeSpan.FromHours(5).TotalMilliseconds;
        });
        Begin();

        Do(it => it.OnClick_OpenSeasonPassWindow());
        var pass = Find<UISeasonPassWindow>()!;
        Compare("gold for pass points", pass.goldPivot.GetComponentInChildren<UIRewardInfoSlot>()!.countText,
            () => -Store.account.gold, _ => pass.OnClick_BuyGoldSeasonPassPoint());

        Do(it => it.OnClick_OfflineModeBtn());
        var offline = Find<UIOfflineModeWindow>()!;
        var points = ClientDataStore.Instance.GetBattleScene(Store.GetHighStageClearScene()!.sceneId)!.EntrancePoint;
        World.Step(0);
        // Division turns entrance points into clears. At 5 points a clear, a fall from 503 to 443
        // gives 100 - 88 = 12; the remainder cancels out as long as whole clears are paid.
        Compare("offline clears", offline.clearCountText, () => Store.account.entrancePoint / points, _ => offline.OnClick_Reward());

        Do(it => it.OnClick_SweepStageBtn(1, 1));
        var sweep = Find<UIStageSweepSettingWindow>()!;
        sweep.plusBtn.Submit();
        Compare("two sweeps", sweep.needMaterialGroup.slots[1].countText, () => Store.account.entrancePoint,
            _ => sweep.needMaterialGroup.GetComponent<Button>()!.Submit());

        Do(it => it.OnClick_ChangeNicknameBtn());
        Compare("nickname", Find<UIChangeNicknameWindow>()!.costText, Gems, it => it.OnChangeNickNameSummit("Wren"));
        Do(it => it.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon));
        Compare("alchemist from the start", Find<UIAlchemistMapWindow>()!.resetCostText, Gems, it => it.OnClick_ResetAlchemistDungeon());

        Do(it => it.OnClick_BuyProductId(Tickets));
        var shop = Find<UIShopConfirmWindow>()!;
        // Nine presses lead from 1 ticket to 10.
        for (var i = 1; i < 10; i++) shop.OnClick_PlusBtn();
        Compare("ten tickets", shop.priceText, Gems, _ => shop.OnClick_BuyBtn());
        Do(it => it.OnClick_BuyProductId(Tickets));
        // One less than the maximum gives the 99 tickets. The window found for the previous
        // purchase is used again.
        shop.OnClick_MaxBtn();
        shop.OnClick_MinusBtn();
        Compare("99 tickets", shop.priceText, Gems, _ => shop.OnClick_BuyBtn());

        Do(it => it.OnClick_GuildBtn());
        var guild = Find<UIGuildJoinWindow>()!;
        guild.tabGrid.Object.GetComponentsInChildren<Toggle>()[1].Submit();
        Compare("guild", guild.createCostText, Gems, it => it.OnClick_CreateGuild("Lantern", "Welcome", 1, ""));
        faults.MustBeNone();
    }

    private static int Gems() => Store.account.GetTotalGem();

    private static int ItemsOf(ItemType type) => Store.GetItemStackCount(type);

    /// <summary>
    /// Call this after Server.Change. Progress is stored for each tutorial between sign-in and
    /// Enter, so that it is already in place when the lobby opens.
    /// </summary>
    private void Begin()
    {
        Client.SignIn("rich");
        foreach (var row in ClientDataStore.Instance.GetTutorials()) Store.SetTutorialProgress(new ServerTutorialProgress { tutorialId = row.Id });
        Enter();
    }

    /// <summary>
    /// Copies the text before the payment, because the label may show the next price afterwards.
    /// Use the other overload if the price appears only after the click.
    /// </summary>
    private void Compare(string what, Label price, Func<int> held, Action<IUILobbyEventHandler> pay)
    {
        var shown = price.Text;
        Compare(what, () => shown, held, pay);
    }

    /// <param name="price">Called after the payment, because some prices are only shown in the confirmation dialog.</param>
    private void Compare(string what, Func<string> price, Func<int> held, Action<IUILobbyEventHandler> pay)
    {
        var before = held();
        Do(pay);
        var (shown, taken) = (NumberIn(price()), before - held());
        output.WriteLine($"{what}: {shown} shown, {taken} taken");
        // A change of zero is a fault even if zero is shown, so an action that did nothing cannot
        // pass. With 5,000 gold before and 3,800 after, the text has to say 1,200.
        if (shown != taken || taken == 0) faults.Add($"{what}: {price()} shown, {taken} taken");
    }

    /// <summary>
    /// Takes the first number in the text without its commas: "1,200 / 5,000" gives 1200, and a
    /// sign in front is ignored. Text without a digit makes int.Parse throw, which ends the test
    /// instead of adding a fault.
    /// </summary>
    private static int NumberIn(string text) => int.Parse(Number().Match(text).Value.Replace(",", ""));

    [GeneratedRegex("[0-9][0-9,]*")]
    private static partial Regex Number();
}
