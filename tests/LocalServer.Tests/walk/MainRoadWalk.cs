/*
 * Keeps a table of named requests and draws from it with a seeded random generator. Next only
 * hands out an entry; the caller runs it with a connector, and only then are the arguments drawn
 * from the client's current data. The draws for steps and arguments share one generator, so a seed
 * repeats a walk only if the data is the same and each step is run in the same order.
 */
namespace Karvex.LocalServer.Tests;

/// <summary>Sends random requests from the main features of the game, whether they make sense or not.</summary>
internal sealed class MainRoadWalk
{
    private readonly Random random;
    private readonly (string Name, Action<HttpServerConnector> Ask)[] steps;

    /// <param name="rest">Lets some time pass.</param>
    public MainRoadWalk(int seed, Action rest)
    {
        random = new Random(seed);
        // An entry that is listed more than once is drawn more often, so "buy" comes up three
        // times as often as "shop". Upper bounds of random.Next are exclusive: "claim round" asks
        // for 5, 10, 15 or 20.
        steps =
        [
            ("rest", it => { rest(); it.GetContentsAlarm(); }), ("mail", it => it.GetMail()), ("claim mail", ClaimMail),
            ("quests", it => it.GetQuest()), ("claim quest", it => it.RewardQuest(Pick(Store.quests)?.id ?? 0, Chance(2), QuestInitType.Daily)),
            ("level", it => it.LevelUpCharacter(Hero())), ("level", it => it.LevelUpCharacter(Hero())),
            ("promote", it => it.PromotionCharacter(Hero())),
            ("dice", it => it.DiceCharacterStatus(Hero())), ("lock dice", it => it.ToggleLockCharacterDiceStatus(Hero(), random.Next(4))),
            ("weapon", it => it.EnhanceExclusiveWeapon(Hero())),
            ("place", Place), ("place", Place), ("release", it => it.ReleaseSquadMember(Preset(), random.Next(1, 9), Chance(9))),
            ("sweep", it => it.SweepStageBattle(Stage(), 1, random.Next(1, 3), 1)),
            ("claim round", it => it.RewardStageRound(Stage(), 1, 5 * random.Next(1, 5))),
            ("claim missions", it => it.RewardStageBattleMission(Stage(), 1)),
            ("draw info", it => it.GetDrawInfo()),
            ("draw hero", it => it.DrawCharacter(CommonDrawType.Character, Count(), Pickup(CommonDrawType.Character))),
            ("draw pet", it => it.DrawPet(CommonDrawType.Pet, Count(), Pickup(CommonDrawType.Pet))), ("draw artifact", it => it.DrawArtifact()),
            ("promote pet", it => it.PromotionPet(Pick(Store.pets)?.did ?? 0)),
            ("equip pet", it => it.EquipPet(Preset(), Pick(Store.pets)?.did ?? 0)),
            ("release pet", it => it.ReleasePet(Preset(), 0)),
            ("equip artifact", it => it.EquipFormationArtifact(Preset(), random.Next(3), Artifact())),
            ("unequip artifact", it => it.UnEquipArtifact(Preset(), Artifact())), ("promote artifact", it => it.PromotionArtifact(Artifact())),
            ("mastery", it =>
                it.LevelUpMastery(Preset(), Pick(ClientDataStore.Instance.GetMasteryCategoryAll((MasteryCategory)random.Next(1, 4)))!.Id)),
            ("forget mastery", it => it.InitMastery(Preset(), (MasteryCategory)random.Next(3))),
            ("shop", it => it.GetShop()), ("buy", Buy), ("buy", Buy), ("buy", Buy), ("offer", it => it.RegisterShopOutbreak(Pick(Offers)!.Id)),
            ("tutorial", it => it.SetTutorialProgress(Pick(ClientDataStore.Instance.GetTutorials())!.Id, 1, Chance(2))),
        ];
    }

    /// <summary>
    /// Repeated entries count once here, so a caller can tick off each name after a single success.
    /// </summary>
    public IEnumerable<string> Names => steps.Select(static step => step.Name).Distinct();

    private static ServerDataStore Store => ServerDataStore.Instance;
    private static List<ClientShopData> Offers => ClientDataStore.Instance.GetShopData().FindAll(row => row.EOutBreakType != ShopOutbreakType.None);

    public (string Name, Action<HttpServerConnector> Ask) Next() => steps[random.Next(steps.Length)];

    /// <summary>
    /// Without any mail to pick, the request still goes out, with an empty list.
    /// </summary>
    private void ClaimMail(HttpServerConnector server) =>
        server.RewardMail(Pick(Store.mails) is { } mail ? [(int)mail.id] : []);

    /// <summary>
    /// Positions run from 1 to 8, and the hero may already stand somewhere, so both update types
    /// also meet cases that don't fit them.
    /// </summary>
    private void Place(HttpServerConnector server) => server.UpdateSquadMember(
        Preset(), random.Next(1, 9), Hero(), Chance(2) ? FormationUpdateType.InventoryToFormation : FormationUpdateType.FormationToFormation);

    private void Buy(HttpServerConnector server) => server.BuyShopProduct(Pick(ClientDataStore.Instance.GetShopData())!.Id, Chance(4) ? 10 : 1);

    /// <summary>
    /// Needs at least one owned hero, unlike Artifact, which falls back to 0 when the list is
    /// empty.
    /// </summary>
    private int Hero() => Pick(Store.characters)!.characterId;
    private int Artifact() => Pick(Store.artifacts)?.did ?? 0;
    /// <summary>
    /// Gives 2 or 3, so the walk leaves other presets alone.
    /// </summary>
    private int Preset() => random.Next(2, 4);
    private int Stage() => random.Next(1, 4);
    private DrawCountType Count() => Chance(4) ? DrawCountType.Count10 : DrawCountType.Count1;

    /// <summary>
    /// Half of the draws send 0. The others send a random rotation of the same draw type, or 0 if
    /// there is none.
    /// </summary>
    private int Pickup(CommonDrawType type) => Chance(2) ? 0 : Pick(Store.summonPickupRotation.FindAll(one => one.drawType == (int)type))?.id ?? 0;

    /// <summary>
    /// Chance(4) is true for one of the four values 0 to 3, and so in a quarter of the calls.
    /// </summary>
    private bool Chance(int oneIn) => random.Next(oneIn) == 0;
    /// <summary>
    /// Returns null for an empty list of objects, which callers turn into 0 or, with "!", assume
    /// can't happen.
    /// </summary>
    private T? Pick<T>(List<T> choices) => choices.Count == 0 ? default : choices[random.Next(choices.Count)];
}
