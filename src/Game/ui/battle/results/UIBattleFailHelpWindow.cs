using Engine;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.UI.Window;

/// <summary>Shows tips after a lost battle. Each tip opens a screen of the lobby where the player can grow stronger.</summary>
public sealed class UIBattleFailHelpWindow : UIBattleWindowBase
{
    public SceneObject masteryBtn = null!;

    /// <summary>Hides the mastery button in the alchemist's dungeon, where masteries can't be changed once the squads are confirmed.</summary>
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

    /// <summary>Leaves the battle. The lobby then opens the screen that the player has chosen.</summary>
    private void Leave(BattleFailHelpType help)
    {
        var device = ClientLocalDataStore.Instance;
        (device.BattleFailHelpType, device.BattleFailHelpPresetId) = (help, Loadout.Own.SquadId);
        iuiBattleEventHandler.OnClick_BattleReturn(false);
    }
}
