/*
 * Fills the artifact slots of a squad from a preset, a saved formation or another player's squad.
 * UpdateFormationArtifact creates the slots that are missing, asks GetFormationArtifacts what is
 * equipped, and resets each slot before ShowArtifact draws the entry with the same position. Slots
 * without an entry stay empty and may get a notification dot.
 */
using Engine;
using Karvex.Global;
using Karvex.Server.Data;
using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    public static void UpdateFormationArtifact(SceneObject parent, Action<int> onClickSlot, List<UISquadArtifactSlot> slots,
        IUICommonDataStore dataStore, int presetId, PresetBattleMode battleMode, PvPType pvpType, bool isOtherInfo)
    {
        // Starts at the number of existing slots, so with two in the list the first new position
        // is 2. Slots made by an earlier call keep the position and callback they got then.
        for (var position = slots.Count; position < GameFixedConfig.MAX_SQUARD_ARTIFACT_COUNT; position++)
            if (CreateSlot("UIFormationArtifactSlot", slots, parent) is { } made) (made.position, made.onClickSlot) = (position, onClickSlot);

        var mode = SavedModeOf(pvpType, battleMode);
        var equipped = GetFormationArtifacts(dataStore, presetId, mode, isOtherInfo);
        // Saved formations and confirmed squads can't be changed here, so their empty slots have no notification dot.
        var canTakeMore = !isOtherInfo && mode == SavedFormationBattleMode.None
            && dataStore.GetAlchemistDungeonFormation(presetId) is not { locked: true } && dataStore.GetNoEquipArtifacts(presetId).Count > 0;
        foreach (var slot in slots)
        {
            slot.Init();
            // A did of 0 marks a position with nothing equipped, so such an entry counts as empty.
            var entry = equipped.Find(one => one.position == slot.position && one.did != 0);
            if (slot.alarm.alarmImage is { } alarm) alarm.Enabled = entry == null && canTakeMore;
            if (entry != null) ShowArtifact(slot, entry.did, dataStore, battleMode, isOtherInfo);
        }
    }

    /// <summary>
    /// A saved formation takes precedence, and isOtherInfo then only selects whose it is. Each
    /// branch copies its entries into a new list of the base type, which gives the caller one type
    /// to search.
    /// </summary>
    private static List<ServerBattleFormationBase> GetFormationArtifacts(
        IUICommonDataStore dataStore, int presetId, SavedFormationBattleMode mode, bool isOtherInfo) =>
        mode != SavedFormationBattleMode.None ? [.. dataStore.GetPvPBattleFormationArtifacts(mode, isOtherInfo)]
        : isOtherInfo ? [.. dataStore.GetServerOtherBattleFormation().battleFormationArtifact]
        : [.. dataStore.GetBattleFormationArtifacts(presetId)];

    private static void ShowArtifact(UISquadArtifactSlot slot, int did, IUICommonDataStore dataStore, PresetBattleMode battleMode, bool isOtherInfo)
    {
        var artifact = isOtherInfo ? dataStore.GetPvPOtherInfoArtifact(did)
            : battleMode == PresetBattleMode.Trial ? dataStore.GetTrialServerArtifact(did)
            : dataStore.GetServerArtifact(did);
        // An artifact missing from the player's own or trial data leaves the slot empty. For
        // another player the icon still appears, with the enhancement text hidden and a star grade
        // of 0.
        if (artifact == null && !isOtherInfo) return;
        slot.artifactDid = did;
        slot.enhanceText.Object.IsActive = artifact != null;
        slot.enhanceText.Text = $"+{artifact?.grade}";
        var row = dataStore.GetArtifactData(did);
        slot.iconImg.Object.IsActive = row != null;
        slot.iconImg.Sprite = CodeHelper.GetSprite("UI_Artifact", row?.IconName ?? "");
        slot.SetSlot(artifact);
    }
}
