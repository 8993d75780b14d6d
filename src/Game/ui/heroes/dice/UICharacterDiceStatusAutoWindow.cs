/*
 * Collects the conditions that end automatic rolling and hands them to the event handler on
 * confirmation. Opening the window clears the selected stats but keeps the grade. The grade
 * buttons go through SelectGrade and the stat toggles through OnToggleStatus. Both change the
 * public fields first and then call Refresh, which redraws the grade and its two buttons from
 * them.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Asks which dice lines (random stat bonuses) end the automatic rolling: the lowest accepted grade, and the accepted stats.</summary>
public sealed class UICharacterDiceStatusAutoWindow : UILobbyWindowBase
{
    public Button decreaseGradeBtn = null!;
    public Button increaseGradeBtn = null!;
    public Label gradeText = null!;
    public Image gradeImage = null!;
    public SceneObject statusGrid = null!;

    [SetByCode]
    public int characterId;

    /// <summary>The lowest accepted grade. It stays selected when the window closes.</summary>
    [SetByCode]
    public CharacterDiceGrade selectedGrade;

    /// <summary>The stats that the player wants, as keys. All values are true. If the dictionary is empty, every stat is accepted.</summary>
    [SetByCode]
    public Dictionary<CharacterStatusType, bool> gradeEnableInfos = [];

    private readonly List<UICharacterDiceStatusGradeSlot> slots = [];

    public override void OpenWindow()
    {
        // The toggles and the dictionary hold the same selection, so both are reset together. The
        // silent reset avoids a call of OnToggleStatus, and with it a Refresh, for each toggle.
        foreach (var slot in slots) slot.toggle.SetSilently(false);
        gradeEnableInfos.Clear();
        base.OpenWindow();
    }

    public override void Refresh()
    {
        base.Refresh();
        if (slots.Count == 0) CreateSlots();
        decreaseGradeBtn.SetEnable(selectedGrade != CharacterDiceGrade.Common);
        increaseGradeBtn.SetEnable(selectedGrade != CharacterDiceGrade.Legendary);
        gradeText.Text = GetText(selectedGrade.ToString());
        gradeImage.Sprite = DiceTexts.IconOf(selectedGrade);
    }

    public void OnClick_IncreaseGrade() => SelectGrade(selectedGrade + 1);

    public void OnClick_DecreaseGrade() => SelectGrade(selectedGrade - 1);

    public void OnClick_Confirm()
    {
        BackWindow();
        // The handler gets the dictionary itself, not a copy, and the next OpenWindow empties that
        // same object.
        eventHandler.OnClick_DiceAutoConfirmBtn(characterId, selectedGrade, gradeEnableInfos);
    }

    private void SelectGrade(CharacterDiceGrade grade)
    {
        // A step past either end stays at the end: Legendary + 1 is clamped back to Legendary.
        selectedGrade = (CharacterDiceGrade)Math.Clamp((int)grade, (int)CharacterDiceGrade.Common, (int)CharacterDiceGrade.Legendary);
        Refresh();
    }

    private void CreateSlots()
    {
        // Several dice rows can give the same stat with different grades or values, so Distinct
        // leaves one toggle per stat.
        foreach (var stat in dataStore.GetCharacterDiceStatusData().Select(row => row.EStatusType).Distinct())
        {
            if (UIHelper.CreateSlot(nameof(UICharacterDiceStatusGradeSlot), slots, statusGrid) is not { } slot) continue;
            slot.statusType = stat;
            slot.nameText.Text = GetText(stat.ToString());
            slot.onToggleValueChanged = OnToggleStatus;
        }
    }

    private void OnToggleStatus(CharacterStatusType stat, bool isOn)
    {
        // Switching a stat off always works, but switching one on works only below the limit. With
        // a limit of 3 and three stats selected, a fourth toggle is silently switched off again
        // and the dictionary stays as it is.
        if (!isOn) gradeEnableInfos.Remove(stat);
        else if (gradeEnableInfos.Count < GameFixedConfig.AUTO_DICE_STATUS_COUNT) gradeEnableInfos[stat] = true;
        else slots.Find(slot => slot.statusType == stat)?.toggle.SetSilently(false);
        Refresh();
    }
}
