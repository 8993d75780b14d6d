/*
 * Edits squads in place: the slots returned by SquadRules are the player's own, so setting a
 * slot's characterId is the whole change, and 0 marks an empty slot. Update and Release both clear
 * single slots through Empty, while placing and exchanging heroes is left to SquadRules.Place.
 * Names are stored apart from the slots, as one entry per preset. The choice of a preset for a
 * battle mode goes through SquadRules.Choose.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles the player's saved squads (presets): the heroes in their slots, and the names of the squads.</summary>
internal static class SquadPaths
{
    private const int LongestPresetName = 20;

    public static void Add(Routes routes)
    {
        routes.Add<UpdateSquadMemberRequest, UpdateSquadMemberResponse>("/character/updateSquadMember", Update);
        routes.Add<ReleaseSquadMemberRequest, ReleaseSquadMemberResponse>("/character/releaseSquadMember", Release);
        routes.Add<ChangePresetNameRequest, ChangePresetNameResponse>("/lobby/changePresetName", ChangeName);
        routes.Add<ChangeBattleModeModePresetRequest, ChangeBattleModeModePresetResponse>("/lobby/changeBattleModePreset", ChangeModePreset);
        routes.Add<UpdateBattlePowerRequest, UpdateBattlePowerResponse>("/character/UpdateBattlePower", (call, request) =>
        {
            // Keep takes a list of battle powers, so the single value from the request is wrapped
            // in a list of one.
            BattlePowers.Keep(call, [new() { presetId = request.presetId, battlePower = request.battlePower }]);
            return new UpdateBattlePowerResponse();
        });
    }

    private static UpdateSquadMemberResponse Update(Call call, UpdateSquadMemberRequest request)
    {
        // Undefined types must be stopped here, because the else branch below would treat them as
        // placing a hero.
        Refusal.Unless(Enum.IsDefined(request.updateType));
        // FormationToInventory clears the slot and ignores the requested characterId. The other
        // types put that hero into the slot, and FormationToFormation also tells Place that it is
        // an exchange.
        if (request.updateType == FormationUpdateType.FormationToInventory) Empty(call, request.presetId, request.formationId);
        else
        {
            // Id 0 would mean an empty slot, so it can't be placed like a hero. Clearing a slot
            // has its own update type.
            Refusal.If(request.characterId == 0);
            var isExchange = request.updateType == FormationUpdateType.FormationToFormation;
            SquadRules.Place(call, request.presetId, request.formationId, request.characterId, isExchange);
        }

        return new UpdateSquadMemberResponse
        {
            battleFormations = call.Player.Squads.members,
            presetId = request.presetId,
            formationId = request.formationId,
            characterId = request.characterId,
        };
    }

    private static ReleaseSquadMemberResponse Release(Call call, ReleaseSquadMemberRequest request)
    {
        var characterId = 0;
        // Clearing the whole squad touches only the slots that may be changed, and the reply then
        // carries characterId 0. Clearing one slot reports the hero who was removed.
        if (request.isAllRelease) SquadRules.ChangeableMembers(call.Player, request.presetId).ForEach(slot => slot.characterId = 0);
        else characterId = Empty(call, request.presetId, request.formationId);
        return new ReleaseSquadMemberResponse
        {
            presetId = request.presetId,
            formationId = request.formationId,
            isAllRelease = request.isAllRelease,
            characterId = characterId,
        };
    }

    /// <summary>Empties a slot and returns the id of the hero who was in it, or 0.</summary>
    private static int Empty(Call call, int presetId, int slotId)
    {
        // A slot that doesn't exist or may not be changed is refused. A slot that is already empty
        // is accepted and gives 0.
        var slot = SquadRules.ChangeableMembers(call.Player, presetId).Find(one => one.formationId == slotId) ?? throw new Refusal();
        var characterId = slot.characterId;
        slot.characterId = 0;
        return characterId;
    }

    private static ChangePresetNameResponse ChangeName(Call call, ChangePresetNameRequest request)
    {
        SquadRules.Members(call.Player, request.presetId);
        // The name is checked before the old one is removed, so a refused name leaves the squad's
        // present name in place.
        Names.CheckLine(call.Data, request.name, LongestPresetName, ServerErrorCode.INVALID_MAX_CHARACTER_COUNT_NICKNAME);
        var names = call.Player.Squads.names;
        // Removing earlier entries first keeps at most one name per preset. It also covers a
        // preset that has no name yet, where nothing is removed.
        names.RemoveAll(one => one.presetId == request.presetId);
        names.Add(new ServerBattlePresetName { presetId = request.presetId, name = request.name });
        return new ChangePresetNameResponse { presetId = request.presetId, name = request.name };
    }

    private static ChangeBattleModeModePresetResponse ChangeModePreset(Call call, ChangeBattleModeModePresetRequest request)
    {
        SquadRules.Choose(call, request.battleMode, request.presetId);
        return new ChangeBattleModeModePresetResponse { battleMode = request.battleMode, presetId = request.presetId };
    }
}
