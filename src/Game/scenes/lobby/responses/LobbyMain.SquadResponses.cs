/*
 * Applies the server's answers about squads, presets, masteries and formation pets to State, and
 * refreshes windows afterwards so that they can show the new values. A refused squad change leaves
 * State alone and only refreshes the editor. Some handlers name the windows to refresh, while
 * others call RefreshWindow without a type.
 */
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnUpdateSquadMember(UpdateSquadMemberResponse response)
    {
        State.SetBattleFormation(response.battleFormations);
        State.LastUpdateSquadFormationId = response.formationId;
        windowController.RefreshWindow<UIEditSquadWindow>();
    }

    /// <summary>Refreshes the editor. Called when the server has refused to change the squad.</summary>
    public void OnUpdateSquadMemberFail() => windowController.RefreshWindow<UIEditSquadWindow>();

    public void OnReleaseSquadMember(ReleaseSquadMemberResponse response)
    {
        // A full release clears the preset by its id alone, and formationId is only used to
        // release a single member.
        if (response.isAllRelease) State.ReleaseAllSquadMember(response.presetId);
        else State.ReleaseSquadMember(response.presetId, response.formationId);
        windowController.RefreshWindow<UIEditSquadWindow>();
    }

    public void OnChangePresetName(int presetId, string name)
    {
        Close<UIChangePresetNameWindow>();
        State.ChangePresetName(presetId, name);
        windowController.RefreshWindow();
    }

    public void OnChangeBattleModeModePreset(ChangeBattleModeModePresetResponse response)
    {
        // The preset is noted on the Device as well as in State, and both are set before the
        // refresh.
        Device.LastSelectedPresetId = response.presetId;
        State.ChangeBattleModePreset(response.battleMode, response.presetId);
        windowController.RefreshWindow();
    }

    public void OnLevelUpMastery(LevelUpMasteryResponse response)
    {
        State.ChangeMastery(response.mastery);
        windowController.RefreshWindow<UIMasteryInfoWindow>();
        // The effect starts after the refresh, so it plays over the new level. It is skipped if
        // there is no such window.
        windowController.GetWindowType<UIMasteryInfoWindow>()?.PlayLevelUpEffect();
    }

    public void OnInitMastery(InitMasteryResponse response)
    {
        State.SetMastery(response.masteryData);
        windowController.RefreshWindow();
    }

    public void OnEquipFormationPet(EquipFormationPetResponse response)
    {
        State.ChangeBattleFormationPet(response.battleFormationPet);
        windowController.RefreshWindow();
    }

    /// <summary>
    /// A release is stored by the same State call as an equip, so the response carries the
    /// formation's pet entry in both cases.
    /// </summary>
    public void OnReleaseFormationPet(ReleaseFormationPetResponse response)
    {
        State.ChangeBattleFormationPet(response.battleFormationPet);
        windowController.RefreshWindow<UIPetInfoWindow>();
        windowController.RefreshWindow<UIEditSquadWindow>();
    }
}
