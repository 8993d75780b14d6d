using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>
/// Who is in a squad already. Modes with several squads look at all of them, for nobody can be in two; the others only at the
/// squad that is shown.
/// </summary>
public sealed partial class UIEditSquadWindow
{
    private bool HasManySquads => Page.duplicationCheckPresetIds.Count > 0;

    private List<int> WatchedPresets => HasManySquads ? Page.duplicationCheckPresetIds : [Page.selectedPresetId];

    /// <summary>The watched preset of each member.</summary>
    private Dictionary<int, int> FindPlaces(IEnumerable<(int Id, int PresetId)> members)
    {
        var watched = WatchedPresets;
        Dictionary<int, int> places = [];
        foreach (var (id, presetId) in members)
            if (watched.Contains(presetId)) places.TryAdd(id, presetId);
        return places;
    }

    /// <summary>In list order, members stand first, squad by squad.</summary>
    private static int OrderOf(int id, Dictionary<int, int> places) => places.GetValueOrDefault(id, int.MaxValue);

    private void ShowPlace(int id, Dictionary<int, int> places, UISquadCandidateSlot slot)
    {
        slot.organization.IsActive = places.TryGetValue(id, out var presetId);
        slot.organizationText.Object.IsActive = HasManySquads;
        slot.organizationText.Text = NamePlace(presetId);
        slot.lockImage.Enabled = slot.organization.IsActive && IsLocked(presetId);
    }

    /// <summary>The squads of a total war duel have names, the others numbers.</summary>
    private string NamePlace(int presetId) => SquadPresets.KindOf(presetId) == GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID
        ? Page.NameOf(presetId)
        : string.Format(TextManagerExtension.GetText("OrganizationDesc"), presetId % 10 + 1);

    /// <param name="refusal">Why it cannot join.</param>
    private void ShowButtons(UISquadCandidateSlot slot, Predicate<int> isInPreset, string refusal)
    {
        var (isMember, isLocked) = LookFor(isInPreset);
        slot.SetSquadMember(isMember);
        SetRefusal(slot.JoinButton, isLocked ? "SquadIsConfirmed" : refusal);
        SetRefusal(slot.releaseBtn, isLocked ? "SquadIsConfirmed" : "");
    }

    /// <summary>Whether a watched preset has it, and whether that one can no longer be changed.</summary>
    private (bool IsMember, bool IsLocked) LookFor(Predicate<int> isInPreset)
    {
        var isLocked = false;
        foreach (var presetId in WatchedPresets)
        {
            isLocked = IsLocked(presetId);
            if (isInPreset(presetId)) return (true, isLocked);
        }

        return (false, isLocked);
    }

    /// <summary>The squad has entered the alchemist's dungeon and stays as it is.</summary>
    private bool IsLocked(int presetId) => dataStore.GetAlchemistDungeonFormation(presetId) is { locked: true };
}
