using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnUpdateSquadMember(UpdateSquadMemberResponse answer)
    {
        State.SetBattleFormation(answer.battleFormations);
        State.LastUpdateSquadFormationId = answer.formationId;
        windowController.RefreshWindow<UIEditSquadWindow>();
    }

    /// <summary>Refreshes the editor, because it may already show the change that the server has refused.</summary>
    public void OnUpdateSquadMemberFail() => windowController.RefreshWindow<UIEditSquadWindow>();

    public void OnReleaseSquadMember(ReleaseSquadMemberResponse answer)
    {
        if (answer.isAllRelease) State.ReleaseAllSquadMember(answer.presetId);
        else State.ReleaseSquadMember(answer.presetId, answer.formationId);
        windowController.RefreshWindow<UIEditSquadWindow>();
    }

    public void OnChangePresetName(int presetId, string name)
    {
        Close<UIChangePresetNameWindow>();
        State.ChangePresetName(presetId, name);
        windowController.RefreshWindow();
    }

    public void OnChangeBattleModeModePreset(ChangeBattleModeModePresetResponse answer)
    {
        Device.LastSelectedPresetId = answer.presetId;
        State.ChangeBattleModePreset(answer.battleMode, answer.presetId);
        windowController.RefreshWindow();
    }

    public void OnLevelUpMastery(LevelUpMasteryResponse answer)
    {
        State.ChangeMastery(answer.mastery);
        windowController.RefreshWindow<UIMasteryInfoWindow>();
        windowController.GetWindowType<UIMasteryInfoWindow>()?.PlayLevelUpEffect();
    }

    public void OnInitMastery(InitMasteryResponse answer)
    {
        State.SetMastery(answer.masteryData);
        windowController.RefreshWindow();
    }

    public void OnEquipFormationPet(EquipFormationPetResponse answer)
    {
        State.ChangeBattleFormationPet(answer.battleFormationPet);
        windowController.RefreshWindow();
    }

    public void OnReleaseFormationPet(ReleaseFormationPetResponse answer)
    {
        State.ChangeBattleFormationPet(answer.battleFormationPet);
        windowController.RefreshWindow<UIPetInfoWindow>();
        windowController.RefreshWindow<UIEditSquadWindow>();
    }
}
