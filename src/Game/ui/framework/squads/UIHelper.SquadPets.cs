/*
 * Fills the pet slots of a squad. UpdateFormationPet creates missing slots, gets the equipped pets
 * from the preset, saved formation or other player's squad, then resets each slot and draws the
 * pet whose position matches. The pet's grade comes from FindPet, its spine from the pet table.
 */
using Engine;
using Karvex.Global;
using Karvex.Server.Data;
using Karvex.UI;
using Karvex.UI.Slot;

namespace Karvex.Misc;

public static partial class UIHelper
{
    public static void UpdateFormationPet(SceneObject parent, Action<int> onClickInfoBtn, Action<int, int> onClickReleaseBtn,
        List<UIFormationPetSlot> slots, IUICommonDataStore dataStore, int presetId, PresetBattleMode battleMode, PvPType pvpType, bool isOtherInfo)
    {
        // Only missing slots are created, and only new ones receive a position and the two
        // callbacks.
        for (var position = slots.Count; position < GameFixedConfig.MAX_SQUARD_PET_COUNT; position++)
        {
            if (CreateSlot(nameof(UIFormationPetSlot), slots, parent) is not { } made) continue;
            made.position = position;
            (made.onClickInfoBtn, made.onClickReleaseBtn) = (onClickInfoBtn, onClickReleaseBtn);
        }

        var pets = GetFormationPets(dataStore, presetId, SavedModeOf(pvpType, battleMode), isOtherInfo);
        foreach (var slot in slots)
        {
            slot.Init();
            slot.petBtn.IsInteractable = !isOtherInfo;
            // Both checks leave the slot as Init made it, with petId 0. A tap on it then goes
            // straight to the info callback instead of opening the action buttons.
            if (pets.Find(one => one.position == slot.position && one.did != 0) is not { } entry) continue;
            if (FindPet(entry.did, dataStore, battleMode, isOtherInfo) is not { } pet) continue;
            slot.petId = entry.did;
            slot.SetSlot(dataStore.GetPetData(entry.did)?.SpineName ?? "", pet.grade);
        }
    }

    private static List<ServerBattleFormationBase> GetFormationPets(
        IUICommonDataStore dataStore, int presetId, SavedFormationBattleMode mode, bool isOtherInfo) =>
        mode != SavedFormationBattleMode.None ? [.. dataStore.GetPvPBattleFormationPets(mode, isOtherInfo)]
        : isOtherInfo ? [.. dataStore.GetServerOtherBattleFormation().battleFormationPet]
        : [.. dataStore.GetBattleFormationPets(presetId)];

    /// <summary>
    /// Another player's data takes precedence over Trial, as in ShowArtifact.
    /// </summary>
    private static ServerPetData? FindPet(int did, IUICommonDataStore dataStore, PresetBattleMode battleMode, bool isOtherInfo) =>
        isOtherInfo ? dataStore.GetPvPOtherInfoPet(did)
        : battleMode == PresetBattleMode.Trial ? dataStore.GetTrialServerPet(did)
        : dataStore.GetServerPet(did);
}
