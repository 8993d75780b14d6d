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

    /// <summary>Those of the alchemist stay as they are until the run ends.</summary>
    public static List<ServerBattleSquad> ChangeableMembers(Player player, int presetId)
    {
        Refusal.If(player.Modes.alchemistFormations.Exists(one => one.presetId == presetId && one.locked));
        return Members(player, presetId);
    }

    /// <summary>No battle begins with an empty slot.</summary>
    public static void NeedFull(Call call, int presetId) =>
        Refusal.Unless(Members(call.Player, presetId).TrueForAll(slot => slot.characterId != 0));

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
        // The trial lends every hero there is.
        Refusal.Unless(presetId == Presets.Trial ? call.Data.GetCharacterData(characterId) is { Drawable: 1 } : Owns(call.Player, characterId));
        var from = slots.Find(slot => slot.characterId == characterId);
        Refusal.If(isExchange && from == null);
        if (from != null) from.characterId = isExchange ? to.characterId : 0;
        to.characterId = characterId;
    }

    public static bool Owns(Player player, int characterId) =>
        player.Roster.characters.Exists(one => one.characterId == characterId && one.IsOpen());
}
