using Karvex.Global;
using Karvex.Server.Data;
using Karvex.UI;

namespace Karvex.Misc;

/// <summary>Helper methods for squads, which are shown in pages of eight slots. Some modes use a saved formation, all others a preset.</summary>
public static partial class UIHelper
{
    /// <param name="characterIds">Receives the heroes of all pages.</param>
    /// <param name="page">The page, starting at 1.</param>
    public static void UpdateSquad(List<UICharacterFormationSlot> slots, IUICommonDataStore dataStore, List<int> characterIds,
        int selectedPresetId, bool isOther, int page, PresetBattleMode battleMode) =>
        ShowSquad(slots, GetBattleFormations(dataStore, isOther, selectedPresetId), characterIds, page, (slot, member) =>
        {
            slot.SetCharacter(member.characterId, dataStore, isOther, battleMode);
            slot.presetId = selectedPresetId;
            slot.lockImage.Enabled = dataStore.GetAlchemistDungeonFormation(selectedPresetId) is { locked: true };
        });

    /// <summary>Shows the squad that belongs to a saved formation. Heroes without a position on the board are grey.</summary>
    public static void UpdateSquadSavedFormation(List<UICharacterFormationSlot> slots, IUICommonDataStore dataStore, List<int> characterIds,
        PvPType pvpType, PresetBattleMode battleMode, bool isOtherInfo, int page)
    {
        var mode = SavedModeOf(pvpType, battleMode);
        ShowSquad(slots, dataStore.GetSavedFormationPreset(mode, isOtherInfo), characterIds, page, (slot, member) =>
        {
            slot.SetCharacter(member.characterId, dataStore, isOtherInfo, PresetBattleMode.Stage);
            slot.spineLoader.SetGrayScale(!dataStore.IsOnSavedBoard(mode, member.characterId, isOtherInfo));
        });
    }

    public static List<ServerBattleSquad> GetBattleFormations(IUICommonDataStore dataStore, bool isOther, int selectedPresetId) =>
        isOther
            ? dataStore.GetServerOtherBattleFormation().battleFormation
            : dataStore.GetServerBattleFormations().FindAll(member => member.presetId == selectedPresetId);

    private static void ShowSquad<T>(List<UICharacterFormationSlot> slots, List<T> members, List<int> characterIds, int page,
        Action<UICharacterFormationSlot, T> show) where T : ServerBattleSquadBase
    {
        characterIds.Clear();
        characterIds.AddRange(members.Select(member => member.characterId));
        foreach (var slot in slots) slot.Init();
        var firstPlace = (page - 1) * GameFixedConfig.MAX_CHARACTER_SQUAD_MEMBER_COUNT;
        foreach (var member in members)
            if (slots.Find(slot => slot.id == member.formationId - firstPlace) is { } place) show(place, member);
    }

    /// <summary>Returns the mode whose saved formation is used, or None if a preset is used.</summary>
    public static SavedFormationBattleMode SavedModeOf(PvPType pvpType, PresetBattleMode battleMode) =>
        pvpType != PvPType.None ? pvpType.ToSavedFormationBattleMode(isApplyPreset: true)
        : battleMode.IsSavedFormationBattleMode() ? battleMode.GetSavedFormationBattleMode()
        : SavedFormationBattleMode.None;
}
