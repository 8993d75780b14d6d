using Engine;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>After a lost battle: the screens of the lobby in which the player can grow stronger.</summary>
public sealed class UIBattleFailHelpWindow : UIBattleWindowBase
{
    public SceneObject masteryBtn = null!;

    /// <summary>Squads that are confirmed for the cellar keep their mastery.</summary>
    public override void OpenWindow()
    {
        masteryBtn.IsActive = battleDataStore.GetCurrentSceneType() != SceneType.AlchemistDungeon;
        base.OpenWindow();
    }

    public void OnClick_EnhanceCharacter() => Leave(BattleFailHelpType.Character);

    public void OnClick_SummonCharacter() => Leave(BattleFailHelpType.Summon);

    public void OnClick_EnhanceExclusiveWeapon() => Leave(BattleFailHelpType.Character);

    public void OnClick_EnhanceAccessory() => Leave(BattleFailHelpType.Character);

    public void OnClick_EnhanceArtifact() => Leave(BattleFailHelpType.Artifact);

    public void OnClick_EnhanceGuardian() => Leave(BattleFailHelpType.Pet);

    public void OnClick_EnhanceMastery() => Leave(BattleFailHelpType.Mastery);

    /// <summary>The lobby opens that screen.</summary>
    private void Leave(BattleFailHelpType help)
    {
        var device = ClientLocalDataStore.Instance;
        (device.BattleFailHelpType, device.BattleFailHelpPresetId) = (help, Loadout.Own.SquadId);
        iuiBattleEventHandler.OnClick_BattleReturn(false);
    }
}
