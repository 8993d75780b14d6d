using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>The alchemist's dungeon: a series of battles with up to three squads. Players collect cards that help in later battles.</summary>
internal static class Alchemy
{
    private const int Offered = 3;
    private const int FirstPreset = GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_PRESET_START_ID;

    public static ServerAlchemistDungeonFormation Squad(Call call, int presetId) =>
        Squads(call).Find(one => one.presetId == presetId) ?? throw new Refusal();

    public static List<ServerAlchemistDungeonFormation> Squads(Call call)
    {
        var squads = call.Player.Modes.alchemistFormations;
        if (squads.Count == 0)
            squads.AddRange(Enumerable.Range(FirstPreset, GameFixedConfig.ALCHEMIST_DUNGEON_SQUAD_COUNT)
                .Select(preset => new ServerAlchemistDungeonFormation { presetId = preset }));
        return squads;
    }

    public static void Lock(Call call)
    {
        var squads = Squads(call);
        Refusal.If(AlchemistSquads.HaveBegun(squads));
        var full = squads.ConvertAll(static squad => squad.presetId).FindAll(presetId => SquadRules.IsFull(call.Player, presetId));
        Refusal.Unless(AlchemistSquads.CanGo(full), ServerErrorCode.NO_SET_ALCHEMIST_FULL_SQUAD_MEMBER);
        foreach (var squad in squads) (squad.locked, squad.entranceCount) = (true, AlchemistSquads.FightsOf(squad.presetId, full));
    }

    public static void UseEntry(Call call, int presetId)
    {
        var squad = Squad(call, presetId);
        Refusal.Unless(squad.entranceCount > 0, ServerErrorCode.NO_ENOUGH_ALCHEMIST_SQUAD_ENTRANCE_COUNT);
        squad.entranceCount--;
    }

    /// <summary>Offers random cards. If there are enough cards that the player doesn't have yet, offers only these.</summary>
    public static void OfferCards(Call call)
    {
        var modes = call.Player.Modes;
        var cards = call.Data.GetAlchemistDungeonBuffData().Select(row => row.Id).ToList();
        var fresh = cards.FindAll(id => !modes.alchemistBuffs.Exists(one => one.buffId == id));
        if (fresh.Count >= Offered) cards = fresh;
        modes.alchemistOffers.Clear();
        // Offer no cards after the last room, because cards only help in later rooms.
        var offered = call.Data.GetAlchemistNodeData(modes.alchemist.clearNodeId + 1, AlchemistDifficultyType.Normal) == null ? 0 : Offered;
        for (var order = 0; order < offered && cards.Count > 0; order++)
        {
            var card = call.Chance.Pick(cards);
            cards.Remove(card);
            modes.alchemistOffers.Add(new ServerAlchemistDungeonDrawnBuff { order = order, buffId = card });
        }

        modes.alchemist.isSelectableBuff = modes.alchemistOffers.Count > 0;
    }

    /// <summary>Puts an offered card into the first free slot of the player's card inventory.</summary>
    public static void TakeCard(Call call, int offer)
    {
        var modes = call.Player.Modes;
        Refusal.Unless(modes.alchemist.isSelectableBuff && offer >= 0 && offer < modes.alchemistOffers.Count);
        var places = Enumerable.Range(0, call.Data.GetGameConfigValueInt("AlchemistDungeonBuffMaxInventoryCount"));
        var place = places.FirstOrDefault(order => !modes.alchemistBuffs.Exists(one => one.order == order), -1);
        Refusal.If(place < 0, ServerErrorCode.NO_EMPTY_ALCHEMIST_BUFF_SLOT);
        modes.alchemistBuffs.Add(new ServerAlchemistDungeonBuff { order = place, buffId = modes.alchemistOffers[offer].buffId });
        EndChoice(modes);
    }

    public static void EndChoice(Modes modes) => modes.alchemist.isSelectableBuff = false;

    /// <summary>Restarts the dungeon at the player's request. This also ends the player's current battle there, if any.</summary>
    public static void Reset(Call call)
    {
        Refusal.Unless(AlchemistSquads.HaveBegun(Squads(call)));
        Battles.Abandon(call.Player, BattleKind.AlchemistDungeon);
        BeginAnew(call);
    }

    /// <summary>Restarts the dungeon at the first room, without cards. Unlocks the squads, so that the player can change them.</summary>
    public static void BeginAnew(Call call)
    {
        var modes = call.Player.Modes;
        (modes.alchemist.clearNodeId, modes.alchemist.isSelectableBuff) = (0, false);
        modes.alchemistFormations.Clear();
        modes.alchemistBuffs.Clear();
        modes.alchemistOffers.Clear();
        Squads(call);
    }
}
