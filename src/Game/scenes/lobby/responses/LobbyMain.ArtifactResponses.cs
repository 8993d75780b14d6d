/*
 * Applies the server's answers about artifacts to State and then brings the windows up to date.
 * Draws, promotions and locks pass the affected artifacts to ChangeArtifact, while a reset sets
 * the collection and the formations anew. State is changed first, so that the windows show the new
 * data.
 */
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnDrawArtifact(DrawArtifactResponse response)
    {
        State.ChangeArtifact(response.artifacts);
        // The same list is stored a second time as the latest draw, because the result window is
        // opened without any data of its own.
        State.SetDrawnArtifacts(response.artifacts);
        windowController.RefreshWindowType<UIEditSquadWindow>();
        windowController.OpenWindowType<UIArtifactDrawResultWindow>();
    }

    public void OnEquipFormationArtifact(EquipFormationArtifactResponse response)
    {
        State.AddBattleFormationArtifacts(response.battleFormationArtifact);
        windowController.RefreshWindow();
    }

    public void OnUnEquipFormationArtifact(UnEquipFormationArtifactResponse response)
    {
        State.UnEquipFormationArtifact(response.presetId, response.did);
        // Closed before the refresh, because the artifact it describes has just left its slot.
        Close<UIArtifactInfoWindow>();
        windowController.RefreshWindow();
    }

    public void OnPromotionArtifact(PromotionArtifactResponse response)
    {
        // Without an artifact there is nothing to store, so the effect isn't played either.
        if (response.artifact == null) return;
        State.ChangeArtifact(response.artifact);
        windowController.RefreshWindow<UIArtifactInfoWindow>();
        windowController.GetWindowType<UIArtifactInfoWindow>()?.PlayLevelUpEffect();
    }

    public void OnToggleLockArtifact(ToggleLockArtifactResponse response)
    {
        State.ChangeArtifact(response.artifact);
        windowController.RefreshWindowType<UIEditSquadWindow>();
    }

    public void OnResetArtifactDraw(ResetArtifactDrawResponse response)
    {
        State.SetArtifact(response.artifacts);
        // The formations are replaced with the collection, because they could otherwise still
        // refer to artifacts that the reset removed.
        State.SetBattleFormationArtifact(response.battleFormationArtifacts);
        State.MarkWindowsOutdated(); // Saved formations may have changed, because a scarecrow disappears with its artifact.
        Close<UIArtifactResetWindow>();
        windowController.RefreshWindowType<UIEditSquadWindow>();
    }
}
