using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

internal static class SquadRules
{
    public static List<ServerBattleSquad> Members(Player player, int presetId)
    {
        var slots = player.Squads.members.FindAll(slot => slot.presetId == presetId);
        Refusal.Unless(slots.Count > 0);
        return slots;
    }

    public static List<ServerBattleSquad> ChangeableMembers(Player player, int presetId)
    {
        NeedChangeable(player, presetId);
        return Members(player, presetId);
    }

    /// <summary>Refuses the request if the squad is locked in the alchemist's dungeon.</summary>
    /// <remarks>Creates the trial squad if <paramref name="presetId"/> refers to it and it is missing.</remarks>
    public static void NeedChangeable(Player player, int presetId)
    {
        Refusal.If(player.Modes.alchemistFormations.Exists(one => one.presetId == presetId && one.locked));
        if (presetId == Presets.Trial) Presets.AddTrial(player.Squads);
    }

    /// <summary>Refuses the request if the hero, pet or artifact is already in another squad and can't be shared.</summary>
    /// <remarks>See <see cref="SquadPresets.AreOneArmy"/>.</remarks>
    /// <param name="members">The heroes, pets or artifacts of all presets.</param>
    public static void NeedFree(int presetId, IEnumerable<(int PresetId, int Did)> members, int did) =>
        Refusal.If(SquadPresets.IsInOtherSquad(presetId, members, did));

    public static bool IsFull(Player player, int presetId) => Members(player, presetId).TrueForAll(slot => slot.characterId != 0);

    /// <summary>Refuses to start a battle if a slot is empty.</summary>
    public static void NeedFull(Call call, int presetId) => Refusal.Unless(IsFull(call.Player, presetId));

    /// <summary>Saves which preset the player last used in a mode.</summary>
    /// <remarks>The mode's window shows this preset first if the player hasn't selected one on the same machine.</remarks>
    public static ServerBattleModePreset Choose(Call call, int battleMode, int presetId)
    {
        Refusal.Unless(Enum.IsDefined((PresetBattleMode)battleMode));
        Members(call.Player, presetId);
        var presets = call.Player.Squads.modePresets;
        var choice = presets.Find(one => one.battleMode == battleMode);
        if (choice == null) presets.Add(choice = new ServerBattleModePreset { battleMode = battleMode });
        choice.presetId = presetId;
        return choice;
    }

    /// <summary>Puts a hero into a slot. The hero's old slot becomes empty or, in an exchange, gets the hero who was in the new slot.</summary>
    public static void Place(Call call, int presetId, int slotId, int characterId, bool isExchange)
    {
        var slots = ChangeableMembers(call.Player, presetId);
        var to = slots.Find(slot => slot.formationId == slotId) ?? throw new Refusal();
        Refusal.Unless(presetId == Presets.Trial ? TrialLoans.HasHero(call.Data, characterId) : Owns(call.Player, characterId));
        NeedFree(presetId, call.Player.Squads.members.Select(slot => (slot.presetId, slot.characterId)), characterId);
        var from = slots.Find(slot => slot.characterId == characterId);
        Refusal.If(isExchange && from == null);
        if (from != null) from.characterId = isExchange ? to.characterId : 0;
        to.characterId = characterId;
    }

    public static bool Owns(Player player, int characterId) =>
        player.Roster.characters.Exists(one => one.characterId == characterId && one.IsOpen());
}
