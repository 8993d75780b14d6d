/*
 * Draws hero and pet cards, and manages the choice of a featured card in custom pickups. Both draw
 * handlers follow the same path: a Summons object takes the payment, is then asked for one result
 * per draw, and the cards go to the player's roster. The summon count also serves as a currency,
 * which RewardMileage spends on cards of the featured hero or pet. Choose and ResetChoice share
 * the entries in customSummons, where a characterId of 0 means that no choice is made.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles summons, in which players draw hero and pet cards.</summary>
internal static class SummonPaths
{
    public static void Add(Routes routes)
    {
        routes.Add<GetDrawInfoRequest, GetDrawInfoResponse>("/lobby/draw/get", GetInfo);
        routes.Add<DrawCharacterRequest, DrawCharacterResponse>("/lobby/draw/character", DrawHeroes);
        routes.Add<DrawPetRequest, DrawPetResponse>("/lobby/draw/Pet", DrawPets);
        routes.Add<RewardSummonMileageRequest, RewardSummonMileageResponse>("/lobby/draw/rewardSummonMileage", RewardMileage);
        routes.Add<SetCustomSummonCharacterRequest, SetCustomSummonCharacterResponse>("/lobby/draw/setCustomSummonCharacter", Choose);
        routes.Add<InitCustomSummonCharacterRequest, InitCustomSummonCharacterResponse>("/lobby/draw/initCustomSummonCharacter", ResetChoice);
    }

    private static GetDrawInfoResponse GetInfo(Call call, GetDrawInfoRequest request) => new()
    {
        pickupRotation = Pickups.Current(call),
        summonCounts = call.Player.Trade.summonCounts,
        customSummons = call.Player.Trade.customSummons,
    };

    private static DrawCharacterResponse DrawHeroes(Call call, DrawCharacterRequest request)
    {
        var summons = new Summons(call, CommonDrawType.Character, request.drawType, request.pickupId);
        var heroes = call.Player.Roster.characters;
        // The initializer runs from top to bottom and before the loop, so beforeContractCount is
        // taken before any cards are added, and Pay comes before the first Draw.
        var response = new DrawCharacterResponse
        {
            characters = heroes,
            drawCountType = request.drawCountType,
            isCustomPickUp = summons.IsCustom,
            beforeContractCount = heroes.Count(one => !one.IsOpen()),
            summonCount = summons.Pay(request.drawCountType),
        };
        // The value of drawCountType is itself the number of draws.
        for (var i = 0; i < request.drawCountType; i++)
        {
            var (did, cards, isSpecial) = summons.Draw();
            response.drawnCharacters.Add(AddCards(call, did, cards, isSpecial));
        }

        // Uses the same test as beforeContractCount, but after the draws, so that the client gets
        // the figures from both sides of the summon.
        response.zeroGradeCount = heroes.Count(one => !one.IsOpen());
        call.Quests.Count(QuestEventType.SummonCharacter, request.drawCountType);
        return response;
    }

    /// <summary>
    /// Adds the cards to the hero and builds the entry that the client shows. DrawHeroes and
    /// RewardMileage share it, so both apply the same rule for new heroes.
    /// </summary>
    private static ServerDrawnCharacter AddCards(Call call, int did, int cards, bool isSpecial)
    {
        var hero = call.Goods.HeroOf(did);
        // A hero counts as new once the player has enough cards for the first promotion, not from the first card on.
        var needed = hero.IsOpen() ? 0 : call.Data.GetCharacterPromotion(hero.grade + 1)!.Exp;
        // True only for the draw that crosses the threshold. With 10 cards needed, going from 7 to
        // 12 is new, but going from 12 to 15 isn't. For an open hero, needed is 0, which a card
        // count of zero or more is never below. This must be worked out before the cards are
        // added.
        var isNew = hero.card < needed && hero.card + cards >= needed;
        hero.card += cards;
        return new ServerDrawnCharacter { characterId = did, card = cards, isNewCharacter = isNew, isSpecialSummon = isSpecial };
    }

    private static DrawPetResponse DrawPets(Call call, DrawPetRequest request)
    {
        var summons = new Summons(call, CommonDrawType.Pet, request.drawType, request.pickupId);
        var pets = call.Player.Roster.pets;
        var response = new DrawPetResponse
        {
            drawCountType = request.drawCountType,
            isCustomPickUp = summons.IsCustom,
            beforeContractCount = pets.Count(one => one.grade == 0),
            summonCount = summons.Pay(request.drawCountType),
        };
        // drawnPets gets one entry per draw, while changedPets lists a pet once, however often it
        // is drawn.
        for (var i = 0; i < request.drawCountType; i++)
        {
            var (did, cards, isSpecial) = summons.Draw();
            response.drawnPets.Add(new ServerDrawnPet { petId = did, card = cards, isSpecialSummon = isSpecial });
            var pet = call.Goods.AddPetCards(did, cards);
            if (!response.changedPets.Contains(pet)) response.changedPets.Add(pet);
        }

        response.zeroGradeCount = pets.Count(one => one.grade == 0);
        call.Quests.Count(QuestEventType.SummonPet, request.drawCountType);
        return response;
    }

    /// <summary>Gives cards of the featured hero or pet after enough summons.</summary>
    private static RewardSummonMileageResponse RewardMileage(Call call, RewardSummonMileageRequest request)
    {
        var pickup = Pickups.Find(call, request.drawType, request.pickupId);
        var (did, cards) = (pickup.did, Pickups.CardsFor(call));
        var (count, needed) = (Summons.CountOf(call, pickup.id), Pickups.DrawsFor(call));
        // A pickup without a featured hero or pet has did 0 and gives no mileage reward.
        Refusal.Unless(did != 0 && count.summonCount >= needed);
        // Subtracts the price instead of resetting the count, so surplus summons carry over: with
        // 200 needed, a count of 230 becomes 30.
        count.summonCount -= needed;
        var response = new RewardSummonMileageResponse { summonCount = count };
        // In both branches the cards are added before the hero or pet goes into the response.
        if (pickup.GetDrawType() == CommonDrawType.Character)
        {
            response.drawnCharacters.Add(AddCards(call, did, cards, isSpecial: false));
            response.character = HeroPaths.Find(call, did);
        }
        else
        {
            response.drawnPets.Add(new ServerDrawnPet { petId = did, card = cards });
            response.pet = call.Goods.AddPetCards(did, cards);
        }

        return response;
    }

    private static SetCustomSummonCharacterResponse Choose(Call call, SetCustomSummonCharacterRequest request)
    {
        var pickup = Pickups.Find(call, request.drawType, request.pickupId);
        Refusal.Unless(pickup.isCustom && IsOnOffer(call, pickup.GetDrawType(), request.characterId));
        var choices = call.Player.Trade.customSummons;
        // Choices are kept per draw type and pickup. ResetChoice leaves the entry in place with
        // characterId 0, so it is found and filled again here.
        var choice = choices.Find(one => one.drawType == pickup.drawType && one.pickupId == pickup.id);
        if (choice == null) choices.Add(choice = new ServerCustomSummon { drawType = pickup.drawType, pickupId = pickup.id });
        Refusal.Unless(choice.characterId == 0); // Players can only change their choice with ResetChoice, which costs gems.
        choice.characterId = request.characterId;
        return new SetCustomSummonCharacterResponse { customSummon = choice };
    }

    /// <summary>
    /// Heroes must be marked for custom pickups in their row, whereas for pets it is enough to be
    /// in the pickup list.
    /// </summary>
    private static bool IsOnOffer(Call call, CommonDrawType type, int did) =>
        type == CommonDrawType.Character
            ? Pickups.Heroes(call).Exists(row => row.Id == did && row.IsCustomPickup == 1)
            : Pickups.Pets(call).Contains(did);

    private static InitCustomSummonCharacterResponse ResetChoice(Call call, InitCustomSummonCharacterRequest request)
    {
        var pickup = Pickups.Find(call, request.drawType, request.pickupId);
        var choice = call.Player.Trade.customSummons.Find(one => one.drawType == pickup.drawType && one.pickupId == pickup.id);
        // Refuses both a missing entry and one already reset, before any gems are taken.
        Refusal.Unless(choice is { characterId: not 0 });
        call.Goods.PayGem(call.Prices.NewSummonChoice);
        // Keeps the old choice under the pickup's id, replacing any earlier one there. It must be
        // read before the next line clears it.
        call.Player.Trade.formerWishes[request.pickupId] = choice.characterId;
        choice.characterId = 0;
        return new InitCustomSummonCharacterResponse { drawType = request.drawType, pickupId = request.pickupId };
    }
}
