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

    /// <summary>Squads of the alchemist stay as they are until the run ends, with all that belongs to them.</summary>
    public static void NeedChangeable(Player player, int presetId)
    {
        Refusal.If(player.Modes.alchemistFormations.Exists(one => one.presetId == presetId && one.locked));
        if (presetId == Presets.Trial) Presets.AddTrial(player.Squads);
    }

    /// <summary>Squads that fight in the same mode share neither heroes nor pets nor artifacts.</summary>
    /// <param name="members">Of one kind, from all presets.</param>
    public static void NeedFree(int presetId, IEnumerable<(int PresetId, int Did)> members, int did) =>
        Refusal.If(SquadPresets.IsInOtherSquad(presetId, members, did));

    public static bool IsFull(Player player, int presetId) => Members(player, presetId).TrueForAll(slot => slot.characterId != 0);

    /// <summary>No battle begins with an empty slot.</summary>
    public static void NeedFull(Call call, int presetId) => Refusal.Unless(IsFull(call.Player, presetId));

    /// <summary>The squad editor opens with the preset that was last played in a mode.</summary>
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

    /// <summary>A hero stands once in a preset: it leaves its old slot, to whoever it displaces when the two change places.</summary>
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
