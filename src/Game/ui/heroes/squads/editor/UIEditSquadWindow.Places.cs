using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Finds the squads that already contain a hero, pet or artifact.</summary>
public sealed partial class UIEditSquadWindow
{
    private bool HasManySquads => Page.duplicationCheckPresetIds.Count > 0;

    /// <summary>
    /// The presets in which to look for a hero, pet or artifact: all presets of a mode whose squads can't share members, otherwise the selected one.
    /// </summary>
    private List<int> WatchedPresets => HasManySquads ? Page.duplicationCheckPresetIds : [Page.selectedPresetId];

    /// <summary>Maps the ids of heroes, pets or artifacts to the <see cref="WatchedPresets"/> that contain them.</summary>
    private Dictionary<int, int> FindPlaces(IEnumerable<(int Id, int PresetId)> members)
    {
        var watched = WatchedPresets;
        Dictionary<int, int> places = [];
        foreach (var (id, presetId) in members)
            if (watched.Contains(presetId)) places.TryAdd(id, presetId);
        return places;
    }

    /// <summary>Returns the sorting key for the list. Members of squads come first, squad by squad.</summary>
    private static int OrderOf(int id, Dictionary<int, int> places) => places.GetValueOrDefault(id, int.MaxValue);

    private void ShowPlace(int id, Dictionary<int, int> places, UISquadCandidateSlot slot)
    {
        slot.organization.IsActive = places.TryGetValue(id, out var presetId);
        slot.organizationText.Object.IsActive = HasManySquads;
        slot.organizationText.Text = NamePlace(presetId);
        slot.lockImage.Enabled = slot.organization.IsActive && IsLocked(presetId);
    }

    /// <summary>Returns the name of a squad for a total war duel, or the number of any other squad.</summary>
    private string NamePlace(int presetId) => SquadPresets.KindOf(presetId) == GameFixedConfig.PVP_TOTAL_WAR_SQUAD_PRESET_START_ID
        ? Page.NameOf(presetId)
        : string.Format(TextManagerExtension.GetText("OrganizationDesc"), presetId % 10 + 1);

    /// <param name="refusal">The text key that explains why the hero, pet or artifact can't join the squad, or an empty string.</param>
    private void ShowButtons(UISquadCandidateSlot slot, Predicate<int> isInPreset, string refusal)
    {
        var (isMember, isLocked) = LookFor(isInPreset);
        slot.SetSquadMember(isMember);
        SetRefusal(slot.JoinButton, isLocked ? "SquadIsConfirmed" : refusal);
        SetRefusal(slot.releaseBtn, isLocked ? "SquadIsConfirmed" : "");
    }

    /// <summary>
    /// Returns whether the hero, pet or artifact is in one of the <see cref="WatchedPresets"/>, and whether these presets are locked.
    /// </summary>
    private (bool IsMember, bool IsLocked) LookFor(Predicate<int> isInPreset)
    {
        var isLocked = false;
        foreach (var presetId in WatchedPresets)
        {
            // All squads of a mode are locked together.
            isLocked = IsLocked(presetId);
            if (isInPreset(presetId)) return (true, isLocked);
        }

        return (false, isLocked);
    }

    /// <summary>Whether the squad has been confirmed for the alchemist's dungeon and therefore can't be changed.</summary>
    private bool IsLocked(int presetId) => dataStore.GetAlchemistDungeonFormation(presetId) is { locked: true };
}
