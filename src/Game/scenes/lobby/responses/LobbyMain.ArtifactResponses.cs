using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnDrawArtifact(DrawArtifactResponse answer)
    {
        State.ChangeArtifact(answer.artifacts);
        State.SetDrawnArtifacts(answer.artifacts);
        windowController.RefreshWindowType<UIEditSquadWindow>();
        windowController.OpenWindowType<UIArtifactDrawResultWindow>();
    }

    public void OnEquipFormationArtifact(EquipFormationArtifactResponse answer)
    {
        State.AddBattleFormationArtifacts(answer.battleFormationArtifact);
        windowController.RefreshWindow();
    }

    public void OnUnEquipFormationArtifact(UnEquipFormationArtifactResponse answer)
    {
        State.UnEquipFormationArtifact(answer.presetId, answer.did);
        Close<UIArtifactInfoWindow>();
        windowController.RefreshWindow();
    }

    public void OnPromotionArtifact(PromotionArtifactResponse answer)
    {
        if (answer.artifact == null) return;
        State.ChangeArtifact(answer.artifact);
        windowController.RefreshWindow<UIArtifactInfoWindow>();
        windowController.GetWindowType<UIArtifactInfoWindow>()?.PlayLevelUpEffect();
    }

    public void OnToggleLockArtifact(ToggleLockArtifactResponse answer)
    {
        State.ChangeArtifact(answer.artifact);
        windowController.RefreshWindowType<UIEditSquadWindow>();
    }

    public void OnResetArtifactDraw(ResetArtifactDrawResponse answer)
    {
        State.SetArtifact(answer.artifacts);
        State.SetBattleFormationArtifact(answer.battleFormationArtifacts);
        State.MarkWindowsOutdated(); // Saved formations may have changed, because a scarecrow disappears with its artifact.
        Close<UIArtifactResetWindow>();
        windowController.RefreshWindowType<UIEditSquadWindow>();
    }
}
