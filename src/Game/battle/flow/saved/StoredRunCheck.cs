using System.Collections;
using System.Reflection;
using Karvex.Data;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>Checks a saved run, because the text on the player's disk may be truncated, outdated or modified.</summary>
internal static class StoredRunCheck
{
    /// <summary>A limit for gold, lives, free refreshes and spins that no real run reaches.</summary>
    private const int Many = 100_000;

    private const int GroundCells = BattleData.GroundColumns * GameFixedConfig.ASTAR_NODE_HEIGHT;

    /// <summary>Returns a description of the fault for the log, or null if the run can continue.</summary>
    public static string? FindFault(StoredBattleData run, int lastRound, int largestSquad) =>
        FindUnset(run) is { } unset ? $"{unset} is missing"
        : run.currentRound < 1 || run.currentRound > lastRound ? $"round {run.currentRound} of {lastRound}"
        : run.gameLifeCount is < 1 or > Many ? $"{run.gameLifeCount} lives"
        : run.squadCapacity < 1 || run.squadCapacity > largestSquad ? $"a squad of {run.squadCapacity}"
        : run.battleGold is < -Many or > Many ? $"{run.battleGold} gold"
        : run.freeRefreshCharacterCount is < 0 or > Many ? $"{run.freeRefreshCharacterCount} free refreshes"
        : run.rouletteCount is < 0 or > Many ? $"{run.rouletteCount} spins"
        : run.saleCharacters.Exists(sale => !IsKnown(sale.characterData.characterId)) ? "an unknown hero for sale"
        : run.battleCharacters.Exists(static hero => !IsPlaced(hero)) ? "a hero without a place"
        : run.battleCharacters.DistinctBy(PlaceOf).Count() < run.battleCharacters.Count ? "two heroes in one place"
        : run.battleCharacters.Exists(static hero => !IsKnown(hero.characterData.characterId)) ? "an unknown hero"
        : run.battleCharacters.Exists(static hero => hero.Grade is < 1 or > GameFixedConfig.MAX_BATTLE_CHARACTER_GRADE) ? "a hero without a grade"
        : null;

    private static bool IsKnown(int characterId) => ClientDataStore.Instance.GetCharacterData(characterId) != null;

    private static bool IsPlaced(BattleCharacterData hero) => hero.place switch
    {
        BattleCharacterPlace.WaitingRoom => hero.waitingPositionIndex is >= 0 and < GameFixedConfig.WAIT_ROOM_CAPACITY,
        BattleCharacterPlace.BattleGround => hero.groundPositionIndex is >= 0 and < GroundCells,
        _ => false,
    };

    private static (BattleCharacterPlace, int) PlaceOf(BattleCharacterData hero) =>
        (hero.place, hero.place == BattleCharacterPlace.WaitingRoom ? hero.waitingPositionIndex : hero.groundPositionIndex);

    /// <summary>Returns the name of a non-nullable field that is null, or null if there is no such field.</summary>
    /// <remarks>Uses reflection, so that new fields are checked automatically.</remarks>
    private static string? FindUnset(object record)
    {
        if (record is IEnumerable list and not string)
        {
            foreach (var entry in list)
                if (entry == null || FindUnset(entry) is { }) return $"an entry of a list of {record.GetType().GetGenericArguments()[0].Name}";
            return null;
        }

        if (record.GetType() is not { IsClass: true } type || record is string) return null;
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            var value = field.GetValue(record);
            if (value == null && new NullabilityInfoContext().Create(field).ReadState == NullabilityState.NotNull) return field.Name;
            if (value != null && FindUnset(value) is { } unset) return $"{field.Name}: {unset}";
        }

        return null;
    }
}
