using Karvex.Data.Client;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions that concern a hero's dice lines (random stat bonuses).</summary>
public sealed partial class LobbyMain
{
    public void OnClick_CharacterDiceStatusBtn(int characterId) =>
        windowController.OpenWindowType<UICharacterDiceStatusWindow>(window => window.selectedCharacterId = characterId);

    public void OnClick_DiceCharacterStatus(int characterId) => WarnOfLegend(characterId, () => Server.DiceCharacterStatus(characterId));

    public void OnClick_ToggleLockCharacterDiceStatus(int characterId, int order) => Server.ToggleLockCharacterDiceStatus(characterId, order);

    public void OnClick_CharacterDiceStatusRateBtn() => windowController.OpenWindowType<UICharacterDiceStatusRateWindow>();

    public void OnClick_OpenAutoDiceCharacterStatus(int selectedCharacterId) =>
        windowController.OpenWindowType<UICharacterDiceStatusAutoWindow>(window => window.characterId = selectedCharacterId);

    public void OnClick_DiceAutoConfirmBtn(int characterId, CharacterDiceGrade grade, Dictionary<CharacterStatusType, bool> gradeEnableInfos) =>
        WarnOfLegend(characterId, () => AutoDiceCharacterStatus(grade, gradeEnableInfos));

    /// <summary>Asks the player to confirm the roll if it would replace a legendary stat.</summary>
    private void WarnOfLegend(int characterId, Action roll)
    {
        if (State.IsExistLegendaryDiceNoLock(characterId)) Confirm("LegendaryDiceConfirmDesc", roll);
        else roll();
    }

    private void AutoDiceCharacterStatus(CharacterDiceGrade grade, Dictionary<CharacterStatusType, bool> gradeEnableInfos)
    {
        (Device.IsAutoDice, Device.AutoDiceGrade, Device.AutoDiceStatusInfos) = (true, grade, gradeEnableInfos);
        if (windowController.GetWindowType<UICharacterDiceStatusWindow>() is not { } window) return;
        // Cancel the next roll of an earlier automatic series. Otherwise, both series would continue.
        CancelCalls(nameof(AutoDiceDelay));
        window.SetAutoDice(true);
        window.SetAutoDiceInfo(grade, gradeEnableInfos);
        Server.DiceCharacterStatus(window.selectedCharacterId);
    }
}
